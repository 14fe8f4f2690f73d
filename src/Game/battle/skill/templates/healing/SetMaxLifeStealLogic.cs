/*
 * Builds the change from the parameter's leveled value and the attribute shares of the skill's own
 * unit and of the target, then combines it with the unit's current limit as changeType says.
 * Nothing happens without the parameter row or the skill's own unit.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes how many hit points a unit can still steal.</summary>
[Record]
public partial class SetMaxLifeStealLogic : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;
    public VALUE_CHANGE_TYPE changeType;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (findParam(paramID) is not { } param || skill.getUnit(SKILL_TARGET.ST_SELF) is not { } owner)
            return;

        int layer = skill.getLayerIndex();
        long change = param.getLeveledValue(skill) + param.getUserShares(owner, layer, layer)
            + param.getShare(unit, SkillParamInfo.TARGET_SHARE, layer, layer);
        int before = unit.attribute.maxLiftSteal;
        // Subtraction stops at 0. For VCT_MUL the change is a percentage, so a limit of 200 and a
        // change of 150 give 300. A type not listed keeps the old limit.
        unit.attribute.maxLiftSteal = (int)(changeType switch
        {
            VALUE_CHANGE_TYPE.VCT_ADD => before + change,
            VALUE_CHANGE_TYPE.VCT_SUB => Math.Max(0, before - change),
            VALUE_CHANGE_TYPE.VCT_MUL => change * before / 100,
            VALUE_CHANGE_TYPE.VCT_SET => change,
            _ => before,
        });
        skill.addLog(data, $"change maxLiftSteal type = {changeType}, value = {change}");
        unit.addLog("change maxLiftSteal from {0}l to {1}", before, unit.attribute.maxLiftSteal);
    }
}
