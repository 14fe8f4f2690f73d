namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Marks a field that holds the index of another template in the same definition.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplateIndexAttribute : Attribute;
