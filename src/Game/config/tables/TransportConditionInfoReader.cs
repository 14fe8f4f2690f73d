namespace brav.vrk.battle.logic.floor;

/// <summary>Where a player can be taken, and what for; one row for each difficulty.</summary>
public sealed class TransportConditionInfoReader : DataReader<TransportConditionInfoReader, TransportConditionInfo>
{
    private const byte NO_TYPE = 255;

    private readonly OrderedDictionary<byte, List<TransportConditionInfo>> m_transportMap = [];

    public int getTransportCount() => m_transportMap.Count;

    /// <summary>The difficulties of a transport type, the lowest first.</summary>
    public List<TransportConditionInfo>? getInfoListByType(byte type) => m_transportMap.GetValueOrDefault(type);

    public List<TransportConditionDetailInfo> getConditionListByDifficult(byte difficulty) => getItem(difficulty)!.details;

    public byte getTransportTypeByDifficulty(byte difficulty) => (byte)(getItem(difficulty)?.transportTypeID ?? NO_TYPE);

    /// <summary>Returns the best difficulty that a hero can be taken to: the lowest of the last type that is open to it.</summary>
    public byte getPlayerHighestDifficulty(BattleUnit? hero)
    {
        if (hero == null || GameDataCenter.getInstance().currentAccount is not { } account)
            return 0;

        byte top = MappingDifficultInfoReader.getInstance().getMappingDifficult(account.topDifficult);
        byte result = 0;
        foreach (List<TransportConditionInfo> rows in m_transportMap.Values)
            if (hero.conditionControl.checkCondition(rows[0].details[0].condition))
                result = Math.Min((byte)rows[0].id, top);
        return result;
    }

    protected override void onLoaded()
    {
        m_transportMap.Clear();
        foreach (var row in getAllItem().Values)
        {
            var type = (byte)row.transportTypeID;
            if (!m_transportMap.TryGetValue(type, out var rows))
                m_transportMap[type] = rows = [];
            rows.Add(row);
        }
        foreach (var rows in m_transportMap.Values)
            rows.Sort(static (a, b) => ((byte)a.id).CompareTo((byte)b.id));
    }
}
