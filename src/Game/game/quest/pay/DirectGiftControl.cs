using brav.vrk.battle.logic.directgift;

namespace brav.vrk.account;

/// <summary>The time-limited offers that the server has made to the account.</summary>
public sealed class DirectGiftControl
{
    /// <summary>The offer that was announced last and hasn't been shown yet; 0 for none.</summary>
    public uint newGift;

    /// <summary>Set when an offer has changed, and cleared by the camp's gift button.</summary>
    public bool dataChange;

    private List<DirectPayData> m_directPayDataList = [];

    public void initData(List<DirectPayData> offers) => (m_directPayDataList, dataChange) = (offers, true);

    /// <summary>Replaces the offer with the same id, or announces a new one.</summary>
    public void addGiftCommodity(DirectPayData offer)
    {
        dataChange = true;
        if (getIndex(offer) is >= 0 and var index)
        {
            m_directPayDataList[index] = offer;
            return;
        }
        m_directPayDataList.Add(offer);
        newGift = offer.id;
    }

    public int getIndex(DirectPayData offer) => m_directPayDataList.FindIndex(listed => listed.id == offer.id);

    /// <summary>Counts a purchase that the server has reported.</summary>
    public void payFinish(uint id) => BoughtGift(id);

    /// <summary>Counts one purchase. Returns false if there is no such offer.</summary>
    public bool BoughtGift(uint id)
    {
        if (find(id) is not { } offer)
            return false;
        offer.buyTimes++;
        dataChange = true;
        return true;
    }

    public List<DirectPayData> getGiftDatas() => m_directPayDataList;

    /// <summary>Returns the offers that have neither ended nor sold out, sorted by their end.</summary>
    public List<GiftCommodityData> getGiftsOnSale() =>
    [
        .. m_directPayDataList.Where(static offer => offer.endTime >= time.now()).OrderBy(static offer => offer.endTime)
            .Select(GiftCommodityData.of).OfType<GiftCommodityData>(),
    ];

    /// <summary>Returns true while the offer is running. Otherwise it also clears <see cref="newGift"/>.</summary>
    public bool checkTimeOut(uint id)
    {
        if (time.now() < find(id)?.endTime)
            return true;
        newGift = 0;
        return false;
    }

    /// <summary>Whether any offer is running.</summary>
    public bool checkAllItme() => m_directPayDataList.Exists(static offer => time.now() < offer.endTime);

    private DirectPayData? find(uint id) => m_directPayDataList.findFirst(id, static (offer, key) => offer.id == key);
}
