using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.core;

public sealed partial class BattleModule
{
    private const string NORMAL_REASON = "normal";
    private const int MAX_REFUSED_ENTRIES = 3;
    private const int FOLLOW_PAUSE = 1_000;

    /// <summary>The server refuses one battle after the other, even a new camp.</summary>
    public bool canEnterNothing => m_data.enter.refusals >= MAX_REFUSED_ENTRIES;

    /// <summary>Creates the next battle once the command queue is free. A later request replaces this one.</summary>
    public void createBattle(Command command)
    {
        debuger.log("set create battle command:{0} currentState:{1}", command.ToString(), m_state);
        m_data.create.createCommand = command;
        if (m_state is STATE.BATTLE or STATE.NONE)
            m_state = STATE.CREATE;
    }

    /// <param name="address">The server as "ip:port"; empty to stay on the current one.</param>
    public void enterBattle(string address, string battleID, string reason)
    {
        if (m_state == STATE.NONE)
            m_state = STATE.ENTER;
        createLoadingBattle(battleID);
        m_battle?.frame.setSynchrRunning(false);
        m_data.enter.reset(battleID, reason, ServerAddress.parse(address));
    }

    /// <summary>
    /// Enters a battle again that was closed because the connection was lost or the clients disagreed. The frames that run meanwhile count
    /// for the player's objectives.
    /// </summary>
    public void reenterBattle(Battle lost, string reason)
    {
        enterBattle("", lost.id, reason);
        m_loadingBattle!.seenFrame = lost.frame?.isNews() == true
            ? Math.Max(lost.frame.getLastingFrame(), lost.seenFrame ?? 0)
            : lost.seenFrame;
    }

    /// <summary>
    /// Follows another player into a battle. The order is queued again if the server refuses it or if another refusal empties the queue,
    /// because the team leaves without the player otherwise.
    /// </summary>
    public void follow(string battleID, int inviterID, string server, string reason)
    {
        m_data.follow = new SetLoadingBattleCommand(battleID, inviterID, server, reason);
        queueFollow(m_data.follow);
    }

    public bool isFollowing() => m_data.follow != null;

    public void onFollowFinish(SetLoadingBattleCommand command)
    {
        if (m_data.follow == command)
            m_data.follow = null;
    }

    /// <summary>Runs when the battle can't be entered.</summary>
    public void setEnterBattleFailedCommand(Command? command) => m_data.enter.failCommand = command;

    /// <param name="hero">Null if the player has no hero in the battle, and so no gains to report.</param>
    public void leaveBattle(BattleUnit? hero)
    {
        debuger.assert(m_data.leave.commands.Count == 0);
        m_state = STATE.LEAVE;
        m_data.follow = null;
        if (hero != null)
            m_data.leave.commands.Add(new SaveBattleGainsCommand(hero));
        m_data.leave.commands.Add(new LeaveBattleCommand());
    }

    /// <summary>Runs after the battle has been left.</summary>
    public void addLeaveBattleCommand(Command command)
    {
        debuger.assert(m_state == STATE.LEAVE);
        m_data.leave.commands.Add(command);
    }

    public void startTeamRaid(uint raidID, byte level)
    {
        GameDataCenter.getInstance().raidLevel = level;
        startRaid(raidID, DIFFICULTY_TYPE.DT_TEAMRAID, optionIndex: 0);
    }

    public void startTeamRoom(uint raidID) => startRaid(raidID, DIFFICULTY_TYPE.DT_TEAMROOM, optionIndex: -1);

    /// <summary>If creation fails, the player stays in the current battle. Without a current battle it is retried.</summary>
    public void onCreateBattleFinish(bool success)
    {
        debuger.assert(m_state == STATE.CREATE);
        if (!success && m_battle == null)
            return;
        m_data.create.createCommand = null;
        m_state = m_battle != null ? STATE.BATTLE : STATE.ENTER;
    }

    public void onEnterBattleFinish(bool success)
    {
        if (success)
        {
            debuger.assert(m_state == STATE.ENTER);
            m_data.enter.reset("", NORMAL_REASON, server: null);
            m_data.enter.refusals = 0;
            m_state = STATE.WAIT_BATTLE;
            return;
        }

        debuger.assert(m_state is STATE.ENTER or STATE.WAIT_BATTLE);
        m_state = STATE.NONE;
        m_loadingBattle = null;
    }

    public void onEnterBattleRefused()
    {
        onEnterBattleFinish(false);
        m_data.enter.refusals++;
    }

    public void onLeaveBattleFinish()
    {
        debuger.assert(m_state == STATE.LEAVE);
        m_lastLoadingBattle = "";
        m_lastLoadingAdress = "";
        closeBattle();
        m_data.leave.commands.Clear();
        m_state = m_data.enter.battleID != "" ? STATE.ENTER : STATE.NONE;
    }

    private void queueFollow(SetLoadingBattleCommand command)
    {
        m_data.followPause = new Countdown(FOLLOW_PAUSE);
        if (m_battle?.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE)
            CommandModule.getInstance().addCommand(new BattleBeckonCommand(m_battle));
        CommandModule.getInstance().addCommand(command);
    }

    private static void startRaid(uint raidID, DIFFICULTY_TYPE difficulty, int optionIndex)
    {
        var center = GameDataCenter.getInstance();
        center.raidID = raidID;
        center.currentCharacter!.reviveCount = GlobalConfigReader.getInstance().reviveCount;
        center.currentDifficulty = (byte)difficulty;
        center.startFloor = 1;
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, center.startFloor - 1, optionIndex);
    }

    /// <summary>The pending request.</summary>
    private sealed class Data
    {
        public readonly Create create = new();
        public readonly Enter enter = new();
        public readonly Leave leave = new();
        public SetLoadingBattleCommand? follow;
        public Countdown followPause;

        public sealed class Create
        {
            public Command? createCommand;
        }

        public sealed class Enter
        {
            public ServerAddress? server; // null to stay on this one
            public string battleID = "";
            public string reason = NORMAL_REASON;
            public Command? failCommand;
            public int refusals; // in a row

            public void reset(string battleID, string reason, ServerAddress? server)
            {
                this.battleID = battleID;
                this.reason = reason;
                this.server = server;
                failCommand = null;
            }
        }

        public sealed class Leave
        {
            public readonly List<Command> commands = [];
        }
    }
}
