namespace brav.vrk.battle.logic.skill.templates;

/// <summary>A parameter that refers to another template of the same definition by its index.</summary>
public interface ITemplateDependItem
{
    int getDependIndex();

    void setDependIndex(int index);
}
