using brav.vrk.battle.logic.reward.etc;
using static ProtoC.REWARD_TYPE;

namespace game.ui.uidata.bag;

public static partial class ItemUIUtils
{
    private static readonly EquipRecoverDetail m_recoverDetail = new() { rewardList = [] };

    /// <summary>Returns the item row that stands for a reward, or null for a kind of reward that has none.</summary>
    public static ItemInfo? getItemInfoByReward(RewardBagItem reward) => (REWARD_TYPE)reward.type switch
    {
        RT_ITEM => ItemReader.getInstance().getItem((uint)reward.body.item.itemID),
        RT_EQUIP_CREATE when EquipGeneraterRuleReader.getInstance().getItem((uint)reward.body.equipCreate.equipCreateID) is { } rule =>
            ItemReader.getInstance().getItem(rule.itemID),
        RT_SHOPITEM when reward.body.shopItem is var sold
            && LocalPlayer.account?.shopControl.findCommodityInfo((uint)sold.shopID, (uint)sold.itemID) is { } goods =>
            getItemInfoByReward(getFirstReward(goods.rewardID)),
        RT_MAGICGAS or RT_RCASH or RT_BOPICUNT or RT_MOKUAIEXP => null,
        var type => getRewardType(type) is { } kind ? getCurrencyInfo(kind) : null,
    };

    /// <summary>Returns the rewards for selling one of the item to the recovery shop. The next call overwrites the result.</summary>
    public static EquipRecoverDetail getRecoverDetail(Item? item)
    {
        var row = item switch
        {
            null => null,
            { type: not (byte)ITEM_TYPE.IT_EQUIP } => RecoverShopReader.getInstance().getDetail(item.id, level: 1),
            { body.equip.curseType: (byte)EQUIP_CURSE_TYPE.ECT_PURIFICATION } =>
                RecoverCurseEquipReader.getInstance().getDetail(item.id, item.body.equip.level),
            _ => RecoverShopReader.getInstance().getDetail(item.id, item.body.equip.level),
        };
        m_recoverDetail.rewardList.Clear();
        m_recoverDetail.rewardList.AddRange(row?.rewardList ?? []);
        return m_recoverDetail;
    }

    /// <summary>Returns the first entry of a reward group's first bag.</summary>
    public static RewardBagItem getFirstReward(uint rewardGroupID)
    {
        var bagID = RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewardGroupID).rewards[0].items[0];
        return RewardBagReader.getInstance().getItem(bagID)!.items[0];
    }

    /// <summary>Returns null for a kind of reward that lists don't show.</summary>
    public static UIRewardType? getRewardType(REWARD_TYPE type) => type switch
    {
        RT_ITEM or RT_EQUIP_CREATE => UIRewardType.ITEMINFO,
        RT_MAGICGAS => UIRewardType.MAGEXP,
        RT_MCASH => UIRewardType.MCASH,
        RT_GCASH => UIRewardType.GCASH,
        RT_TOKEN => UIRewardType.TCASH,
        RT_RCASH => UIRewardType.RCASH,
        RT_MOKUAI => UIRewardType.MOKUAI,
        RT_BOPICUNT => UIRewardType.BOPI,
        RT_MOKUAIEXP => UIRewardType.MOKUAIEXP,
        RT_FCASH => UIRewardType.FCASH,
        RT_GUILDGCASH => UIRewardType.GUILDCASH,
        RT_PERSONCONTRIBUTION => UIRewardType.CONTRIBUTION,
        RT_GUILD_RESOURCES => UIRewardType.GUILDCOIN,
        RT_AMULET_EXP => UIRewardType.AMULETEXP,
        RT_AMULET_FRAGMENT => UIRewardType.AMULETFRAGMENT,
        RT_VCASH => UIRewardType.VCASH,
        _ => null,
    };
}
