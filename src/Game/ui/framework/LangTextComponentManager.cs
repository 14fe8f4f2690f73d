namespace brav.localization;

/// <summary>Updates the visible labels when the language changes.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class LangTextComponentManager : Module<LangTextComponentManager>
{
    private readonly List<LangTextUIComponent> m_activeComponents = [];

    public void add(LangTextUIComponent component) => m_activeComponents.Add(component);

    public void rmv(LangTextUIComponent component) => m_activeComponents.Remove(component);

    public override int routine(int deltaTime)
    {
        foreach (var component in m_activeComponents)
            component.OnUpdate();
        return 0;
    }
}
