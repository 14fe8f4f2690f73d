/*
 * Tests how long actions last and what they do when they end, are interrupted or lose the unit or
 * skill they depend on. A test sets an action on the hero or the monster, steps to the frame
 * before the expected change, and steps once more to see it happen. Times are given in
 * milliseconds but run in whole frames of 66 ms, so the exact step counts matter. The inherited
 * events list shows which events the end of an action raised.
 */
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;
using static ProtoC.UNIT_ACTION_TYPE;

namespace Game.Tests.battle.action;

public class BattleActionTests : ActionFixture
{
    [Fact]
    public void A_cast_lasts_whole_frames_while_its_skill_runs()
    {
        Skill skill = run(probe("skill", length: LONG))!;
        set(hero, UACT_ALL, request => cast(request, skill, 1000));
        BattleAction action = hero.action.getAction(UACT_ALL)!;
        // 15 frames are 990 ms, too short for 1000, so the cast takes 16 frames, or 1056 ms.
        Assert.Equal(1056, action.getActionDuration());
        step(15);
        Assert.True(hero.action.isAction(UACT_ALL, UAT_CAST_SKILL));
        step();
        Assert.True(hero.action.isAction(UACT_ALL, UAT_IDLE));
        Assert.False(skill.isForceStop);
        Assert.Empty(events);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void Interrupting_a_spell_stops_its_skill(int frames, bool isBroken)
    {
        Skill skill = run(probe("skill", length: LONG))!;
        set(hero, UACT_HAND, request => spell(request, skill, 5 * LOGIC_FRAME));
        // The idle is forced one step early so that it takes effect in the given frame. With 4 the
        // spell is cut off in its fourth frame; with 5 its time is up in that same frame and the
        // skill runs on. The event is raised either way.
        step(frames - 1);
        force(hero, UACT_HAND, request => request.setIdle());
        step();
        Assert.Equal(isBroken, skill.isForceStop);
        Assert.Equal(["BreakSkillEvent"], events);
    }

    [Fact]
    public void A_stun_ends_with_its_skill()
    {
        Skill skill = run(probe("skill", length: LONG))!;
        set(monster, UACT_ALL, request => stun(request, skill, LONG));
        step(3);
        Assert.True(monster.action.isAction(UACT_ALL, UAT_STUN));
        // The stun has nearly all of its time left, so only the end of the skill can finish it.
        skill.forceStop();
        step(2);
        Assert.True(monster.action.isAction(UACT_ALL, UAT_IDLE));
    }

    [Fact]
    public void Dead_units_are_removed_when_their_time_is_over()
    {
        force(monster, UACT_ALL, request => request.setDead(2 * LOGIC_FRAME, hero.handle));
        force(hero, UACT_ALL, request => request.setDead(-1, monster.handle));
        // The monster leaves the map at once, but stays in the pool until its two frames are over.
        // The hero, with a time of -1, stays in both.
        Assert.Equal((false, true), (monster.location.isInMap, hero.location.isInMap));
        step();
        Assert.NotNull(battle.unitPool.findActiveObject(monster.handle));
        step();
        Assert.Null(battle.unitPool.findActiveObject(monster.handle));
        step(100);
        Assert.True(hero.isRealDead());
    }

    [Fact]
    public void A_unit_revived_in_its_last_frame_is_not_removed()
    {
        force(monster, UACT_ALL, request => request.setDead(2 * LOGIC_FRAME, hero.handle));
        step();
        // The idle replaces the death after one of its two frames, so the removal that was due in
        // the second must not happen.
        force(monster, UACT_ALL, request => request.setIdle());
        step(2);
        Assert.False(battle.unitPool.findActiveObject(monster.handle)!.isDead());
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(4, false)]
    public void A_revival_succeeds_only_if_it_runs_for_its_whole_time(int frames, bool isBack)
    {
        hero.attribute.hp = 0;
        force(hero, UACT_ALL, request => request.setDead(-1, monster.handle));
        set(monster, UACT_ALL, request => request.setRevive(hero.handle, 5 * LOGIC_FRAME));
        step(frames);
        set(monster, UACT_ALL, request => request.setIdle());
        step(2);

        // A revived hero gets 100 hp, a tenth of the 1000 in its row. One frame short, the hp
        // stays 0 and no event is raised.
        Assert.Equal((isBack, isBack ? 100 : 0), (!hero.isDead(), hero.attribute.hp));
        Assert.Equal(isBack ? ["UnitReviveEvent", "QuestUnitBeReviveEvent"] : [], events);
    }

    [Fact]
    public void Pushes_in_quick_succession_are_counted()
    {
        var counts = new List<byte>();
        // The gaps are 44 and 45 frames. The first still continues the count, from 1 to 2; the
        // second is too long and starts again at 1.
        foreach (uint frame in new uint[] { 100, 144, 189 })
        {
            battle.frame.currentFrame = frame;
            force(monster, UACT_ALL, request => push(request, time: 300, repelTime: 600));
            counts.Add(monster.attribute.abnormalTimes);
        }
        Assert.Equal([1, 2, 1], counts);
    }

    [Fact]
    public void A_unit_turns_at_its_rotation_speed()
    {
        hero.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.ROTATE_SPEED, 1000, 0); // 66 degrees a frame
        hero.location.forward = VInt3.forward;
        set(hero, UACT_ALL, request => request.setRotate(monster.handle, threshold: 5));
        step();
        // The hero has 90 degrees to turn from forward to right. The first frame covers 66 and
        // leaves 24; the second stops at the target instead of overshooting.
        Assert.True(VInt.Abs(VInt3.Angle(hero.location.forward, VInt3.right) - 24) < 1);
        step();
        Assert.Equal(VInt3.right, hero.location.forward);

        monster.location.leaveMap();
        step();
        Assert.True(hero.action.isAction(UACT_ALL, UAT_IDLE));
    }

    [Fact]
    public void A_dialogue_ends_when_the_partner_starts_another_action()
    {
        set(hero, UACT_ALL, request => request.setDialog(monster.handle));
        step(10);
        Assert.True(hero.action.isAction(UACT_ALL, UAT_DIALOG));
        set(monster, UACT_ALL, request => request.setSleep());
        // The dialogue depends on what the partner does: it lasts while the monster is idle and
        // ends one step after it falls asleep.
        step();
        Assert.True(hero.action.isAction(UACT_ALL, UAT_IDLE));
    }

    [Fact]
    public void A_late_script_waits_for_its_frame()
    {
        battle.frame.currentFrame = 100;
        var request = new ActionUseContext();
        request.setLateUseCombine(hero, "skill/late", aimed(), interval: 5);
        // The action is spawned directly in the pool and sits on no channel of the hero, so it is
        // followed through the pool.
        BattleAction action = battle.actionPool.spawnObject(new ActionInfo { type = request.type });
        action.unit = hero.handle;
        action.storeAction(request);
        // The handle is kept because the lookup by handle tells whether the action is still
        // active: it is after four frames and no longer after the fifth.
        Handle handle = action.handle;

        step(4);
        Assert.NotNull(battle.actionPool.findActiveAction(handle));
        step();
        Assert.Null(battle.actionPool.findActiveAction(handle));
    }
}
