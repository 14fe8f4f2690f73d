namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Applies an attribute change while the template's conditions hold, and withdraws it while they don't.</summary>
[Record]
public partial class RoutineSetAttributeLogic : RoutineAttributeTemplate
{
    protected override void update(Skill skill, SkillParamInfo param, BattleUnit unit, bool isAdmitted, ref int applied)
    {
        if (applied != 0 && isAdmitted)
            return;

        if (applied != 0)
            withdraw(skill, unit, applied);
        else if (changeType == ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE)
            unit.attribute.removeAttrFixValue(attributeType, skill, fixedValue: 0); // counts as off, but must not pile up
        applied = isAdmitted ? calcValue(skill, param, unit) : 0;
        if (isAdmitted)
            apply(skill, unit, applied);
    }
}
