/*
 * Tests how a filter picks a template or a script path from the relation between the caster and
 * what was hit. The templates for enemies and walls are switched off in start, so the timeline
 * leaves them alone and they run only when reach calls the filter. Filters name templates by their
 * index in the skill: 0 is the long probe that keeps the skill alive, 1 is for enemies, 2 for
 * walls.
 */
using brav.vrk.battle.logic.map;
using static ProtoC;
using static ProtoC.ABILITY_CHANGE_TYPE;

namespace Game.Tests.battle.skill;

/// <summary>Which template or script a filter applies to the units that are hit.</summary>
public sealed class UnitFilterTests : AbilityFixture
{
    /// <summary>
    /// Set by start, which has to be called before reach.
    /// </summary>
    private Skill skill = null!;

    [Fact]
    public void Units_and_walls_get_the_template_for_their_relation()
    {
        var filter = new UnitFilter { body = { template = new() { templateOnEnemy = 1, templateOnSelf = 1, templateOnWall = 2 } } };
        start();
        Assert.True(reach(filter, monster));
        Assert.True(reach(filter, null)); // without a target, the caster is used
        Assert.True(reach(filter, Wall.Instance));
        // Reduces each run to name and unit handle. Skip drops the long probe's own run from the
        // starting frame. The second hit has no target and lands on the caster, handle 1.
        Assert.Equal(["enemy 2", "enemy 1", "wall 1"], done.Where(line => line.Contains("run")).Select(line => $"{line.Split(' ')[0]} {line[^1]}").Skip(1));
        // The current unit is set only while a hit is handled and must not remain in the skill.
        Assert.Null(skill.getUnit(SKILL_TARGET.ST_CURRENT_UNIT));

        Assert.False(reach(new UnitFilter(), monster));
        // The skill has three templates, so index 9 points at nothing and the filter reports
        // false.
        Assert.False(reach(new UnitFilter { body = { template = new() { templateOnEnemy = 9 } } }, monster));
    }

    [Fact]
    public void Presentation_templates_do_not_run_during_validation()
    {
        start(isShown: true);
        battle.frame.reset(FrameSynchr.FRAME_MODE.FM_VALIDATE);
        // Removes the events of the starting frame, which ran before the mode was changed.
        done.Clear();
        // The hit still counts as applied although its template is left out.
        Assert.True(reach(new UnitFilter { body = { template = new() { templateOnEnemy = 1 } } }, monster));
        Assert.Empty(done);
    }

    [Theory]
    [InlineData(ABILITY_TYPE.AT_RATE_DODGE, 100, false, "")]
    [InlineData(ABILITY_TYPE.AT_RATE_DODGE, 100, true, "hit")]
    [InlineData(ABILITY_TYPE.AT_AVOID, 100_000, true, "")]
    [InlineData(ABILITY_TYPE.AT_VOID, 100, true, "hit")]
    public void Enemies_can_dodge_or_avoid_the_script_of_a_skill(ABILITY_TYPE type, int rate, bool isMagic, string path)
    {
        abilityRow(1, detail(type, ACT_ADD, rate));
        putRows();
        monster.ability.addAbilityByGm(1);
        start();
        SkillInfo config = skill.getOriginInfo()!.getInfo();
        (config.templateOnEnemy, config.templateOnAlly) = ("hit", "heal");
        config.skillTagList = isMagic ? [(ushort)SKILL_TAG_TYPE.STT_MGAIC] : [];
        var filter = new UnitFilter();
        // Dodging stops a hit without the magic tag, but not one with it. AT_AVOID stops the magic
        // hit too, and AT_VOID has no influence.
        Assert.Equal(path, filter.getConfigPath(skill, hero, monster, CAMP_RELATION_TYPE.CRT_NEUTRAL));
        // The script for allies is chosen in all four cases; dodging and avoiding concern only the
        // enemy's script.
        Assert.Equal("heal", filter.getConfigPath(skill, hero, monster, CAMP_RELATION_TYPE.CRT_ALLY));
    }

    private bool reach(UnitFilter filter, BattleUnit? target) => filter.excute(hero, hero, target, skill, skill.templates[0]);

    private void start(bool isShown = false)
    {
        Probe onEnemy = probe("enemy", target: SKILL_TARGET.ST_CURRENT_UNIT), onWall = probe("wall");
        onEnemy.active = onWall.active = Probe.OFF;
        onEnemy.isShown = isShown;
        skill = run(probe("skill", length: 5000), onEnemy, onWall)!;
    }
}
