using System.Diagnostics.CodeAnalysis;
using brav.setting;
using brav.vrk.battle.logic.reward.etc;
using Engine;

namespace game.ui.uidata.bag;

// Permission checks. A check that fails shows the reason in a toast.
public static partial class BagUIUtils
{
    public static bool checkItemAbandon([NotNullWhen(true)] Item? item, ItemAbandonType type)
    {
        if (item == null)
            return false;
        if (!item.isKnown())
            return Toast.refuse(CommonStringTable.ErrorNoItemInfo, ToastLocation.Low);
        if (item.isLock && type != ItemAbandonType.Intensify)
            return Toast.refuse(BagStringTable.BagUIData_EquipLocked, ToastLocation.Low);
        return type switch
        {
            ItemAbandonType.Drop => checkDropValid(item),
            ItemAbandonType.Sale => checkSellable(item),
            <= ItemAbandonType.Curse => checkEquipValid(item),
            _ => true,
        };
    }

    /// <summary>Whether the item is bound equipment without an active curse.</summary>
    public static bool checkEquipValid([NotNullWhen(true)] Item? item) => item switch
    {
        null => false,
        { type: not (byte)ITEM_TYPE.IT_EQUIP } => Toast.refuse(BagStringTable.BagUIData_NotEquip, ToastLocation.Mid),
        { isBind: false } => Toast.refuse(BagStringTable.BagUIData_NoBind, ToastLocation.Mid),
        { body.equip.curseType: (byte)EQUIP_CURSE_TYPE.ECT_CURSE } =>
            Toast.refuse(BagStringTable.BagUIData_Curse, ToastLocation.Mid),
        _ => true,
    };

    /// <summary>Whether the item is bound and not locked.</summary>
    public static bool checkSaleValid([NotNullWhen(true)] Item? item) => item switch
    {
        null => false,
        { isBind: false } => Toast.refuse(BagStringTable.BagUIData_NoBind, ToastLocation.Mid),
        { isLock: true } => Toast.refuse(BagStringTable.BagUIData_EquipLocked, ToastLocation.Low),
        _ => true,
    };

    /// <summary>
    /// Refuses a reward that is only hunter knives when the hero can't carry any more of them, or only a fashion that the player
    /// owns already.
    /// </summary>
    public static bool checkDoReward(BattleUnit? hero, uint rewardID, bool showToast)
    {
        if (hero == null)
            return false;
        if (RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewardID).rewards is not [{ items: [var bagID] }])
            return true;
        if (RewardBagReader.getInstance().getItem(bagID) is not { } bag)
            return false;
        var reason = bag.items switch
        {
            [{ type: (int)REWARD_TYPE.RT_BOPICUNT }] when hero.asHero().bopi.times >= GlobalConfigReader.getInstance().bopi_max_count =>
                BagStringTable.BagUIUtils_HuntKnifeMax,
            [{ type: (int)REWARD_TYPE.RT_ITEM } reward]
                when ItemReader.getInstance().getItem((uint)reward.body.item.itemID) is { } item && hero.fashionControl.isRepeated(item) =>
                BagStringTable.BagUIUtils_FashionOwned,
            _ => null,
        };
        if (reason != null && showToast)
            Toast.low(reason);
        return reason == null;
    }

    /// <summary>Counts one search against the daily limit of a preference key; returns false when none is left.</summary>
    public static bool checkSerachCount(string key)
    {
        if (getSerachCount(key) >= GlobalConfigReader.getInstance().serach_count_limit)
        {
            var wasReset = checkSerachBeginDayTime();
            if (!wasReset)
                return false;
        }
        setSerachCount(key, getSerachCount(key) + 1);
        return true;
    }

    public static int getSerachCount(string key) => Preferences.GetInt(key);

    public static void setSerachCount(string key, int count) => Preferences.Set(key, count);

    /// <summary>Resets the search counters and returns true if a new day has begun since their last reset.</summary>
    public static bool checkSerachBeginDayTime()
    {
        var today = time.beginOfDay(time.now());
        if (Preferences.GetInt(GameSetting.CharacterPref.SERACH_BEGIN_DAY_TIME) == today)
            return false;
        Preferences.Set(GameSetting.CharacterPref.SERACH_BEGIN_DAY_TIME, today);
        setSerachCount(GameSetting.CharacterPref.GUILD_SERACH_COUNT, 0);
        setSerachCount(GameSetting.CharacterPref.FRIEND_SERACH_COUNT, 0);
        return true;
    }

    private static bool checkDropValid(Item item) => (ITEM_TYPE)item.type switch
    {
        ITEM_TYPE.IT_EQUIP when item.isBind => checkBoundEquipDropValid(item),
        ITEM_TYPE.IT_FASHION => Toast.refuse(BagStringTable.BagUIData_CanNotDiscardFashionItem, ToastLocation.Low),
        ITEM_TYPE.IT_CURSEBOTTLE => Toast.refuse(BagStringTable.BagUIData_CanNotDiscardItem, ToastLocation.Low),
        ITEM_TYPE.IT_MAGICBOTTLE => Toast.refuse(BagStringTable.BagUIData_CanNotDiscardMagicBottle, ToastLocation.Low),
        _ => true,
    };

    private static bool checkBoundEquipDropValid(Item item)
    {
        if (!checkEquipValid(item))
            return false;
        if (item.getQuality() >= (byte)ITEM_QUALITY_TYPE.SUIT)
            return Toast.refuse(BagStringTable.BagUIData_CanNotDiscardHighQuality, ToastLocation.Low);
        return true;
    }

    private static bool checkSellable(Item item) => (ITEM_TYPE)item.type switch
    {
        ITEM_TYPE.IT_GIFT => Toast.refuse(BagStringTable.BagUIData_CanNotSellGift, ToastLocation.Low),
        ITEM_TYPE.IT_CURSEBOTTLE => Toast.refuse(BagStringTable.BagUIData_CanNotSellItem, ToastLocation.Low),
        ITEM_TYPE.IT_MAGICBOTTLE => Toast.refuse(BagStringTable.BagUIData_CanNotSellMagicBottle, ToastLocation.Low),
        _ => checkSaleValid(item),
    };
}
