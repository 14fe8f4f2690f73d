/*
 * Sells products for vouchers and reports past purchases to the client. Buy checks and charges
 * first, then records the purchase, raises Recharged and mails the product. The records are in the
 * user's Purchases section, which the Load methods read and which product conditions are checked
 * against. Vouchers arrive by mail once a week, triggered by selecting a character or by a new
 * day.
 */
using System.Globalization;
using brav;

namespace LocalServer.Game.Conversations;

/// <summary>A product has been paid for. Its rewards are on their way by mail. A listener may still refuse the purchase.</summary>
public sealed record Recharged(Player Player, PayInfo Product) : ServerEvent;

/// <summary>Products with a price in money. There is no real payment here: they cost vouchers, which are mailed each week.</summary>
[Conversation]
public static class RechargeConversation
{
    private const uint VoucherMail = 44000;
    private const int WeeklyVouchers = 300;

    public static P_SC_LoadActivityRechargeData_Ack LoadActivityRechargeData(Player player, P_CS_LoadActivityRechargeData_Req _)
    {
        var purchases = player.User.Section<Purchases>().inActivities;
        return new() { code = player.Game.CodeForLoading(isEmpty: purchases.Count == 0), datas = purchases };
    }

    public static P_SC_LoadRechargeCount_Ack LoadRechargeCount(Player player, P_CS_LoadRechargeCount_Req _) =>
        new() { totalRechargeCount = player.User.Section<Purchases>().total };

    /// <summary>The client's conditions look back to last week. All days since the first purchase wouldn't fit into a message.</summary>
    public static P_SC_LoadRechargeData_Ack LoadRechargeData(Player player, P_CS_LoadRechargeData_Req _)
    {
        var purchases = player.User.Section<Purchases>();
        // Dates are compared as numbers, which works because year, month and day fill separate
        // digits: 20260131 is less than 20260201. The range starts on the first day of last week
        // and includes today.
        var (lastWeek, today) = (DateOf(player.Game.Clock.StartOfWeek - time.SECS_PER_WEEK), DateOf(player.Now));
        player.Send(new P_SC_LoadRechargeHistoryData_Ntf { datas = purchases.history.FindAll(day => day.date >= lastWeek && day.date <= today) });
        return new() { datas = purchases.products };
    }

    public static P_SC_VoucherBuy_Ack Buy(Player player, P_CS_VoucherBuy_Req request)
    {
        var product = PayReader.getInstance().getItem(request.payInfoID) ?? throw new Refusal();
        var purchases = player.User.Section<Purchases>();
        // The condition is checked against earlier purchases, so this has to come before Record
        // counts the new one.
        Refusal.Unless(product.checkCondition(purchases.products));
        player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_VCASH, product.getVoucherPrice());
        // A shopID of 0 means that the product has no shop stock to take from.
        if (product.shopID != 0)
            new Shop(player, (int)product.shopID).TakeFromStock(product.goodsID, count: 1);

        // Recorded before the event is raised, so listeners already find this purchase in the
        // counts.
        Record(player, purchases, product);
        player.Send(new P_SC_RechargeSuccess_Ntf());
        CountInActivities(player, purchases, product);
        // The mail comes after this, so a listener that refuses the purchase also keeps the
        // product from being sent.
        player.Game.Raise(new Recharged(player, product));
        player.Mailbox.SendPurchase(product);
        return new();
    }

    public static void SendVouchers(CharacterSelected selected) => SendVouchers(selected.Player);

    public static void SendVouchers(DayStarted day) => SendVouchers(day.Player);

    /// <summary>
    /// Both events lead here, and the stored time lets only the first one in a week send vouchers.
    /// That time belongs to the user, so a second character gets none in the same week.
    /// </summary>
    private static void SendVouchers(Player player)
    {
        var purchases = player.User.Section<Purchases>();
        if (player.Game.Clock.IsThisWeek(purchases.lastVoucherTime))
            return;
        purchases.lastVoucherTime = player.Now;
        player.Mailbox.Send(new MultilingualMailData { mailInfoID = VoucherMail, vcash = WeeklyVouchers });
    }

    private static void Record(Player player, Purchases purchases, PayInfo product)
    {
        var date = DateOf(player.Now);
        // Days are added in order of time, so comparing with the last entry is enough. The first
        // purchase of a day opens a new entry, and later ones add to it.
        if (purchases.history.LastOrDefault()?.date != date)
            purchases.history.Add(new RechargeHistoryData { date = date, payDataList = [] });
        // The two lists use different keys: the day's list takes the store's productID, the
        // overall list the row id as text. Mixing them up would split the counts.
        Count(purchases.history[^1].payDataList, product.productID);
        Count(purchases.products, product.id.ToString(CultureInfo.InvariantCulture));
        purchases.total += product.money;
    }

    /// <summary>Returns the day as a number such as 20260131.</summary>
    private static int DateOf(int instant)
    {
        // The offset is added before the conversion, so the date changes at the server's midnight
        // and not at midnight UTC.
        var day = DateTimeOffset.FromUnixTimeSeconds(instant + ServerClock.TimeZone);
        return (day.Year * 10_000) + (day.Month * 100) + day.Day;
    }

    /// <summary>
    /// Raises the product's count, starting from a new record if the list has none with this id.
    /// </summary>
    private static void Count(List<PayData> records, string productID)
    {
        var record = records.FindOrAdd(record => record.productID == productID, () => new PayData { productID = productID });
        record.times++;
    }

    private static void CountInActivities(Player player, Purchases purchases, PayInfo product)
    {
        // Finds the recharge activities that offer this product. There may be none, or several,
        // and then the purchase counts in each of them.
        var activities = ActivityInfoReader.getInstance().getAllItem().Values
            .Where(activity => activity.type == (byte)ACTIVITY_TYPE.AT_RECHARGE)
            .Where(activity => activity.body.recharge.payList.Exists(offered => offered.itemID == product.id));
        foreach (var activity in activities)
        {
            // A record belongs to a pair of activity and product, so two products of one activity
            // are counted apart.
            var record = purchases.inActivities.FindOrAdd(
                record => record.activityID == activity.id && record.rechargeID == product.id,
                () => new ActivityRechargeData { activityID = activity.id, rechargeID = (int)product.id });
            record.count++;
            player.Send(new P_SC_ActivityRechargeDataChange_Ntf { data = record });
        }
    }
}

/// <summary>What a user has bought with vouchers.</summary>
[Record]
public sealed partial class Purchases
{
    public List<PayData> products = []; // by row id
    public List<RechargeHistoryData> history = []; // by the store's product id
    public List<ActivityRechargeData> inActivities = [];
    /// <summary>
    /// Grows by the product's price in money, not by the vouchers spent.
    /// </summary>
    public uint total; // in hundredths
    /// <summary>
    /// Starts at 0, which lies in no current week, so a new user gets vouchers at the first chance.
    /// </summary>
    public int lastVoucherTime;
}
