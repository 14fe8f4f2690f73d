namespace brav.vrk.battle.logic.skill.templates;

/// <summary>A parameter that names another template of the same definition by its place.</summary>
public interface ITemplateDependItem
{
    int getDependIndex();

    void setDependIndex(int index);
}
