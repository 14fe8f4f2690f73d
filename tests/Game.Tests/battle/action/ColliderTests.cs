using static ProtoC;

namespace Game.Tests.battle.action;

public class ColliderTests : ActionFixture
{
    [Theory]
    [InlineData(null, false)]
    [InlineData("", false)]
    [InlineData("skill/heal", true)]
    public void Allies_stop_a_hit_only_if_the_skill_has_a_script_for_them(string? script, bool isLimited)
    {
        Skill skill = run(probe("shot", length: LONG))!;
        skill.getOriginInfo()!.getInfo().templateOnAlly = script!;
        long before = hero.collider.param.mask;

        new Collider { maxHitCount = 1 }.init(skill, skill.templates[0], hero, new UnitFilter { useConfig = true });

        Assert.Equal(isLimited, allies(hero.collider.param.mask) != allies(before));

        static int allies(long mask) => CollideControl.getMaskValue(mask, COLLIDE_MASK.CM_ALLY);
    }
}
