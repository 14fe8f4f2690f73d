namespace brav.vrk.battle.logic.skill.templates;

/// <summary>A template that can be drawn, and how likely.</summary>
[Record]
public partial struct WeightItem : ITemplateDependItem
{
    public int weight;
    [TemplateIndex] public int index;

    public readonly int getDependIndex() => index;

    public void setDependIndex(int index) => this.index = index;
}
