using brav.debug.profile;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.net;
using static brav.vrk.battle.logic.framesynchr.FrameSyncData;

namespace brav.vrk.battle.logic;

// The stream of frames. It feeds the battle that the session is bound to; without one, it waits in the game data.
public static partial class Cmd_Battle
{
    /// <summary>The action count, and the index, player and type of the first action.</summary>
    private const int PUT_UNIT_HEAD_SIZE = 10;

    /// <summary>The id of the profile record that marks a battle's start.</summary>
    private const ushort BATTLE_START_RECORD = 5;

    /// <summary>An action notice that is too large for one message, while its chunks are being joined.</summary>
    private static readonly Message putUnitMessage = new();

    /// <summary>The size of that notice's body; 0 while none is being joined.</summary>
    private static int putUnitDataSize;

    public static bool onBattleStartBrd(Session session, Message message)
    {
        if (currentBattle is not { } battle)
            return true;
        battle.frame.resetStartTime(battle.frame.getServerFrame());
        if (ProfileModule.getInstance().profileFlag)
        {
            Message.staticInstance.ID(BATTLE_START_RECORD).pack(battle.id);
            ProfileModule.getInstance().addBinLog(Message.staticInstance);
        }
        return true;
    }

    public static bool onFrameSyncharNtf(Session session, Message message)
    {
        using var _ = Pooled.take(out P_BC_FrameSynchar_Ntf notice);
        notice.load(message);
        var link = (BattleSession)session;
        link.tcp_frameNum = notice.frameNum;
        if (link.getBattle() is { } battle)
            battle.frame.setServerFrame(notice.frameNum, notice.total, PUSH_TYPE.PT_TCP);
        else
            queueEarlyFrame(notice.frameNum, notice.total);
        return true;
    }

    /// <summary>The actions belong to the frame that was announced last.</summary>
    public static bool onFrameActionNtf(Session session, Message message)
    {
        var link = (BattleSession)session;
        var battle = link.getBattle();
        var early = battle == null ? queueEarlyFrame(link.tcp_frameNum, UNKNOWN_COUNT) : null;
        for (var left = message.unpackLength(); left > 0; left--)
        {
            var action = ClassObjectPool<ProtoC.Action>.getInstance().get();
            action.load(message);
            var command = FrameCommand.take(link.tcp_frameNum, action);
            battle?.frame.pushFrameCommand_tcp(command);
            early?.addCommand(command, PUSH_TYPE.PT_TCP);
        }
        return true;
    }

    public static bool onPutUnitDataStartNtf(Session session, Message message)
    {
        var notice = message.read<P_BC_PutUnitDataStart_Ntf>();
        putUnitDataSize = (int)notice.allSize;
        putUnitMessage.ID(BC_FRAMEACTION_NTF).writeData(notice.data.getBuff(), 0, PUT_UNIT_HEAD_SIZE);
        return true;
    }

    public static bool onPutUnitDataNtf(Session session, Message message)
    {
        var notice = message.read<P_BC_PutUnitData_Ntf>();
        if (putUnitDataSize == 0 || putUnitMessage.getSize() + notice.size > Types.NETWORK_BUF_SIZE)
        {
            putUnitDataSize = 0;
            return true;
        }

        putUnitMessage.writeData(notice.data.getBuff(), 0, (int)notice.size);
        if (putUnitMessage.getSize() != Types.NETWORK_MSG_HEADER + putUnitDataSize)
            return true;
        putUnitDataSize = 0;
        return onFrameActionNtf(session, putUnitMessage);
    }

    private static FrameSyncData queueEarlyFrame(uint frameNum, int totalCount)
    {
        var early = new FrameSyncData();
        early.init(FrameSynchr.FRAME_MODE.FM_MULTIPLE, frameNum, totalCount);
        GameDataCenter.getInstance().frameSyncDataQueue.Enqueue(early);
        return early;
    }
}
