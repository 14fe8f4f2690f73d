namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that change the battle. They run in logic frames, identically on every client.</summary>
public abstract class SkillTemplateLogic : SummonTemplate;

/// <summary>
/// The base of presentation templates. They enter in logic frames and run in rendered frames, also for dead units,
/// but never in the validator.
/// </summary>
public abstract class SkillTemplatePerform : SummonTemplate
{
    public override bool isLogic() => false;
}
