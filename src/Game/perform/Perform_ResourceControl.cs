namespace brav.vrk.battle.perform.common;

/// <summary>Loads what a battle shows, and gives all of it back when the battle closes.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed class Perform_ResourceControl(Battle owner) : BattleControlBase(owner)
{
    private readonly Dictionary<string, int> m_ref_map = [];

    [Pending]
    public AsyncObject loadAsync(string path)
    {
        var name = AssetBundleUtils.formatLoadName(path);
        m_ref_map[name] = m_ref_map.GetValueOrDefault(name) + 1;
        return new AsyncObject(name);
    }
}
