using game.ui.uidata.bag;

namespace brav.vrk.shop;

/// <summary>An item that the player has put up for sale, and how many of it.</summary>
public sealed class RecoveryInfo
{
    public string uuid = "";
    public uint count;
}

/// <summary>What selling one stack of items back brings.</summary>
public sealed class RecoveryData
{
    public readonly RecoveryRewardData rewardData = new();
    public string uuid = "";
    public uint count;

    /// <summary>Does nothing if the stack is smaller than the count. Cursed equipment brings nothing.</summary>
    public void setData(Item item, uint count)
    {
        if (item.count < count)
            return;
        this.count = count;
        uuid = item.getUuid();
        if (!item.isType(ITEM_TYPE.IT_EQUIP))
            rewardData.setData(ItemUIUtils.getRecoverDetail(item), baseGold: 0, count);
        else if ((EQUIP_CURSE_TYPE)item.body.equip.curseType == EQUIP_CURSE_TYPE.ECT_CURSE)
            rewardData.resetData();
        else
            rewardData.setData(ItemUIUtils.getRecoverDetail(item), EquipExchangeReader.getInstance().getCash(item.getGenerateInfo()), count);
    }

    public void resetData()
    {
        uuid = "";
        rewardData.resetData();
    }
}

/// <summary>The currencies and items that a sale pays.</summary>
public sealed class RecoveryRewardData
{
    public readonly List<RecoveryRewardItem> rewardItems = [];
    public int gCash;
    public int mCash;
    public int tCash;
    public int fCash;

    /// <param name="baseGold">Paid for each piece on top of what the detail lists.</param>
    public void setData(EquipRecoverDetail? detail, int baseGold, uint count)
    {
        reset(baseGold * (int)count);
        foreach (RewardBagItem entry in detail?.rewardList ?? [])
            add(entry, entry.count.min * (int)count);
    }

    public void reset(int baseGold)
    {
        gCash = baseGold;
        mCash = tCash = fCash = 0;
        rewardItems.Clear();
    }

    public void resetData() => reset(0);

    private void add(RewardBagItem entry, int amount)
    {
        switch ((REWARD_TYPE)entry.type)
        {
            case REWARD_TYPE.RT_GCASH: gCash += amount; break;
            case REWARD_TYPE.RT_MCASH: mCash += amount; break;
            case REWARD_TYPE.RT_TOKEN: tCash += amount; break;
            case REWARD_TYPE.RT_FCASH: fCash += amount; break;
            case REWARD_TYPE.RT_ITEM when ItemReader.getInstance().getItem((uint)entry.body.item.itemID) is { } info:
                rewardItems.Add(new RecoveryRewardItem(RecoveryRewardItem.RewardType.ITEM, info, amount));
                break;
        }
    }
}

/// <summary>One kind of item or currency that a sale pays.</summary>
public sealed class RecoveryRewardItem(RecoveryRewardItem.RewardType rewardType, ItemInfo? itemInfo, int count)
{
    public RewardType rewardType = rewardType;
    public ItemInfo? itemInfo = itemInfo;
    public int count = count;

    public enum RewardType
    {
        NONE,
        ITEM,
        GCASH,
        MCASH,
        TCASH,
        COUNT,
    }

    /// <summary>Orders by type and then by quality, both descending.</summary>
    public static int compare(RecoveryRewardItem lhs, RecoveryRewardItem rhs) =>
        Math.Sign((rhs.rewardType, rhs.itemInfo?.quality).CompareTo((lhs.rewardType, lhs.itemInfo?.quality)));

    public void resetData() => (rewardType, itemInfo, count) = (RewardType.NONE, null, -1);
}
