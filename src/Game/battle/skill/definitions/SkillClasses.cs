using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.logic.skill;

/// <summary>
/// Creates templates and components by their full class names. The generator registers every record class that
/// derives from one of the two base classes.
/// </summary>
internal static partial class SkillClasses
{
    public static partial SkillTemplateBase? createTemplate(string name);

    public static partial SkillComponent? createComponent(string name);
}
