/*
 * Adds the row's first value to the demands on entry and its negative on exit. The two cancel out
 * only if both read the same row.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes the attribute demands of a hero's equipment while it runs.</summary>
[Record]
public partial class SetAttributeDemandLogic : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.isHero() && findParam(paramID) is { } param)
            unit.equip.changeDemand(param.getValue(0, 0));
    }

    /// <summary>
    /// Leads to the exit step for single units, without which the changed demands would outlast the
    /// skill.
    /// </summary>
    public override void doLeave(Skill skill, SkillTemplate data) => leaveEnteredUnits(skill, data);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.isHero() && findParam(paramID) is { } param)
            unit.equip.changeDemand(-param.getValue(0, 0));
    }
}
