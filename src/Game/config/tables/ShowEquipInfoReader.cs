/*
 * Groups the display data of equipment by show type on loading, then searches a group for the
 * equipment type; null if either is missing.
 */
namespace brav.vrk.common.etc;

public sealed class ShowEquipInfoReader : DataReader<ShowEquipInfoReader, ShowEquipInfo>
{
    private readonly Dictionary<byte, List<ShowEquipData>> m_map = [];

    /// <summary>How equipment of a type lies there.</summary>
    public ShowEquipData? getShowEquipData(SHOW_EQUIP_TYPE type, byte equipType) =>
        m_map.GetValueOrDefault((byte)type)?.findFirst(equipType, static (data, equipType) => data.equipType == equipType);

    protected override void onLoaded()
    {
        m_map.Clear();
        // The map holds the first row's own list, so data from later rows of that type is appended
        // to that row too.
        foreach (var row in getAllItem().Values)
            if (!m_map.TryAdd(row.type, row.showEquipDataList))
                m_map[row.type].AddRange(row.showEquipDataList);
    }
}
