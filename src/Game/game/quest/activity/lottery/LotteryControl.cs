using brav.vrk.item;
using game.ui.uidata.bag;

namespace brav.vrk.lottery;

/// <summary>The items of the last lottery draw. The popup shows duplicate fashions being converted into their sell-back rewards.</summary>
public sealed class LotteryControl
{
    private readonly List<UIItem> m_showList = [];

    /// <summary>Whether an item is a fashion without a time limit.</summary>
    public static bool isForeverFashion(Item? item) => checkRepeatFashion(item) && item!.getInfo()!.body.fashion.duration == FashionData.FOREVER;

    public static bool checkRepeatFashion(Item? item) => item?.isType(ITEM_TYPE.IT_FASHION) == true;

    public void updateRepeatFashion(BattleUnit owner, List<RewardItem> rewardItems)
    {
        clearShowList();
        var popup = new ServerRewardData();
        popup.add(rewardItems); // leaves out what has no slot, such as experience
        List<Item?> won = [.. popup.itemList.Select(static entry => entry.getItem())];
        popup.clear();
        foreach (var item in won)
        {
            var isWonTwice = isForeverFashion(item) && won.Count(other => other?.id == item!.id) > 1;
            m_showList.Add(new UIItem(item, isWonTwice || (item != null && owner.fashionControl.isRepeated(item.getInfo()))));
        }
    }

    public void clearShowList() => m_showList.Clear();

    public bool isRepeat(int index) => m_showList.ElementAtOrDefault(index)?.isRepeat == true;

    /// <summary>Returns what the item at a position is turned into, or null if nothing is configured.</summary>
    public RewardBagItem? getRecoverRewardID(int index) => ItemUIUtils.getRecoverDetail(m_showList[index].item).rewardList.FirstOrDefault();

    private sealed record UIItem(Item? item, bool isRepeat);
}
