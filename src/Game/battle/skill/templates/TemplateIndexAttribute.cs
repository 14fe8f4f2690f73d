namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The number is the place of another template in the same definition.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplateIndexAttribute : Attribute;
