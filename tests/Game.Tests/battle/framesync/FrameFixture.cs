using brav.vrk.battle.logic.framesynchr;
using Engine;
using lumo.math;
using static brav.vrk.battle.logic.framesynchr.FrameSyncData;
using static ProtoC;
using static ProtoC.FrameSynchr;
using Action = ProtoC.Action;

/// <summary>A battle with the local player's hero, driven by a clock that the test advances.</summary>
public abstract class FrameFixture : BattleFixture
{
    protected readonly FrameSynchr synchr;

    private double m_now = 10;

    protected FrameFixture()
    {
        World.RealTime = () => m_now;
        synchr = battle.frame;
        enterHero(battle, hero);
        run(FRAME_MODE.FM_SINGLE);
    }

    /// <summary>Puts the hero of the local player into the map.</summary>
    protected static void enterHero(Battle battle, BattleUnit hero)
    {
        battle.playerControl.getPlayerDataByPlayerId(LOCAL_PLAYER)!.handle = hero.handle;
        Assert.True(hero.location.enterMap(new VInt3(10, 0, 10), minDistance: 0, autoPadding: false));
    }

    protected void run(FRAME_MODE mode)
    {
        synchr.reset(mode);
        synchr.setSynchrRunning(true);
    }

    /// <summary>Advances the clock and runs the frames that are due.</summary>
    protected void pass(double seconds) => pass(battle, seconds);

    protected void pass(Battle battle, double seconds)
    {
        m_now += seconds;
        battle.frame.updateFrame();
    }

    /// <summary>Executes an action immediately.</summary>
    protected void execute(Action action) =>
        FrameCommandFactory.getInstance().parseAction(battle, synchr.currentFrame, action);

    protected static Action action(ActionType type, Action.BODY? body = null) => new()
    {
        PlayerID = LOCAL_PLAYER,
        type = (byte)type,
        body = body ?? new(),
    };

    protected void announce(uint frame, params Action[] actions)
    {
        synchr.setServerFrame(frame, (ushort)actions.Length, PUSH_TYPE.PT_TCP);
        foreach (Action action in actions)
            synchr.pushFrameCommand_tcp(FrameCommand.take(frame, action));
    }

    protected static Action move(short degree, uint index = 0) => new()
    {
        index = index,
        PlayerID = LOCAL_PLAYER,
        type = (byte)ActionType.AT_MOVE,
        body = { move = new() { degree = degree } },
    };

    protected static Action stopMove(uint index = 0) => new()
    {
        index = index,
        PlayerID = LOCAL_PLAYER,
        type = (byte)ActionType.AT_STOP_MOVE,
        body = { stopMove = new() },
    };
}
