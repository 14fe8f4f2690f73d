/*
 * Checks how a player's actions in a frame change the hero. Each test builds an action, passes it
 * to execute and then reads what is left on the hero: its action channel, location, expression,
 * cached skill or debug text. Tests whose result depends on time set synchr.currentFrame first,
 * because the stored frames are derived from it.
 */
using brav.core;
using brav.vrk.battle.logic.action.e;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.ActionType;
using static ProtoC.FrameSynchr;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

namespace Game.Tests.battle.framesync;

public class UnitInputTests : FrameFixture
{
    [Fact]
    public void A_hero_moves_turns_and_stops()
    {
        // Collects the type of each dispatched event in order. The last assertion keeps only the
        // namespace of ShadowMoveEvent, so unrelated events do not disturb it.
        var events = new List<Type>();
        EventModule.getInstance().dispatchCenter += e => events.Add(e.GetType());

        execute(move(90));
        BattleAction? moving = hero.action.getAction(UACT_FOOT);
        Assert.Equal((byte)UNIT_ACTION_TYPE.UAT_MOVE, moving?.type);

        // A new direction reuses the running move action instead of starting another, and -90
        // degrees is stored as 270.
        execute(move(-90));
        Assert.Same(moving, hero.action.getAction(UACT_FOOT));
        Assert.Equal(LocationControl.getDirFromAngle(270), hero.location.moveDirection);

        execute(stopMove());
        Assert.NotEqual((byte)UNIT_ACTION_TYPE.UAT_MOVE, hero.action.getAction(UACT_FOOT)?.type);
        Assert.Equal([typeof(ShadowMoveEvent), typeof(ShadowMoveEvent), typeof(ShadowStopMoveEvent)],
            events.Where(type => type.Namespace == typeof(ShadowMoveEvent).Namespace));
    }

    [Fact]
    public void Aiming_is_ignored_without_a_running_skill()
    {
        hero.skill.curSkill = Handle.INVALID;
        VInt3 forward = hero.location.forward;
        execute(action(AT_SET_DIRECTION, new() { setDirection = new() { direction = VInt3.right } }));
        Assert.Equal(forward, hero.location.forward);
    }

    [Theory]
    [InlineData(BattleUnit.ExpressionType.BET_CHAT, 1_151)]
    [InlineData(BattleUnit.ExpressionType.BET_PICTURE, 1_054)]
    public void An_expression_shows_for_a_while(BattleUnit.ExpressionType type, uint end)
    {
        // The expected end frames count from this frame: 1000 + 151 for chat and 1000 + 54 for a
        // picture.
        synchr.currentFrame = 1_000;
        var said = new ProtoC.Action.BODY.Expression { type = (byte)type, speakerColor = "red", chatContent = new() };
        execute(action(AT_EXPRESSION, new() { expression = said }));
        BattleUnit.Expression shown = hero.expression;
        Assert.Equal((4_100u, end, 500u, "red"), (shown.startFrame, shown.endFrame, shown.duration, shown.speakerColor));
        Assert.NotSame(said.chatContent, shown.chatContent);
    }

    [Fact]
    public void A_cached_skill_request_is_stored_as_a_copy()
    {
        var aim = new SkillCastContext();
        aim.setDirection(hero, VInt3.right);
        synchr.currentFrame = 9;
        execute(action(AT_CACHE_SKILL, new() { cacheSkill = new() { skillId = 3, context = aim } }));
        // Changing the request after it was executed shows whether the cache shares it; the cached
        // direction must still be right.
        aim.setDirection(hero, VInt3.zero);

        CacheSkillInfo cached = hero.asHero().cacheSkillInfo;
        Assert.Equal((9u, 3), (cached.frame, cached.skillId));
        Assert.Equal(VInt3.right, cached.context.body.SKillCastDirection.direction);
    }

    /// <summary>The squares of such distances overflow, which would end the battle for everyone.</summary>
    [Fact]
    public void An_aim_far_beyond_the_floor_is_ignored()
    {
        var aim = new SkillCastContext();
        aim.setPoint(hero, new VInt3(int.MinValue, 0, 0));
        synchr.currentFrame = 9;
        execute(action(AT_CACHE_SKILL, new() { cacheSkill = new() { skillId = 3, context = aim } }));
        // An accepted request would have stored frame 9, so 0 proves that nothing was cached.
        Assert.Equal(0u, hero.asHero().cacheSkillInfo.frame);
    }

    [Fact]
    public void Debug_commands_and_invalid_actions_are_recorded_on_the_hero()
    {
        // "record on" leaves no trace, while "heal" and "Record" are appended without a separator.
        // The player ID is not the local player's, yet the text lands on this hero.
        foreach (string command in new[] { "record on", "heal", "Record" })
            execute(action(AT_DEBUG_COMMAND, new() { debugCommand = new() { playerID = LOCAL_PLAYER + 1, command = command } }));
        execute(action((ActionType)200));
        Assert.Equal("healRecord", hero.asHero().useDebugCommand);

        // Action type 200 added nothing before this reset. In FM_VALIDATE it appends its error
        // text, whereas AT_SET_UUID still adds nothing.
        synchr.reset(FRAME_MODE.FM_VALIDATE);
        execute(action(AT_SET_UUID));
        execute(action((ActionType)200));
        Assert.Equal("healRecordinvalid action type", hero.asHero().useDebugCommand);
    }
}
