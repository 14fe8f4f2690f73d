using brav.vrk.shop;

namespace brav.vrk.battle.logic.directgift;

/// <summary>The display data of an offer.</summary>
public sealed class GiftCommodityData(DirectPayData offer, DirectPayInfo row, PayInfo product)
{
    public uint id => offer.id;
    public uint buyTimes => offer.buyTimes;
    public int endTime => offer.endTime;
    public uint payInfoId => product.id;
    public uint times => row.times;
    public LangText name => row.name;
    public string publicityIcon => row.advertise;
    public string price => product.getProductPrice();

    /// <summary>The advertised rebate in percent.</summary>
    public int rate => row.rate;

    /// <summary>Returns null for an offer that is sold out or missing from the tables.</summary>
    public static GiftCommodityData? of(DirectPayData offer) =>
        DirectPayInfoReader.getInstance().getItem(offer.id) is { } row
        && offer.buyTimes < row.times
        && PayReader.getInstance().getItem(row.payID) is { } product
            ? new(offer, row, product)
            : null;

    public bool sellOut() => buyTimes >= times;

    public List<GiftCommodityInfo> getDatas() => product.rewards.ConvertAll(static rewardID =>
    {
        var content = new GiftCommodityInfo();
        content.setData(rewardID);
        return content;
    });
}
