using System.Text;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr;

namespace brav.vrk.battle.logic.net;

// Requests that are put together from the state of the game, or that take several messages.
public partial class BattleSession
{
    private const int SAVE_BLOCK_SIZE = 5_120;
    private const int CORPSE_CHUNK_SIZE = 10_240;

    /// <summary>Asks for the battle that <see cref="GameDataCenter"/> describes.</summary>
    /// <returns>False if the floor has no option that the character can use; nothing is sent then.</returns>
    public bool requestCreate(string reason)
    {
        var center = GameDataCenter.getInstance();
        var battles = BattleModule.getInstance();
        var request = new P_CB_CreateBattle_Req
        {
            floor = center.currentFloorLevel,
            instanceType = center.currentDifficulty,
            mode = (byte)center.mode,
            startFloor = center.startFloor,
            raidID = center.raidID,
            level = center.raidLevel,
            unitHpInfo = battles.g_hpInfo,
            teamInfo = battles.g_teamInfo,
            reason = reason,
            password = "",
        };
        if (hasFloorOptions((DIFFICULTY_TYPE)request.instanceType) && !chooseFloorOption(request))
            return false;
        send(request);
        return true;
    }

    /// <summary>Sends a snapshot of the battle for a user who joins it.</summary>
    public void acknowledgeSaveData(long userID)
    {
        var battle = getBattle()!;
        var save = ClassObjectPool<StreamMessage>.getInstance().get();
        save.reset();
        battle.dump(save);
        send(new P_CB_BattleSaveData_Ack { frame = battle.frame.currentFrame, userID = userID, totalSize = save.writePos });
        save.sendData(this, CB_BATTLESAVEDATA_NTF, SAVE_BLOCK_SIZE, BitConverter.GetBytes(userID));
        ClassObjectPool<StreamMessage>.getInstance().release(save);
    }

    public void acknowleBeckon(uint frameNum, string battleID) =>
        send(new P_CB_Beckon_Ack { frameNum = frameNum, battleID = battleID });

    /// <summary>Uploads what the only player did in a frame.</summary>
    /// <param name="lastHasCommandFrame">The frame that was uploaded before.</param>
    public void saveSingleCommand(FrameSyncData data, uint lastHasCommandFrame)
    {
        // Written by hand: this runs every frame and must not allocate.
        var commands = data.getActions();
        m_tempMsg.ID(CB_SINGLEBATTLEACTIONSTART_NTF);
        m_tempMsg.pack(data.frameNum);
        m_tempMsg.pack(lastHasCommandFrame);
        m_tempMsg.pack(checked((byte)commands.Count));
        sendMessage(m_tempMsg);

        foreach (var command in commands)
        {
            m_tempMsg.ID(CB_SINGLEBATTLEACTION_NTF).pack(command.action);
            sendMessage(m_tempMsg);
        }
    }

    public void doSaveCorpse(int userID, byte difficulty, int floor, string context, int world)
    {
        var bytes = Encoding.UTF8.GetBytes(context);
        send(new P_CB_SaveCorpse_Req
        {
            userID = userID,
            floor = floor,
            difficulty = difficulty,
            world = world,
            contextSize = bytes.Length,
        });

        // A chunk may end inside a character; the server joins the bytes before it decodes them.
        for (var start = 0; start < bytes.Length; start += CORPSE_CHUNK_SIZE)
        {
            m_tempMsg.ID(CB_SAVECORPSE_NTF).writeData(bytes, start, Math.Min(CORPSE_CHUNK_SIZE, bytes.Length - start));
            m_tempMsg.pack(0);
            sendMessage(m_tempMsg);
        }
    }

    public void doSaveCorpseNtf(string context) => send(new P_CB_SaveCorpse_Ntf { context = context });

    public void doDestoryCorpse()
    {
        if (getBattle()?.frame.isValidateMode() != true)
            send(CB_DESTROYCORPSE_NTF);
    }

    private static bool hasFloorOptions(DIFFICULTY_TYPE difficulty) => difficulty is not (DIFFICULTY_TYPE.DT_HUNT
        or DIFFICULTY_TYPE.DT_CHALLENGE or DIFFICULTY_TYPE.DT_TEAMROOM or DIFFICULTY_TYPE.DT_TEAMRAID);

    private static bool chooseFloorOption(P_CB_CreateBattle_Req request)
    {
        var floors = FloorInfoReader.getInstance();
        var option = floors.getFstAvaliableFloorConfigIndex(request.instanceType, (uint)request.floor);
        if (option < 0)
            return false;

        request.battleType = (byte)option;
        request.isMatch = (PlayMode)request.mode == PlayMode.Classical
            && floors.getDetailInfo(request.instanceType, (uint)request.floor).match
            && request.teamInfo.Count == 0;
        return true;
    }
}
