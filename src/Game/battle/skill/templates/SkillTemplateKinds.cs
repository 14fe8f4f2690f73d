namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that change the battle. They run in logic frames, alike for everyone.</summary>
public abstract class SkillTemplateLogic : SummonTemplate;

/// <summary>
/// The base of templates that only show something. They enter in logic frames and run in rendered ones, also for the dead,
/// and never where a battle is only checked.
/// </summary>
public abstract class SkillTemplatePerform : SummonTemplate
{
    public override bool isLogic() => false;
}
