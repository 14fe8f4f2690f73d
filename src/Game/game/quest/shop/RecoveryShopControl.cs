using brav.vrk.shop;

namespace brav.vrk.battle.logic.shop;

/// <summary>The items that the player has chosen to sell back, and the rewards for them. The server decides what is really paid.</summary>
public sealed class RecoveryShopControl
{
    public const int RECOVER_MAX_CNT = 21;
    public const int REWARD_MAX_CNT = 21;

    private const byte HIGHEST_COMMON_QUALITY = 2;

    /// <summary>Whether part of a stack can be sold, and a chosen item be chosen again to change its count.</summary>
    public bool isSplitMode = true;

    private readonly List<RecoveryInfo> m_recoveryInfoList = [];
    private readonly RecoveryData[] m_recoveryDatas = [.. Enumerable.Range(0, RECOVER_MAX_CNT).Select(static _ => new RecoveryData())];
    private readonly RecoveryRewardData m_total = new();

    private readonly RecoveryRewardItem[] m_rewardItemSlots =
        [.. Enumerable.Range(0, REWARD_MAX_CNT).Select(static _ => new RecoveryRewardItem(RecoveryRewardItem.RewardType.NONE, null, -1))];

    public int getGCash() => m_total.gCash;
    public int getMCash() => m_total.mCash;
    public int getTCash() => m_total.tCash;
    public int getFCash() => m_total.fCash;
    public int getRecoveryEquipCount() => m_recoveryInfoList.Count;
    public List<RecoveryInfo> getRecoveryInfoList() => m_recoveryInfoList;
    public RecoveryData findRecoveryDataByPos(int position) => m_recoveryDatas[position];
    public RecoveryRewardItem? getRewardSlot(int index) => index is >= 0 and < REWARD_MAX_CNT ? m_rewardItemSlots[index] : null;
    public RecoveryInfo? getRecoveryInfoByUUID(string uuid) => m_recoveryInfoList.findFirst(uuid, static (info, key) => info.uuid == key);

    /// <summary>Empties the selection.</summary>
    public void reset(BattleUnit hero)
    {
        foreach (var info in m_recoveryInfoList)
            findItem(hero, info)?.isSelected = false;
        m_recoveryInfoList.Clear();
        updateRecovery(hero);
    }

    /// <summary>Whether the item can be added. Shows a toast for a full list and for an unbound item.</summary>
    public bool checkRecoveryItem(Item? item)
    {
        if (m_recoveryInfoList.Count >= RECOVER_MAX_CNT)
            return refuse(CommonStringTable.RecoverNumberUpLimit, ToastLocation.Low);
        if (item is { isBind: false })
            return refuse(CommonStringTable.EquipNotBind, ToastLocation.Mid);
        return item != null && (isSplitMode || getRecoveryInfoByUUID(item.getUuid()) == null);
    }

    /// <summary>Adds an item to the selection, or changes the count of one that is in it.</summary>
    public void addRecoveryItem(Item item, uint count)
    {
        if (!checkRecoveryItem(item))
            return;
        if (getRecoveryInfoByUUID(item.getUuid()) is not { } info)
            m_recoveryInfoList.Add(info = new RecoveryInfo { uuid = item.getUuid() });
        info.count = count;
        m_recoveryDatas[m_recoveryInfoList.IndexOf(info)].setData(item, count);
        sumRewards();
    }

    public void removeRecoveryItem(Item item, BattleUnit hero)
    {
        item.isSelected = false;
        if (getRecoveryInfoByUUID(item.getUuid()) is not { } info)
            return;
        m_recoveryInfoList.Remove(info);
        updateRecovery(hero);
    }

    /// <summary>Fits the entries to what is left of their items in the bags, and computes all rewards again.</summary>
    public void updateRecovery(BattleUnit hero)
    {
        m_recoveryInfoList.RemoveAll(info => findItem(hero, info) == null);
        for (var i = 0; i < RECOVER_MAX_CNT; i++)
        {
            m_recoveryDatas[i].resetData();
            if (i >= m_recoveryInfoList.Count)
                continue;
            var (info, item) = (m_recoveryInfoList[i], findItem(hero, m_recoveryInfoList[i])!);
            info.count = Math.Min(info.count, item.count);
            m_recoveryDatas[i].setData(item, info.count);
        }
        sumRewards();
    }

    /// <summary>Whether the selection holds equipment of a quality whose sale has to be confirmed.</summary>
    public bool checkWarning(BattleUnit hero) => m_recoveryInfoList.Exists(info =>
        findItem(hero, info) is { } item && item.isType(ITEM_TYPE.IT_EQUIP) && item.getGenerateInfo().quality > HIGHEST_COMMON_QUALITY);

    private static Item? findItem(BattleUnit hero, RecoveryInfo info) => hero.asHero().bag.findItemByUuid(info.uuid);

    private static bool refuse(LangText reason, ToastLocation location)
    {
        ToastModule.getInstance().show(reason, location, ToastLength.Short);
        return false;
    }

    private void sumRewards()
    {
        m_total.resetData();
        foreach (var data in m_recoveryDatas)
            addRewardData(data.rewardData);
        updateRewardItemSlots();
    }

    private void addRewardData(RecoveryRewardData reward)
    {
        m_total.gCash += reward.gCash;
        m_total.mCash += reward.mCash;
        m_total.tCash += reward.tCash;
        m_total.fCash += reward.fCash;
        foreach (var line in reward.rewardItems)
        {
            if (m_total.rewardItems.findFirst(line.itemInfo, static (total, info) => total.itemInfo == info) is { } total)
                total.count += line.count;
            else
                m_total.rewardItems.Add(new RecoveryRewardItem(line.rewardType, line.itemInfo, line.count));
        }
    }

    /// <summary>Splits the totals into stacks. Stacks that find no slot are not shown.</summary>
    private void updateRewardItemSlots()
    {
        var filled = 0;
        foreach (var total in m_total.rewardItems)
        {
            var pile = Math.Max(1, (int)total.itemInfo!.pileCount);
            for (var left = total.count; left > 0 && filled < REWARD_MAX_CNT; left -= pile)
            {
                var slot = m_rewardItemSlots[filled++];
                (slot.rewardType, slot.itemInfo, slot.count) = (total.rewardType, total.itemInfo, Math.Min(pile, left));
            }
        }
        foreach (var slot in m_rewardItemSlots.AsSpan(filled))
            slot.resetData();
    }
}
