namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Holds an attribute at the amount of the triggering hit.</summary>
[Record]
public partial class SetAttributeByDamageContextLogic : SkillTemplateLogic
{
    public BATTLE_ATTRIBUTE_TYPE attributeType;
    public SKILL_CONTEXT_TYPE contextType;

    public override void buildData(SkillTemplate data) => data.useSetAttributeBody();

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (DamageAmounts.ofUseContext(skill, contextType) is not { } value)
            return;
        data.body.setAttribute.value = value;
        unit.attribute.removeAttrFixValue(attributeType, skill); // one entry per skill, so that leaving removes them all
        unit.attribute.setAttrFixValue(attributeType, value, skill);
    }

    public override void doLeave(Skill skill, SkillTemplate data) => leaveEnteredUnits(skill, data);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.attribute.removeAttrFixValue(attributeType, skill);
}
