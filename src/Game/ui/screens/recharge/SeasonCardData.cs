using game.ui.common;

namespace game.ui.uidata.recharge;

/// <summary>A season card as it is offered.</summary>
public class SeasonCardData
{
    private const byte LOWEST_SOLD_LEVEL = 2;
    private const int DAYS_WITHOUT_WARNING = 30;

    public byte level;
    public LangText name;
    public byte quality;
    public byte atlasType;
    public string icon;
    public LangText descText;
    public string price;
    public string value;
    public uint payInfoID;

    /// <summary>Returns the cards from the lowest level up, at the prices for a player who holds a card of this level.</summary>
    public static List<SeasonCardData> listFor(byte activeLevel)
    {
        List<SeasonCardData> cards = [];
        foreach (var id in MonthCardReader.getInstance().getMonthCardInfoByCardLevel(activeLevel).payInfoIDList)
        {
            var card = new SeasonCardData();
            card.setData(PayReader.getInstance().getItem(id)!, (byte)(LOWEST_SOLD_LEVEL + cards.Count));
            cards.Add(card);
        }
        return cards;
    }

    public void setData(PayInfo product, byte cardLevel)
    {
        var info = product.getRewardBag().nameInfo;
        name = info.name;
        quality = info.quality;
        atlasType = info.atlasType;
        icon = info.icon;
        descText = info.descText;
        level = cardLevel;
        payInfoID = product.id;
        price = product.getProductPrice();
        value = ChongzhiStringTable.SeasonCardPriceStr.format(product.value);
    }

    /// <summary>Refuses in the season's last week and asks first in its last month. Otherwise it pays at once.</summary>
    public void confirmPurchase(Action<uint> doPay)
    {
        if (LocalPlayer.account?.seasonControl is not { } season)
            return;
        var secondsLeft = season.endTime - time.now();
        var daysLeft = secondsLeft / time.SECS_PER_DAY;
        if (daysLeft >= DAYS_WITHOUT_WARNING)
            doPay(payInfoID);
        else if (secondsLeft < time.SECS_PER_WEEK)
            Toast.middle(ChongzhiStringTable.Battlepass_CannotBuy);
        else
            CommitTip.confirm(ChongzhiStringTable.Battlepass_TimeLess.format(daysLeft), () => doPay(payInfoID));
    }
}
