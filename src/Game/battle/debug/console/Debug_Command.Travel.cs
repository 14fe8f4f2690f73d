using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using static ProtoC.DIFFICULTY_TYPE;

namespace brav.vrk.battle.logic;

// Words that take the sender to another battle or server.
public sealed partial class Debug_Command
{
    /// <summary>The floor index that means the camp, whatever the word.</summary>
    private const int LOBBY_FLOOR = 3999;

    private void registerTravelWords()
    {
        registerFloorWords("gun", DT_NORMAL, DT_NORMAL);
        registerFloorWords("gund", DT_HARD, DT_HARD);
        registerFloorWords("gunh", DT_HELL, DT_HELL);
        registerFloorWords("gunn", DT_NIGHTMARE, DT_NIGHTMARE);
        registerFloorWords("gunt", DT_TORMENT, DT_TORMENT_8);
        registerFloorWords("gunc", DT_CURSE, DT_CURSE_10);
        registerFloorWords("gung", DT_GODCOME, DT_GODCOME_10);
        registerLocal("home", static _ => Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true));
        registerLocal("quickmpraid", onQuickJoinTeamRaid);
        registerLocal("reload", static line => request(new EnterBattleCommand(line.battle.id, "reload")));
        registerLocal("single", onSingle);
        registerLocal("connect", onConnect);
        registerLocal("disconnect", static _ => request(new DisconnectCommand()));
        registerLocal("login", onLogin);
        registerLocal("selectcharacter", onSelectCharacter);
    }

    /// <summary>Adds a word for each difficulty of a family; from the second on, the word ends with its number.</summary>
    private void registerFloorWords(string cmd, DIFFICULTY_TYPE first, DIFFICULTY_TYPE last)
    {
        foreach (var step in Enumerable.Range(0, last - first + 1))
            registerLocal(step == 0 ? cmd : $"{cmd}{step + 1}", line => onGun(line, (byte)((int)first + step)));
    }

    /// <summary>"gun [floor index] [configuration] [difficulty]" goes to the floor after that index.</summary>
    private static void onGun(DebugLine line, byte difficulty)
    {
        var (floor, option) = (line.count > 3 ? -1 : line.battle.floor.currentFloor, -1);
        var isValid = line.count switch
        {
            1 => line.tryMatch(out floor),
            2 => line.tryMatch(out floor, out option),
            3 => line.tryGet(1, out floor) && line.tryGet(3, out difficulty),
            _ => true,
        };
        if (isValid && floor == LOBBY_FLOOR)
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        else if (isValid)
            goToFloor(difficulty, floor, option);
    }

    /// <summary>Does nothing if the tables have no such floor or configuration.</summary>
    /// <param name="option">Negative for the floor's last configuration.</param>
    private static void goToFloor(byte difficulty, int floor, int option)
    {
        var (floors, level) = (FloorInfoReader.getInstance(), (uint)(floor + 1));
        if (floors.getFloorConfig(difficulty, level, Math.Max(option, 0)) == null)
            return;
        GameDataCenter.getInstance().currentDifficulty = difficulty;
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, floor, option < 0 ? floors.getLastFloorConfigIndex(difficulty, level) : option);
    }

    private static void onQuickJoinTeamRaid(DebugLine line)
    {
        if (!line.tryGet(1, out uint raidID) || character == null)
            return;
        var center = GameDataCenter.getInstance();
        (center.raidID, center.startFloor) = (raidID, 1);
        character.reviveCount = (byte)GlobalConfigReader.getInstance().reviveCount;
        goToFloor((byte)DT_TEAMROOM, center.startFloor - 1, option: -1);
    }

    private static void onSingle(DebugLine line)
    {
        if (line.battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_MULTIPLE)
            line.battle.frame.tryChangeToSingle();
    }

    private static void onConnect(DebugLine line)
    {
        if (line.count == 2 && line.tryGet(2, out int port))
            request(new ConnectCommand(line[1], (ushort)port));
    }

    private static void onLogin(DebugLine line)
    {
        if (line.count == 1)
            request(new DebugLoginCommand(line[1]));
    }

    private static void onSelectCharacter(DebugLine line)
    {
        if (line.tryMatch(out ulong id))
            request(new SelectCharacterCommand(id));
    }
}
