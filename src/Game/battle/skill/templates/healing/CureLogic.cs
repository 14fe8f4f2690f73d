/*
 * Receives the amount that CureTemplate has read and varied, adds the attribute shares of both
 * units at the skill's current layer, and gives the total to onCure.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Restores hit points, plus shares of the healer's and the unit's attributes.</summary>
[Record]
public partial class CureLogic : CureTemplate
{
    public bool sharePhyBonus = true;
    public bool hidePerform;

    public override bool checkDead(BattleUnit unit) => unit.hasDeadAction();

    protected override void cure(Skill skill, SkillParamInfo param, BattleUnit unit, int amount)
    {
        BattleUnit? healer = skill.getUnit(SKILL_TARGET.ST_SELF);
        int layer = skill.getLayerIndex();
        long total = amount + param.getUserShares(healer, layer, layer) + getTargetShare(param, unit, layer);
        unit.attribute.onCure(total, sharePhyBonus, healer, hidePerform);
    }

    /// <summary>
    /// Kept apart from cure so that a subclass can replace only the unit's share, as CureLogic2
    /// does with the base attribute.
    /// </summary>
    protected virtual long getTargetShare(SkillParamInfo param, BattleUnit unit, int layer) =>
        param.getShare(unit, SkillParamInfo.TARGET_SHARE, layer, layer);
}
