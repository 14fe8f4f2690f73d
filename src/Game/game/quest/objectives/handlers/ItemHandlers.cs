/*
 * Decides which item, fashion, amulet, chip and lottery events advance a quest objective. Each
 * class is tied by its attribute to one objective type and one event type. Handlers with a matches
 * method test a single event against the objective's parameters. Handlers with countOwned don't
 * look at the event: they recount what the account holds at that moment.
 */
using brav.vrk.account.e;
using brav.vrk.amulet.e;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.logic.fashion.e;
using brav.vrk.item.e;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;

namespace brav.vrk.quest;

[RegisterQuestEvent(QOT_GET_ITEM, typeof(GetItemEvent))]
public sealed class onGetItemEvent : SummingHandler<GetItemEvent>
{
    /// <summary>
    /// Only gains of the local hero match. checkEquip runs only if the objective itself asks for
    /// IT_EQUIP; for another type the item's type and id decide alone.
    /// </summary>
    protected override bool matches(GetItemEvent e, QuestObject objective) =>
        LocalPlayer.hero is { } hero
        && e.unit == hero
        && objective.param.allows(QPT_ITEM_TYPE, e.item.type)
        && (objective.param.getValue(QPT_ITEM_TYPE) != (int)ITEM_TYPE.IT_EQUIP || objective.checkEquip(e.item))
        && objective.param.allows(QPT_ITEM_ID, e.item.id);

    /// <summary>
    /// A gained stack of 5 adds 5, not 1.
    /// </summary>
    protected override long getAmount(GetItemEvent e) => e.item.count;
}

[RegisterQuestEvent(QOT_USE_ITEM, typeof(UseItemsEvent))]
public sealed class onQuestUseItem : CountingHandler<UseItemsEvent>
{
    /// <summary>
    /// The right item used on a floor or difficulty that the objective doesn't allow is no match.
    /// </summary>
    protected override bool matches(UseItemsEvent e, QuestObject objective) =>
        LocalPlayer.hero != null
        && objective.param.allows(QPT_ITEM_ID, e.itemID)
        && objective.param.allows(QPT_FLOOR, e.floor)
        && objective.param.allows(QPT_DIFFICULTY, e.difficulty);
}

[RegisterQuestEvent(QOT_SELL_ITEM, typeof(SellItemEvent))]
public sealed class onSellItemEvent : CountingHandler<SellItemEvent>
{
    protected override bool matches(SellItemEvent e, QuestObject objective) => objective.param.allows(QPT_ITEM_TYPE, e.item.type);
}

[RegisterQuestEvent(QOT_GET_FASHION, typeof(GetFashionEvent))]
public sealed class onGetFashionEvent : CountingHandler<GetFashionEvent>
{
    protected override bool matches(GetFashionEvent e, QuestObject objective) =>
        LocalPlayer.hero != null && isWanted(e.fashionID, objective);

    /// <summary>
    /// Also used by onFashionCountChangeEvent, so a change here affects both gaining and owning
    /// fashions.
    /// </summary>
    internal static bool isWanted(uint fashionID, QuestObject objective) =>
        objective.param.allows(QPT_FASHION_TYPE, (int)FashionInfoControl.getInstance().getFashionType(fashionID));
}

[RegisterQuestEvent(QOT_HAVE_FASHION, typeof(GetFashionEvent), listenRefresh: true)]
public sealed class onFashionCountChangeEvent : OwnershipHandler
{
    /// <summary>
    /// Returns null, not 0, without a hero or an account, which keeps "unknown" apart from "owns
    /// none".
    /// </summary>
    protected override int? countOwned(QuestObject objective) =>
        LocalPlayer.hero == null
            ? null
            : LocalPlayer.account?.fashionControl.fashions.Count(fashion => onGetFashionEvent.isWanted(fashion.id, objective));
}

[RegisterQuestEvent(QOT_HAVE_AMULET, typeof(HaveAmuletEvent), listenRefresh: true)]
public sealed class onHaveAmuletEvent : OwnershipHandler
{
    protected override int? countOwned(QuestObject objective) =>
        LocalPlayer.account?.amuletControl.allAmulets().Count(item => isWanted(item, objective.param));

    /// <summary>
    /// Compares the text of the name, not an id, so items from different rows that share a name all
    /// fit. Without QPT_AMULET_NAME only the level decides.
    /// </summary>
    private static bool isWanted(Item item, QuestObjectParam param) =>
        item.body.amulet is { } amulet
        && (param.getParam(QPT_AMULET_NAME) is not { } name || item.getInfo().name.getText() == name.body.amuletName.value)
        && param.isReachedBy(QPT_ITEM_LEVEL, amulet.level);
}

[RegisterQuestEvent(QOT_HAVE_CHIP, typeof(HaveChipEvent), listenRefresh: true)]
public sealed class onHaveChipEvent : OwnershipHandler
{
    /// <summary>
    /// Adds up stack sizes: fitting stacks of 3 and 4 give 7, where counting entries would give 2.
    /// </summary>
    protected override int? countOwned(QuestObject objective) =>
        LocalPlayer.account?.amuletControl.allChips().Where(stack => isWanted(stack, objective.param)).Sum(static stack => (int)stack.count);

    /// <summary>
    /// The color comes from the item's table row, the level from the item itself.
    /// </summary>
    private static bool isWanted(Item item, QuestObjectParam param) =>
        item.body.chip is { } chip
        && param.allows(QPT_CHIP_ITEM_COLOR, item.getInfo().body.chip.chipColor)
        && param.isReachedBy(QPT_ITEM_LEVEL, chip.level);
}

[RegisterQuestEvent(QOT_AMULET_LOTTERY, typeof(FinishAmuletLotteryEvent))]
public sealed class onFinishAmuletLotteryEvent : CountingHandler<FinishAmuletLotteryEvent>
{
    // The event is also raised for the bonus for a number of draws.
    protected override bool matches(FinishAmuletLotteryEvent e, QuestObject objective) => e.isSpecialLottery;
}
