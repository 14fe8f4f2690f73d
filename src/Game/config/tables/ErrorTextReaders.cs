namespace brav.vrk.common.etc;

public sealed class GiftCodeErrorInfoReader : DataReader<GiftCodeErrorInfoReader, GiftCodeErrorInfo>
{
    private readonly Dictionary<int, LangText> m_map = [];

    public string getTextByErrorCode(int errorCode) =>
        m_map.GetValueOrDefault(errorCode, CommonStringTable.UnKnownError).getText() ?? "";

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
            if (!m_map.TryAdd(row.errorCode, row.notice))
                debuger.error("重复 gifterrorCode{0}", row.errorCode);
    }
}

public sealed class SdkErrorCodeInfoReader : DataReader<SdkErrorCodeInfoReader, SdkErrorCodeInfo>
{
    private readonly Dictionary<int, LangText> m_map = [];

    public string getTextByErrorCode(int errorCode) =>
        m_map.GetValueOrDefault(errorCode, CommonStringTable.UnKnownError).getText() ?? "";

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
            if (!m_map.TryAdd(row.errorCode, row.desc))
                debuger.error("重复 sdkErrorCodeinfo errorCode{0}", row.errorCode);
    }
}
