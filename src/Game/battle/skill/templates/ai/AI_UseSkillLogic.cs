/*
 * Each run looks up the configured skill, finds the living unit to aim at, fills a pooled use
 * context and has the unit cast. An unknown skill ends the run silently.
 */
using brav.vrk.battle.logic.skill.etc;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes a unit cast a skill, at level 1, at a living target.</summary>
[Record]
public partial class AI_UseSkillLogic : SkillTemplateLogic
{
    public SkillCaster skillCaster = new();

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (SkillReader.getInstance().getItem((ushort)skillCaster.skillID) is not { } info)
            return;
        if (skill.getUnit((SKILL_TARGET)skillCaster.skillTarget) is not { } aimed || aimed.isDead())
        {
            skill.addLog(data, "target dead,skip cast skill");
            return;
        }

        // The context goes back to the pool when the method ends, so apply must fill it before
        // useSkill and nothing here may keep it.
        using var _ = Pooled.take(out SkillUseContext context);
        skillCaster.apply(unit, aimed, info, context);
        bool result = unit.skill.useSkill(info, level: 1, context);
        skill.addLog(data, $"cast skill:{skillCaster.skillID} result={result}");
    }
}
