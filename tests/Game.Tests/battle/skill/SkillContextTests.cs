/*
 * Checks SkillUseContext and the code that fills it: the total of a hit's parts, the direction
 * SkillCaster writes for a target, and what copying and clearing do to the fields. The contexts
 * are built by hand, so no skill has to run.
 */
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.skill;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.skill;

/// <summary>The aiming of skills and the sum of a hit's parts.</summary>
public sealed class SkillContextTests : SkillFixture
{
    [Theory]
    [InlineData(1000, 150_000, 100_000, 0, 0, 1500)]
    [InlineData(1000, 150_000, 0, 0, 0, 0)]
    [InlineData(1000, 150_000, 100_000, 2000, 0, 0)]
    [InlineData(1000, 150_000, 200_000, 0, 50, 3100)]
    [InlineData(50_000, 150_000, 100_000, 0, 0, 75_000)] // the intermediate product exceeds 32 bits
    public void The_parts_of_a_hit_are_added_up(int value, int percent, int critical, int block, int extra, int expected)
    {
        var context = new SkillUseContext.SkillDamageContext { criticalDamage = critical, extDamage1 = extra };
        var part = new SkillDamage();
        part.clear();
        part.attributeValue = value;
        part.attributePercent = percent;
        part.blockValue = block;
        context.damages.Add(part);

        // Percentages count 100,000 as 100 %. The extra damage is added before the critical
        // factor: (1000 * 1.5 + 50) * 2 = 3100. A block of 2000 against 1500 gives 0, not a
        // negative hit.
        Assert.Equal(expected, context.getTotalAtkDamage(null!));
        context.forceSetDamage(0);
        // A forced damage of 0 must replace the sum of 1500 or more as well, so 0 cannot mean "not
        // forced".
        Assert.Equal(0, context.getTotalAtkDamage(null!));
    }

    [Theory]
    [InlineData(0, 0, 0, 1)] // same position: uses the hero's facing
    [InlineData(500, 0, 1, 0)]
    [InlineData(0, -7000, 0, -1)]
    [InlineData(0, -7000, 0, 1, true)] // nowhere to aim at
    public void A_script_aims_at_its_target(int x, int z, int expectedX, int expectedZ, bool hasLeftMap = false)
    {
        hero.location.forward = new VInt3(0, 0, 1);
        hero.location.position = new VInt3(5, 0, 5);
        monster.location.position = hero.location.position + new VInt3(x, 0, z) * VInt.EN3;
        if (hasLeftMap)
            monster.location.position = VInt3.MaxValue_XZ;
        var info = new SkillInfoEx();
        info.getInfo().skillCastType = (byte)SKILL_CAST_TYPE.SCT_DIRECTION;
        var context = new SkillUseContext();

        new SkillCaster().apply(hero, monster, info, context);

        // The cast type set on the info makes the caster fill this member of the body. Distance
        // drops out: an offset of -7000 gives -1.
        VInt3 direction = context.body.SKillCastDirection.direction;
        Assert.True((direction - new VInt3(expectedX, 0, expectedZ)).magnitude < VInt.EN3);
    }

    [Fact]
    public void A_copy_keeps_its_trigger()
    {
        SkillUseContext source = aimed(), copy = new() { trigger = hero.handle };
        source.trigger = monster.handle;
        // paramUnit returns a reference and counts from 0, so index 7 is the field paramUnit8 read
        // below.
        source.paramUnit(7) = monster.handle;
        copy.copyFrom(source);
        // The target and the parameters come from the source, while the copy's own trigger, the
        // hero, stays.
        Assert.Equal((hero.handle, monster.handle, monster.handle), (copy.trigger, copy.paramUnit8, copy.body.SKillCastTarget.handle));

        copy.clear();
        // Cleared fields do not all become 0: damageRate returns to 100 and pos to -1, and the
        // handle becomes invalid.
        Assert.Equal((Handle.INVALID, 100, -1, SKILL_CAST_TYPE.SCT_SELF), (copy.paramUnit8, copy.damageRate, copy.pos, (SKILL_CAST_TYPE)copy.type));
    }
}
