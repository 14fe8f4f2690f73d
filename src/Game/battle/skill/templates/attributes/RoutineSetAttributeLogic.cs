namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Applies an attribute change while the template's conditions hold, and withdraws it while they don't.</summary>
[Record]
public partial class RoutineSetAttributeLogic : RoutineAttributeTemplate
{
    protected override void update(Skill skill, SkillParamInfo param, BattleUnit unit, bool isAdmitted, ref int applied)
    {
        if (applied != 0 && isAdmitted)
            return;

        // A fixed value of 0 counts as off although it was set, so it is withdrawn here as well instead of piling up.
        withdraw(skill, unit, applied);
        applied = isAdmitted ? calcValue(skill, param, unit) : 0;
        if (isAdmitted)
            apply(skill, unit, applied);
    }
}
