using brav.vrk.battle.logic.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Creates a battle that is the player's own, on the current server.</summary>
public abstract class CreateOwnBattleCommand(byte difficulty, int floor, PlayMode mode, string reason)
    : CreateBattleCommand(reason)
{
    protected override void setTarget()
    {
        center.currentFloorLevel = floor;
        center.currentDifficulty = difficulty;
        center.mode = mode;
        battles.g_teamInfo.Clear();
    }

    protected override bool isSuccess(string code) => code == OK;

    protected override void onCreated(P_BC_CreateBattle_Ack ack)
    {
        if (battles.getBattle() == null)
            battles.enterBattle("", ack.battleID, m_reason);
    }
}

/// <summary>Creates the camp, or the place that a floor names as its home.</summary>
public sealed class CreateHomeBattleCommand(FloorHomeInfo home, string reason)
    : CreateOwnBattleCommand(home.type, (int)home.floor, PlayMode.Classical, reason)
{
    private RoundTrip m_roundTrip;

    public CreateHomeBattleCommand(string reason) : this(new FloorHomeInfo { type = (byte)DIFFICULTY_TYPE.DT_LOBBY }, reason) { }

    protected override void sendRequest()
    {
        m_roundTrip = RoundTrip.start();
        base.sendRequest();
    }

    protected override void onCreated(P_BC_CreateBattle_Ack ack)
    {
        base.onCreated(ack);
        if (m_reason != BattleReason.LOGIN)
            return;
        SarvidoSdkManager.reportLoadScence();
        CommandModule.getInstance().addCommand(ReportDelayDataUtils.EnterLobbyReq(m_roundTrip.half));
    }
}

/// <summary>Runs after the player has left a battle without a hero.</summary>
public sealed class StartCreateHomeBattleCommand(FloorHomeInfo home, string reason) : Command
{
    public override void start()
    {
        BattleModule.getInstance().createBattle(new CreateHomeBattleCommand(home, reason));
        finish(true);
    }
}

/// <summary>Creates the tutorial floor.</summary>
public sealed class CreateNoviceBattleCommand(string reason) : CreateOwnBattleCommand(
    (byte)DIFFICULTY_TYPE.DT_NORMAL, (int)GlobalConfigReader.getInstance().novice_guide_floor, PlayMode.Alone, reason);

/// <summary>Runs after the player has left the camp for a guild battle.</summary>
public sealed class StartCreateGuildBattleCommand : Command
{
    public override void start()
    {
        BattleModule.getInstance().setState(BattleModule.STATE.CREATE);
        BattleModule.getInstance().createBattle(new CreateGuildBattleCommand(BattleReason.GUILD_BATTLE));
        finish(true);
    }
}

/// <summary>Creates a guild battle and enters it with the guild character.</summary>
public sealed class CreateGuildBattleCommand(string reason) : CreateBattleCommand(reason)
{
    protected override void setTarget()
    {
        center.currentDifficulty = (byte)DIFFICULTY_TYPE.DT_GUILDBATTLE;
        center.mode = PlayMode.Team;
    }

    protected override bool isSuccess(string code) => code == OK;

    protected override void onCreated(P_BC_CreateBattle_Ack ack)
    {
        account?.setGuildCharacter();
        battles.setState(BattleModule.STATE.ENTER);
        battles.enterBattle(ack.server, ack.battleID, m_reason);
    }

    /// <summary>The player has left the camp already, and goes back there.</summary>
    protected override void onRefused(string code)
    {
        battles.createBattle(new CreateHomeBattleCommand(BattleReason.GO_HOME));
        fail(CommonStringTable.UnKnownBattleError);
    }
}

/// <summary>Sends nothing: waits for the battle that the server creates after it has reset the player's.</summary>
public sealed class RecvCreateBattleCommand : CreateBattleCommand
{
    private bool m_isStart;

    // The answer may arrive before the queue gets to this command.
    public RecvCreateBattleCommand() : base(BattleReason.RESET) => onAnswer<P_BC_CreateBattle_Ack>(enter);

    public override void start() => m_isStart = true;

    public override void interrupted()
    {
        // The answer won't come again on a new connection.
        base.interrupted();
        if (battles.getState() == BattleModule.STATE.CREATE)
            battles.createBattle(new CreateHomeBattleCommand(m_reason));
    }

    private void enter(P_BC_CreateBattle_Ack ack)
    {
        battles.enterBattle(ack.Code == MATCH ? ack.server : "", ack.battleID, m_reason);
        report(success: true);
        if (m_isStart)
            finish(true);
        else
            unRegisterCommands();
    }
}
