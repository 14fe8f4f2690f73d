using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.logic.skill;

/// <summary>
/// Makes templates and components by the full names that definition files give them. Every record class that derives from
/// their bases is known here by itself.
/// </summary>
internal static partial class SkillClasses
{
    public static partial SkillTemplateBase? createTemplate(string name);

    public static partial SkillComponent? createComponent(string name);
}
