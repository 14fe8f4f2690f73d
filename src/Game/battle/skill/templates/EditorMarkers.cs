namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Fields of this type have no place in a definition's readable form.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class HideInEditorAttribute : Attribute;

/// <summary>Editors don't show this field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FieldHideInEditorAttribute : Attribute;

/// <summary>The number is the place of another template in the same definition.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplateIndexAttribute : Attribute;
