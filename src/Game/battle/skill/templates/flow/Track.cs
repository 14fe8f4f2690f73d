namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Names another template of the same skill.</summary>
[Record]
public partial struct Track : ITemplateDependItem
{
    [TemplateIndex] public int index;

    public readonly int getDependIndex() => index;

    public void setDependIndex(int index) => this.index = index;
}
