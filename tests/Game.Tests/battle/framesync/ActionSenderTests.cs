using brav.core;
using brav.vrk.battle.core;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.framesynchr.command;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.ActionType;
using static ProtoC.FrameSynchr;
using Action = ProtoC.Action;

namespace Game.Tests.battle.framesync;

public class ActionSenderTests : FrameFixture
{
    public ActionSenderTests() => BattleModule.getInstance().debugSetBattle(battle);

    [Fact]
    public void Redundant_actions_are_not_sent()
    {
        foreach (var (action, isSent) in new[]
        {
            (move(91), true),
            (move(91), false),
            (move(92), true),
            (action(AT_PING, new() { ping = new() }), true),
            (move(92), true), // not a repeat, because a ping came in between
            (action(AT_PING, new() { ping = new() }), true),
            (action(AT_PING, new() { ping = new() }), true),
            (soulBind(altar: 5), true),
            (soulBind(altar: 5), false),
            (soulBind(altar: 6), true),
            (action(AT_TRIGGER_EVENT, new() { triggerEvent = new() { eventUnitHandle = monster.handle } }), false), // multiplayer only
        })
        {
            int before = waiting();
            Assert.True(FrameCommandUtils.sendAction(action));
            Assert.Equal(isSent, waiting() > before);
        }
    }

    [Fact]
    public void An_action_is_stamped_and_runs_in_the_next_frame()
    {
        Action first = move(10), second = move(20);
        FrameCommandUtils.sendAction(first);
        FrameCommandUtils.sendAction(second);
        Assert.Equal((1u, 2u, (uint)LOCAL_PLAYER), (first.index, second.index, second.PlayerID));

        pass(0.067);
        Assert.Equal(LocationControl.getDirFromAngle(20), hero.location.moveDirection);
    }

    [Fact]
    public void A_ping_of_a_single_player_waits_for_the_next_frame()
    {
        Cmd_Frame.sendPing();
        Assert.Equal(0, waiting());
        pass(0.067);
        DelaySendCommandModule.getInstance().routine(0);
        Assert.Equal(1, waiting());
        Assert.False(DelaySendCommandModule.getInstance().hasCommand());

        synchr.reset(FRAME_MODE.FM_REPLAY);
        Cmd_Frame.sendPing();
        Assert.False(DelaySendCommandModule.getInstance().hasCommand());
    }

    [Fact]
    public void Releasing_an_action_clears_only_its_hero_data()
    {
        Action action = move(10);
        action.body.putUnit = new();
        ClassObjectPool<Action>.getInstance().release(action);
        Assert.Null(action.body.putUnit);
        Assert.NotNull(action.body.move);
        Assert.Same(action, ClassObjectPool<Action>.getInstance().get());
    }

    [Fact]
    public void An_action_without_its_body_is_not_written()
    {
        Assert.ThrowsAny<Exception>(() => new Message().pack(action(AT_PING)));

        var message = new Message();
        message.pack(action(AT_COUNT));
        Assert.Equal(9, message.getSize());
    }

    private static Action soulBind(int altar) =>
        action(AT_SOUL_BIND, new() { soulBind = new() { altarUnitHandle = new Handle(altar, 1) } });

    /// <summary>The number of actions queued for the next frame.</summary>
    private int waiting() =>
        synchr.getCommandBank().findData(synchr.currentFrame + 1, autoAdd: false)?.getActions().Count ?? 0;
}
