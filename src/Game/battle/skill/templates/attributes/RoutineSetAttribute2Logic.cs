namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Recalculates an attribute change on every frame in which the template's conditions hold.</summary>
[Record]
public partial class RoutineSetAttribute2Logic : RoutineAttributeTemplate
{
    protected override void update(Skill skill, SkillParamInfo param, BattleUnit unit, bool isAdmitted, ref int applied)
    {
        if (!isAdmitted)
            return;

        bool isFixed = changeType == ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE;
        if (isFixed)
            withdraw(skill, unit, applied);
        int value = calcValue(skill, param, unit);
        apply(skill, unit, isFixed ? value : value - applied);
        applied = value;
    }
}
