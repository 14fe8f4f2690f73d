using game.ui.uidata.fashion;

namespace brav.vrk.battle.logic.fashion;

/// <summary>The fashion catalogue: one entry for each fashion and slot, marked with what the player owns.</summary>
public sealed class FashionInfoControl : Module<FashionInfoControl>
{
    private readonly UIFashionInfo[] m_uiFashionInfos = new UIFashionInfo[(int)FASHION_SLOT_TYPE.FST_COUNT];
    private readonly List<UIFashionData> m_totalUIFashionDataList = [];

    public FashionInfoControl()
    {
        for (var slot = 0; slot < m_uiFashionInfos.Length; slot++)
            m_uiFashionInfos[slot] = new((FASHION_SLOT_TYPE)slot);

        // Until the first ownership update, hidden fashions are listed too.
        reLoadData();
        foreach (UIFashionData entry in m_totalUIFashionDataList)
            m_uiFashionInfos[entry.slotType].addData(entry);
    }

    public UIFashionInfo getInfo(FASHION_SLOT_TYPE slot) => m_uiFashionInfos[(int)slot];

    public List<UIFashionData> getDataList(FASHION_SLOT_TYPE slot) => getInfo(slot).getDataList();

    /// <summary>Rebuilds the entries; the slot lists follow at the next <see cref="updateFashionInfos"/>.</summary>
    public void reLoadData()
    {
        m_totalUIFashionDataList.Clear();
        foreach (FashionInfo info in FashionReader.getInstance().getAllItem().Values)
            foreach (byte slot in info.slotTypes)
                m_totalUIFashionDataList.Add(new(slot, info));
    }

    /// <summary>Marks what the player owns now. An entry stays marked after it expires, until the next call.</summary>
    public void setupOwnedFashion(List<FashionData>? owned)
    {
        foreach (UIFashionData entry in m_totalUIFashionDataList)
            entry.owned = checkOwned(entry.id, owned);
        updateFashionInfos();
    }

    public void resetOwnedFashion()
    {
        foreach (UIFashionData entry in m_totalUIFashionDataList)
            entry.owned = false;
    }

    public bool checkOwned(uint fashionID, List<FashionData>? owned) =>
        owned?.Find(fashion => fashion.id == fashionID)?.isValid() ?? false;

    public bool checkOwnedFashion(int fashionID) => findDataByFashionID((uint)fashionID)?.owned ?? false;

    /// <summary>Refills the slot lists with the entries that are owned or on display.</summary>
    public void updateFashionInfos()
    {
        foreach (UIFashionInfo info in m_uiFashionInfos)
            info.resetData();
        foreach (UIFashionData entry in m_totalUIFashionDataList)
            if (entry.owned || entry.show)
                m_uiFashionInfos[entry.slotType].addData(entry);
    }

    public UIFashionData? findDataByFashionID(uint fashionID)
    {
        foreach (UIFashionData entry in m_totalUIFashionDataList)
            if (entry.id == fashionID)
                return entry;
        return null;
    }

    public string getAssetPath(uint fashionID) => findDataByFashionID(fashionID)?.getAssetPath() ?? "";

    /// <summary>Returns null unless the fashion is a colour.</summary>
    public FixedColor? getColor(uint fashionID) => findDataByFashionID(fashionID)?.colorInfo?.color;

    /// <summary>Returns FT_COUNT for an unknown id.</summary>
    public FASHION_TYPE getFashionType(uint fashionID) =>
        (FASHION_TYPE?)findDataByFashionID(fashionID)?.fashion.fashionType ?? FASHION_TYPE.FT_COUNT;

    public IReadOnlyList<AttributeData> getAttrList(uint fashionID) => findDataByFashionID(fashionID)?.attributes ?? [];

    /// <summary>Returns an empty string for colours, actions and unknown ids.</summary>
    public string getFashionName(uint fashionID) => findDataByFashionID(fashionID)?.getName() ?? "";
}
