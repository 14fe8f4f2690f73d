/*
 * Tests which action requests a unit accepts, and what becomes of the action that was running.
 * Requests go through set, which the running action or a lock can refuse, or through force, which
 * overrides both but still rejects invalid requests. A replaced action is only marked as stopped
 * at first; the next step takes it off its channel and out of the pool. Most tests therefore start
 * a long skill as the source of an action or lock, send requests, and step before they look at the
 * result.
 */
using lumo.pyxo;
using static ProtoC;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;
using static ProtoC.UNIT_ACTION_TYPE;

namespace Game.Tests.battle.action;

public class ActionControlTests : ActionFixture
{
    /// <summary>
    /// Must differ from the ids in the base rows, because spawn looks up its row with Single and
    /// throws on a duplicate.
    /// </summary>
    private const uint SHADOW = 3;

    private ActionControl action => hero.action;

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(SHADOW, UNIT_TYPE.HT_SHADOW)];

    [Theory]
    [InlineData(UAT_IDLE, true)]
    [InlineData(UAT_SLEEP, true)]
    [InlineData(UAT_SPELL, true)]
    [InlineData(UAT_CAST_SKILL, false)]
    [InlineData(UAT_STUN, false)]
    [InlineData(UAT_DEAD, false)]
    [InlineData(UAT_REPEL, false)]
    [InlineData(UAT_REPEL_DEAD, false)]
    [InlineData(UAT_ITEM_MOVE, false)]
    [InlineData(UAT_FALL_DOWN, false)]
    [InlineData(UAT_LANDING, false)]
    public void Some_actions_can_be_interrupted_by_requests_and_all_by_force(UNIT_ACTION_TYPE running, bool givesWay)
    {
        Skill skill = run(probe("skill", length: LONG))!;
        Assert.True(set(hero, UACT_ALL, request => fill(request, running, skill)));
        BattleAction current = action.getAction(UACT_ALL)!;
        // An action set on all channels is also found on the foot channel, except idle, which
        // leaves that channel empty.
        Assert.Equal(running == UAT_IDLE ? null : current, action.getAction(UACT_FOOT));

        // Asked before the move is requested, since an accepted move replaces the action in
        // question.
        Assert.Equal(givesWay, action.testStopAction(UACT_ALL));
        Assert.Equal(givesWay, set(hero, UACT_FOOT, request => request.setMove(isAI: false)));
        Assert.True(force(hero, UACT_FOOT, request => request.setMove(isAI: false)));
        Assert.Equal(UAT_MOVE, (UNIT_ACTION_TYPE)action.getAction(UACT_FOOT)!.type);
        // An idle is replaced without being stopped. The others are stopped, whether they gave way
        // to the request or to force.
        Assert.Equal(running != UAT_IDLE, current.isForceStop);
    }

    [Fact]
    public void Invalid_requests_change_nothing()
    {
        Skill skill = run(probe("skill", length: LONG))!;
        // Force does not make a request valid: this stun is refused here, although the same one is
        // accepted through set in the test above. A push with a repelTime of 0 is refused too,
        // while 600 passes.
        Assert.False(force(hero, UACT_ALL, request => stun(request, skill, 1000)));
        Assert.False(set(hero, UACT_ALL, request => push(request, time: 300, repelTime: 0)));
        Assert.True(action.isAction(UACT_ALL, UAT_IDLE));
        Assert.Equal("IDLE\tIDLE", action.ToString());
        // A unit that has not been given an action counts as idle without holding one from the
        // pool.
        Assert.Equal(0, countActions());
    }

    [Fact]
    public void Skills_can_keep_a_unit_from_acting()
    {
        Skill skill = run(probe("skill", length: LONG))!;
        set(hero, UACT_FOOT, request => request.setMove(isAI: false));
        Assert.True(action.lockAction(skill, forceSet: false));
        // A skill can hold only one lock on a unit, so the second attempt fails even with
        // forceSet.
        Assert.False(action.lockAction(skill, forceSet: true));
        Assert.True(action.getAction(UACT_FOOT)!.isForceStop);
        step();
        Assert.Null(action.getAction(UACT_FOOT));
        // A locked unit without an action is not idle, so code that waits for idle also waits for
        // the lock to go.
        Assert.False(action.isAction(UACT_FOOT, UAT_IDLE));
        Assert.False(set(hero, UACT_FOOT, request => request.setIdle()));
        Assert.True(force(hero, UACT_FOOT, request => request.setIdle()));

        Assert.True(action.releaseLock(skill));
        Assert.False(action.releaseLock(skill));
        Assert.True(set(hero, UACT_FOOT, request => request.setIdle()));

        action.lockAction(skill, forceSet: false);
        skill.forceStop();
        // The lock of a stopped skill no longer counts, but its entry stays in the list until a
        // call with autoRelease removes it.
        Assert.False(action.isLocked(autoRelease: false));
        Assert.Single(action.locks);
        Assert.False(action.isLocked(autoRelease: true));
        Assert.Empty(action.locks);
    }

    [Fact]
    public void Super_armour_prevents_an_action_lock_unless_it_is_forced()
    {
        AbilityDetail armour = new() { attrType = (short)ABILITY_TYPE.AT_SUPER_ARMOR };
        Put(new AbilityInfo { id = 1, name = "", desc = new(), useSkillCombine = "--", count = -1, abilityList = [armour] });
        hero.ability.addAbility(1, level: 1, addtion: 0);
        Skill skill = run(probe("skill", length: LONG))!;
        // The unforced attempt has to come first. It fails and leaves no lock behind, whereas a
        // lock from the forced one would make a second attempt by the same skill fail anyway.
        Assert.Equal((false, true), (action.lockAction(skill, forceSet: false), action.lockAction(skill, forceSet: true)));
    }

    [Fact]
    public void A_shadow_obeys_only_skills_of_its_hero_and_its_own()
    {
        BattleUnit shadow = spawn(SHADOW);
        var request = new ActionUseContext();
        request.setIdle();
        bool ask(bool byTemplate, BattleUnit? originator) => shadow.action.setAction(UACT_FOOT, request, byTemplate, originator);

        // The originator matters only when the request comes from a template: the monster is
        // refused with byTemplate and accepted without it.
        Assert.Equal((false, true, true, true), (ask(true, monster), ask(false, monster), ask(true, hero), ask(true, shadow)));
    }

    [Fact]
    public void Replaced_actions_leave_the_pool()
    {
        for (var i = 0; i < 5; i++)
        {
            force(hero, UACT_ALL, request => request.setIdle());
            step();
        }
        // Five idles were forced and only the last is left. Unlike the idle of a fresh unit, a
        // requested one does take an action from the pool.
        Assert.Equal(1, countActions());
    }

    [Fact]
    public void Actions_continue_identically_in_a_loaded_battle()
    {
        set(hero, UACT_ALL, request => request.setSleep());
        force(monster, UACT_ALL, request => push(request, time: 300, repelTime: 600));
        // Three frames are 198 ms, so the save catches the push of 300 ms halfway.
        step(3);
        Battle copy = load(save(battle));
        step(battle, 200);
        step(copy, 200);
        Assert.Equal(save(battle), save(copy));
    }

    private int countActions()
    {
        var count = 0;
        foreach (BattleAction _ in battle.actionPool)
            count++;
        return count;
    }

    /// <summary>
    /// Builds a valid request of the given type. A type without a case leaves the request empty, so
    /// a new row in the theory also needs a case here.
    /// </summary>
    private void fill(ActionUseContext request, UNIT_ACTION_TYPE type, Skill skill)
    {
        switch (type)
        {
            case UAT_IDLE:
                request.setIdle();
                break;
            case UAT_SLEEP:
                request.setSleep();
                break;
            case UAT_SPELL:
                spell(request, skill, 1000);
                break;
            case UAT_CAST_SKILL:
                cast(request, skill, 1000);
                break;
            case UAT_STUN:
                stun(request, skill, 1000);
                break;
            case UAT_DEAD:
                // A time of -1 never runs out, so the dead unit is not removed.
                request.setDead(-1, Handle.INVALID);
                break;
            case UAT_REPEL:
                push(request, 300, 600);
                break;
            case UAT_REPEL_DEAD:
                request.setRepelDead(300, 5, synchroForward: true, lumo.math.VInt3.right, deadTime: 6000);
                break;
            case UAT_ITEM_MOVE:
                request.setItemMove(monster.handle);
                break;
            case UAT_FALL_DOWN:
                request.setFallDown(1000, monster.handle, isExpected: true);
                break;
            case UAT_LANDING:
                request.setLanding(1000);
                break;
        }
    }
}
