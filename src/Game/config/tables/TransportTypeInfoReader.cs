/*
 * Keeps the transport types sorted by id and finds the one that matches the account's top
 * difficulty. The id and name getters both go through getHightestTransportTypeInfo and turn its
 * null into 255 or an empty text.
 */
namespace brav.vrk.battle.logic.floor;

public sealed class TransportTypeInfoReader : DataReader<TransportTypeInfoReader, TransportTypeInfo>
{
    private const byte NO_TYPE = 255;

    private readonly List<TransportTypeInfo> m_infoList = [];
    private int m_count;

    public int getTransportTypeCount() => m_count;

    /// <summary>In the order of their ids.</summary>
    public List<TransportTypeInfo> getInfoList() => m_infoList;

    /// <summary>The type of the best difficulty that the account has reached.</summary>
    public TransportTypeInfo? getHightestTransportTypeInfo()
    {
        if (GameDataCenter.getInstance().currentAccount is not { } account)
            return null;
        var top = MappingDifficultInfoReader.getInstance().getMappingDifficult(account.topDifficult);
        // Needs an exact match: a difficulty without a row of its own gives null, not the nearest
        // lower type.
        return m_infoList.findFirst(top, static (info, top) => info.difficulty == top);
    }

    public byte getHighestTransportType() => (byte)(getHightestTransportTypeInfo()?.id ?? NO_TYPE);

    public string getHighestTransportTypeName() => getHightestTransportTypeInfo()?.name.getText() ?? "";

    protected override void onLoaded()
    {
        // Clearing first keeps a repeated load from doubling the rows.
        m_infoList.Clear();
        m_infoList.AddRange(getAllItem().Values);
        m_infoList.Sort(static (a, b) => ((byte)a.id).CompareTo((byte)b.id));
        m_count = m_infoList.Count;
    }
}
