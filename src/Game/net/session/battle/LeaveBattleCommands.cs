using static ProtoC.FrameSynchr.FRAME_MODE;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Sends what the hero has gained in the battle that it is leaving.</summary>
public sealed class SaveBattleGainsCommand(BattleUnit hero) : RetryingCommand
{
    private readonly Battle m_battle = hero.getBattle();
    private readonly int m_playerID = hero.playerID;

    protected override void sendRequest()
    {
        if (m_battle.frame.getFrameMode() == FM_SINGLE)
            m_battle.frame.getCommandBank().forceSaveAllSingleCommands();

        // Sending scrambles a message in place, and a retry needs them again.
        foreach (var gain in m_battle.validate.getGainInfo(m_playerID).gains)
        {
            Message.staticInstance.ID(gain.ID()).writeData(gain.copyData().AsSpan(Types.NETWORK_MSG_HEADER));
            session.sendMessage(Message.staticInstance);
        }
        onAnswer<P_BC_BattleGainsEnd_Ack>(onSaved);
    }

    private void onSaved(P_BC_BattleGainsEnd_Ack ack)
    {
        if (BattleModule.getInstance().getBattle() is not { } battle)
        {
            finish(false);
            return;
        }
        if (ack.code != 0)
        {
            retry(giveUp: abortSession);
            return;
        }

        if (battle.floor.isNoviceLevel())
            SarvidoSdkManager.reportCompleteTutorial();
        finish(true);
    }
}

/// <summary>Reports how the floor went and leaves the current battle.</summary>
public sealed class LeaveBattleCommand : SessionCommand
{
    public override void start()
    {
        var battle = BattleModule.getInstance().getBattle();
        var hero = battle?.playerControl.getLocalPlayerBattleUnit();
        if (hero != null && !hero.shouldSaveDB())
        {
            finish(true);
            return;
        }

        if (battle?.frame.getFrameMode() == FM_SINGLE)
            battle.frame.getCommandBank().forceSaveAllSingleCommands();
        battle?.frame.setSynchrRunning(false);
        if (hero != null)
            reportFloor(hero, hero.getBattle().floor);

        session.setBattle(null);
        session.doLeaveBattle();
        onAnswer<P_BC_LeaveBattle_Ack>(_ => onLeft());
    }

    private static void reportFloor(BattleUnit hero, FloorControl floor)
    {
        if (!hero.hasWalkedOut())
        {
            session.doSaveDeadLog(hero, floor.currentFloor);
        }
        else if (!floor.isLobby())
        {
            session.doSavePassLog(hero, floor.currentFloor);
            session.doSaveDamageLog(hero, floor.currentFloor);
            session.doSaveBearDamageLog(hero, floor.currentFloor);
        }
    }

    private void onLeft()
    {
        GameDataCenter.getInstance().battleBuildParam = null;
        CommandModule.getInstance().insertCommand(new SaveCustomDataCommand());
        BattleModule.getInstance().onLeaveBattleFinish();
        finish(true);
    }
}

/// <summary>Tells the server which battle the player follows somebody into; the leave action is its reply.</summary>
public sealed class SetLoadingBattleCommand(string battleID, int inviteID, string server, string reason) : SessionCommand
{
    // Codes of the local server for what asking again wouldn't change. The player stays where it is.
    public const ushort GONE = 2;
    public const ushort FULL = 3;
    public const ushort DEPARTED = 4;

    private bool m_isSettled;

    protected override bool expectsRefusal(int code) => true;

    public override void start()
    {
        m_isSettled = false;
        session.requestSetLoadingBattle(battleID, inviteID, server, reason);
        onAnswer<P_BC_SetLoadingBattle_Ack>(ack =>
        {
            var obstacle = session.hasExtensions ? describe(ack.code) : null;
            if (obstacle != null)
                toast(obstacle);
            m_isSettled = ack.code == 0 || obstacle != null;
            finish(true);
        });
    }

    /// <summary>After a refusal, the battle module queues the command again. Until then other requests have their turn.</summary>
    public override void onFinish()
    {
        base.onFinish();
        if (m_isSettled)
            BattleModule.getInstance().onFollowFinish(this);
    }

    private static LangText? describe(ushort code) => code switch
    {
        GONE => StringTable.getText("房间已失效"),
        FULL => StringTable.getText("房间已满"),
        DEPARTED => StringTable.getText("船已经出发了"),
        _ => null,
    };
}
