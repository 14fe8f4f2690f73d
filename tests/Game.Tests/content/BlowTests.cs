/*
 * Plays short fights in the sample content and checks which blows land, whom a protection keeps
 * from harm, and how long summoned monsters wait. The constructor hooks TryCounter to
 * BattleInfoEvent and steps the battle past its starting delay, so each case begins in a running
 * fight. Tests then place units, start a skill or script, advance the battle step by step and look
 * at lost health, buffs or the noted tries. Where units mustn't act by themselves, aiWorkingFlag
 * is switched off.
 */
using brav.core;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.skill.etc;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>Whom the blows of the sample content reach, and when.</summary>
public sealed class BlowTests : SampleFight
{
    private const uint GREY_WOLF = 1001;
    private const uint BOAR = 1007;
    private const uint CINDER_HOUND = 1014;
    private const uint FROSTMANE = 2001;
    private const ushort SHOOT = 5;
    private const int ARRIVAL = 259;
    private const int EVASION = 18;

    /// <summary>
    /// Filled by the event module while the battle steps; a test clears it before the part that it
    /// wants to count.
    /// </summary>
    private readonly TryCounter tries = new();

    public BlowTests()
    {
        EventModule.getInstance().start();
        EventModule.getInstance().registerGlobalEventHandle(typeof(BattleInfoEvent), tries);
        step(battle, AIControl.BATTLESTARTDELAY);
    }

    [Theory]
    [InlineData(HERO, 14, true)]
    [InlineData(GREY_WOLF, 102, true)]
    [InlineData(GREY_WOLF, 102, false)]
    [InlineData(BOAR, 109, true)]
    [InlineData(BOAR, 109, false)]
    [InlineData(CINDER_HOUND, 158, true)]
    [InlineData(FROSTMANE, 126, true)]
    [InlineData(FROSTMANE, 126, false)]
    public void Each_charge_tries_its_victim_once_whatever_else_strikes_it(uint kind, ushort charge, bool isDodged)
    {
        (CAMP_TYPE side, CAMP_TYPE other) = kind == HERO ? (CAMP_TYPE.CT_PLAYER, CAMP_TYPE.CT_MONSTER) : (CAMP_TYPE.CT_MONSTER, CAMP_TYPE.CT_PLAYER);
        battle.aiWorkingFlag = false;
        BattleUnit victim = spawn(kind == HERO ? GREY_WOLF : HERO, other, x: 2);
        // A rate this far up or down takes chance out of the dodge, so the expected result is
        // fixed. MAX_HP rises before hp is set, so that the victim can hold 100,000.
        victim.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.DODGE_RATE, isDodged ? 1_000_000 : -1_000_000, 0);
        victim.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MAX_HP, 100_000, 0);
        victim.attribute.hp = 100_000;
        BattleUnit[] chargers = [spawn(kind, side, x: 0), spawn(kind, side, x: 1)];
        VInt3 place = victim.location.position;
        // An extra blow strikes first. Its effects get 5 steps, then the victim is put back to
        // where it stood, and the tries noted so far are dropped.
        run(chargers[0], "skill/hit/heavy_blow", victim);
        step(battle, 5);
        victim.location.doSetPosition(place);
        tries.types.Clear();

        foreach (BattleUnit charger in chargers)
        {
            var context = new SkillUseContext();
            context.setDirection(charger, (victim.location.position - charger.location.position).normalized);
            Assert.True(charger.skill.useSkill(SkillReader.getInstance().getItem(charge)!, level: 1, context));
        }
        step(battle, 40);
        // Comparing sequences checks the number too: two chargers must leave exactly two entries,
        // so a charge that tries twice or not at all fails.
        Assert.Equal(Enumerable.Repeat(isDodged, chargers.Length), tries.types.Select(static type => type == BattleInfoType.Dodge));
    }

    /// <summary>A wall begins to the right of the hero, and the victim stands so many thousandths of a cell away.</summary>
    [Theory]
    [InlineData(true, 1, 1000, 1300, true)]
    [InlineData(true, 1, 2000, 0, false)]
    [InlineData(true, 3, 2100, -500, false)]
    [InlineData(false, 1, 2000, 0, true)]
    public void A_shot_reaches_around_a_corner_and_over_a_low_wall(bool isHigh, int length, int x, int z, bool isHit)
    {
        battle.aiWorkingFlag = false;
        BattleUnit hero = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 0);
        BattleUnit victim = spawn(GREY_WOLF, CAMP_TYPE.CT_MONSTER, x: 3);
        victim.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.DODGE_RATE, -1_000_000, 0);
        Cell place = hero.location.getCell()!;
        // The wall runs from the cell right of the hero's towards lower y: a length of 3 fills y,
        // y - 1 and y - 2.
        for (var i = 0; i < length; i++)
            battle.mapControl.getMap().getCell(place.getX() + 1, place.getY() - i)!.enter(isHigh ? Wall.Instance : LowWall.Instance);
        // The hero stands off the centre of his cell, which shifts the line of fire. With x 1000
        // and z 1300 the victim ends up 0.9 to the right of that centre and 1.0 along z.
        hero.location.doSetPosition(place.getCenterPos3() - new VInt3(100, 0, 300) * VInt.EN3);
        VInt3 way = new VInt3(x, 0, z) * VInt.EN3;
        victim.location.doSetPosition(hero.location.position + way);

        var context = new SkillUseContext();
        context.setDirection(hero, way.normalized);
        Assert.True(hero.skill.useSkill(SkillReader.getInstance().getItem(SHOOT)!, level: 1, context));
        step(battle, 20);
        Assert.Equal(isHit, lossOf(victim) > 0);
    }

    [Theory]
    [InlineData("skill/hit/aura")]
    [InlineData("skill/hit/cinders")]
    [InlineData("skill/hit/splashed")]
    public void Nothing_hurts_whoever_has_just_arrived(string blow)
    {
        BattleUnit monster = spawn(GREY_WOLF, CAMP_TYPE.CT_MONSTER, x: 1);
        BattleUnit hero = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 0);
        battle.aiWorkingFlag = false;
        hero.buff.tryAdd(ARRIVAL, 1);
        strike();
        Assert.Equal(0, lossOf(hero));

        // The same blow must hurt once the buff is gone; otherwise the first result would prove
        // nothing.
        hero.buff.forceStopBuff(ARRIVAL);
        strike();
        Assert.NotEqual(0, lossOf(hero));

        void strike()
        {
            run(monster, blow, hero);
            step(battle, 20);
        }
    }

    [Theory]
    [InlineData(ARRIVAL, EVASION)]
    [InlineData(EVASION, ARRIVAL)]
    public void A_protection_outlasts_another_that_began_before(int first, int second)
    {
        BattleUnit hero = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 0);
        foreach (int buff in new[] { first, second })
        {
            hero.buff.tryAdd((uint)buff, 1);
            // The step between makes the second buff begin later than the first. Stopping the
            // first then shows whether it takes the shared ability with it.
            step(battle);
        }
        hero.buff.forceStopBuff((uint)first);
        step(battle, 2);
        Assert.True(hero.ability.hasAbility(ABILITY_TYPE.AT_AVOID));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_friend_who_is_revived_is_safe_for_three_seconds(bool revivesHimselfMeanwhile)
    {
        BattleUnit rescuer = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 0);
        BattleUnit fallen = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 1);
        fallen.attribute.setHp(int.MaxValue / 2, rescuer, skill: null);
        step(battle, 5);
        run(rescuer, "skill/common/fuhuo/fuhuo", fallen);
        step(battle, 10);
        if (revivesHimselfMeanwhile)
            Cmd_Frame.revive(battle, fallen);
        for (var frame = 0; frame < 60 && fallen.isDead(); frame++)
            step(battle);
        Assert.Equal((false, true), (fallen.isDead(), fallen.buff.hasBuff(ARRIVAL)));
        // TakeWhile advances the battle inside its condition and counts the steps after which the
        // buff still holds. The case with both revivals expects the same three seconds.
        Assert.Equal(3000 / LOGIC_FRAME, Enumerable.Range(0, 90).TakeWhile(_ =>
        {
            step(battle);
            return fallen.buff.hasBuff(ARRIVAL);
        }).Count(), tolerance: 1);
    }

    [Theory]
    [InlineData("skill/shot/thrall")]
    [InlineData("skill/shot/servant")]
    [InlineData("skill/shot/brood")]
    public void Summoned_monsters_wait_a_second_before_they_strike(string summoning)
    {
        BattleUnit hero = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 0);
        var context = new SkillUseContext();
        context.setPoint(spawn(GREY_WOLF, CAMP_TYPE.CT_MONSTER, x: 2), hero.location.position + VInt3.right);
        // The wolf passed to setPoint is the originator, so the script runs on it and the summoned
        // unit names it as creator. The AI stays on here, because the newcomer has to pick its
        // skill by itself.
        battle.unitPool.findActiveObject(context.originator)!.skill.useSkillCombine(summoning, context, currentSkill: null, level: 1);
        BattleUnit summoned = unitsOf(battle).Single(unit => unit.camp?.getCreater(recursively: false)?.handle == context.originator);

        Assert.Equal(1000 / LOGIC_FRAME, Enumerable.Range(0, 60).TakeWhile(_ =>
        {
            step(battle);
            return summoned.skill.curSkill == Handle.INVALID;
        }).Count(), tolerance: 5);
    }

    /// <summary>Notes how each try to hurt somebody ended.</summary>
    private sealed class TryCounter : brav.core.EventHandler
    {
        public readonly List<BattleInfoType> types = [];

        /// <summary>
        /// The cast holds because this handler is registered for BattleInfoEvent alone.
        /// </summary>
        public override void onEvent(EventBase e) => types.Add(((BattleInfoEvent)e).type);
    }
}
