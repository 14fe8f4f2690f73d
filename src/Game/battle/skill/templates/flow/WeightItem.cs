/*
 * Pairs a weight with a template index that can be read and replaced through ITemplateDependItem;
 * WeightLogic draws among these pairs.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>A candidate template and its weight.</summary>
[Record]
public partial struct WeightItem : ITemplateDependItem
{
    public int weight;
    [TemplateIndex] public int index;

    public readonly int getDependIndex() => index;

    public void setDependIndex(int index) => this.index = index;
}
