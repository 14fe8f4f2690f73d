/*
 * Maps sound names to asset paths; a later row replaces an earlier one of the same name.
 */
namespace brav.audio;

public sealed class UISFXInfoReader : DataReader<UISFXInfoReader, UISFXInfo>
{
    private readonly Dictionary<string, string> m_nameMap = [];

    public string? getUISoundPath(string name) => m_nameMap.GetValueOrDefault(name);

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
            m_nameMap[row.name] = row.assetPath;
    }
}
