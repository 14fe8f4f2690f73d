/*
 * Checks that a skill's ground warning is placed ahead of its unit, grows with rendered time and
 * vanishes when the logic ends its template.
 */
using System.Numerics;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.common;
using lumo.math;
using static ProtoC;

namespace Game.Tests.perform;

public sealed class SceneTemplateTests : PerformFixture
{
    [Fact]
    public void A_warning_grows_ahead_of_its_unit_and_ends_with_the_template()
    {
        var circle = new SkillWarning { radius = 200 };
        Skill skill = run(new SkillWarningPerform { warningTime = 1000, skillWarning = circle, offset = new VInt3(0, 0, 2000), length = 100 },
            probe("rest", length: 500))!;
        PerformSkillWarningData warning = skill.templates[0].body.skillWarning.performData!;
        // The hero stands at z 1, and the offset of 2000 thousandths adds 2.
        Assert.Equal(3, warning.warningGo.WorldPosition.Z, 0.01);

        render(2, milliseconds: LOGIC_FRAME);
        // 132 of 1000 ms have passed, and 400 × 0.132 is 52.8, cut to 52. After 1452 ms the size
        // stays at 400, twice the radius.
        Assert.Equal(new Vector2(52), warning.warningSprite.Size);
        render(20, milliseconds: LOGIC_FRAME);
        Assert.Equal(new Vector2(400), warning.warningSprite.Size);

        // Rendering alone never ends the template, however long it lasts; this logic step takes it
        // past its 100 ms.
        step();
        render();
        Assert.False(warning.warningGo.ActiveInTree);
    }
}
