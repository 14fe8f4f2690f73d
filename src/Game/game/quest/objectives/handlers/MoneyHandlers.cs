/*
 * Advances quest objectives about money gained or spent, shop refreshes and purchases. The first
 * three handlers judge single events. RechargeHandler ignores the event and recomputes a total
 * from all purchase records, which countFromBaseline turns into progress; its subclasses decide
 * through weigh what one purchase adds.
 */
using brav.vrk.account.e;
using brav.vrk.activity.e;
using brav.vrk.shop.e;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;

namespace brav.vrk.quest;

[RegisterQuestEvent(QOT_GET_MONEY, typeof(GetMoneyEvent))]
public sealed class onGetMoneyEvent : SummingHandler<GetMoneyEvent>
{
    protected override bool matches(GetMoneyEvent e, QuestObject objective) => objective.param.allowsMoney(e.type);

    protected override long getAmount(GetMoneyEvent e) => e.count;
}

[RegisterQuestEvent(QOT_SPEND_MONEY, typeof(SpendMoneyEvent))]
public sealed class onSpendMoneyEvent : SummingHandler<SpendMoneyEvent>
{
    protected override bool matches(SpendMoneyEvent e, QuestObject objective) => objective.param.allowsMoney(e.type);

    /// <summary>
    /// Spending 300 at once adds as much as spending 100 three times.
    /// </summary>
    protected override long getAmount(SpendMoneyEvent e) => e.count;
}

[RegisterQuestEvent(QOT_REFLASH_SHOP, typeof(RefreshGoodsEvent))]
public sealed class OnRefreshGoodsEvent : CountingHandler<RefreshGoodsEvent>
{
    protected override bool matches(RefreshGoodsEvent e, QuestObject objective) => objective.param.allows(QPT_SHOP_TYPE, e.goodsType);
}

/// <summary>Sums up the account's purchases since the objective began.</summary>
public abstract class RechargeHandler : QuestEventHandler
{
    // No baseline is taken before the records are loaded: it would be 0, and all earlier purchases would count.
    public sealed override bool onEvent(EventBase? e, QuestObject objective)
    {
        // An empty list isn't null: it goes on with a total of 0.
        if (LocalPlayer.account?.paycontrol.rechargeRecords is not { } records)
            return false;
        return objective.countFromBaseline(records.Sum(record => record.times * weigh(findProduct(record), objective.param)));
    }

    /// <summary>Returns what one purchase of a product adds.</summary>
    protected abstract long weigh(PayInfo? product, QuestObjectParam param);

    /// <summary>
    /// Records name a product by its row id as text. Text that isn't a number gives null, and weigh
    /// decides what that is worth.
    /// </summary>
    private static PayInfo? findProduct(PayData record) =>
        uint.TryParse(record.productID, out uint id) ? PayReader.getInstance().getItem(id) : null;
}

[RegisterQuestEvent(QOT_RECHARGE, typeof(RechargeEvent), listenRefresh: true)]
public sealed class onRechargeEvent : RechargeHandler
{
    /// <summary>
    /// Adds hundredths, as PayInfo.money holds them: a product with money 600 bought twice adds
    /// 1200.
    /// </summary>
    protected override long weigh(PayInfo? product, QuestObjectParam param) => product?.money ?? 0;
}

[RegisterQuestEvent(QOT_RECHARGE_ITEM, typeof(RechargeEvent), listenRefresh: true)]
public sealed class onRechargeValueEvent : RechargeHandler
{
    /// <summary>
    /// Counts purchases, not money. If the objective names no product, each purchase adds 1, even
    /// one whose product is unknown.
    /// </summary>
    protected override long weigh(PayInfo? product, QuestObjectParam param) =>
        (param.getParam(QPT_RECHARGE_ITEM) is not { } wanted || product?.productID == wanted.body.rechargeItem.productID) ? 1 : 0;
}
