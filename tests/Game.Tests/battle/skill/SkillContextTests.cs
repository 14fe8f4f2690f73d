using brav.vrk.battle.logic;
using brav.vrk.battle.logic.skill;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

/// <summary>Where skills are aimed, and what the parts of a hit come to.</summary>
public sealed class SkillContextTests : SkillFixture
{
    [Theory]
    [InlineData(1000, 150_000, 100_000, 0, 0, 1500)]
    [InlineData(1000, 150_000, 0, 0, 0, 0)]
    [InlineData(1000, 150_000, 100_000, 2000, 0, 0)]
    [InlineData(1000, 150_000, 200_000, 0, 50, 3100)]
    [InlineData(50_000, 150_000, 100_000, 0, 0, 75_000)] // beyond what 32 bits hold on the way
    public void PartsOfAHitAreAddedUp(int value, int percent, int critical, int block, int extra, int expected)
    {
        var context = new SkillUseContext.SkillDamageContext { criticalDamage = critical, extDamage1 = extra };
        var part = new SkillDamage();
        part.clear();
        part.attributeValue = value;
        part.attributePercent = percent;
        part.blockValue = block;
        context.damages.Add(part);

        Assert.Equal(expected, context.getTotalAtkDamage(null!));
        context.forceSetDamage(0);
        Assert.Equal(0, context.getTotalAtkDamage(null!));
    }

    [Theory]
    [InlineData(0, 0, 0, 1)] // on the spot: where the hero looks
    [InlineData(500, 0, 1, 0)]
    [InlineData(0, -7000, 0, -1)]
    public void AScriptAimsAtItsTarget(int x, int z, int expectedX, int expectedZ)
    {
        hero.location.forward = new VInt3(0, 0, 1);
        hero.location.position = new VInt3(5, 0, 5);
        monster.location.position = hero.location.position + new VInt3(x, 0, z) * VInt.EN3;
        var info = new SkillInfoEx();
        info.getInfo().skillCastType = (byte)SKILL_CAST_TYPE.SCT_DIRECTION;
        var context = new SkillUseContext();

        new SkillCaster().apply(hero, monster, info, context);

        VInt3 direction = context.body.SKillCastDirection.direction;
        Assert.True((direction - new VInt3(expectedX, 0, expectedZ)).magnitude < VInt.EN3);
    }

    [Fact]
    public void ACopyKeepsItsTrigger()
    {
        SkillUseContext source = aimed(), copy = new() { trigger = hero.handle };
        source.trigger = monster.handle;
        source.paramUnit(7) = monster.handle;
        copy.copyFrom(source);
        Assert.Equal((hero.handle, monster.handle, monster.handle), (copy.trigger, copy.paramUnit8, copy.body.SKillCastTarget.handle));

        copy.clear();
        Assert.Equal((Handle.INVALID, 100, -1, SKILL_CAST_TYPE.SCT_SELF), (copy.paramUnit8, copy.damageRate, copy.pos, (SKILL_CAST_TYPE)copy.type));
    }
}
