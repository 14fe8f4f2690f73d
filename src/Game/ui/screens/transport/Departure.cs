using brav.vrk.battle.logic.framesynchr.command;
using game.ui.uidata.raid;
using game.ui.uidata.team;

namespace game.ui.uidata.transport;

/// <summary>The ways in which screens send the hero out of the camp.</summary>
public static class Departure
{
    /// <summary>Begins a new run on a floor.</summary>
    public static void startAt(byte difficulty, int floor)
    {
        prepareRun(difficulty, floor);
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, floor - 1, optionIndex: -1);
    }

    public static void prepareRun(byte difficulty, int floor)
    {
        var center = GameDataCenter.getInstance();
        center.currentCharacter!.reviveCount = GlobalConfigReader.getInstance().reviveCount;
        center.currentDifficulty = difficulty;
        center.startFloor = floor;
    }

    /// <summary>Shows the team room and asks the server to create it.</summary>
    public static void openTeamRoom(TeamUIData.SOURCE source, byte difficulty, uint floor)
    {
        UIModule.getInstance().openOverlay(UIPaths.TEAM, new TeamUIData.Param(source, Handle.INVALID));
        if (LocalPlayer.hero is { } hero)
            RaidCommand.onCreateRoom(
                difficulty, floor, TeamUIData.TEAM_SIZE, password: "", CharacterDataDetail.convertFrom(hero));
    }
}
