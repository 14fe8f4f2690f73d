using brav.audio;
using brav.vrk.battle.logic.warehouse;
using static ProtoC.BagControl;
using static ProtoC.EquipControl;

namespace game.ui.uidata.bag;

// Explains error codes to the player. Codes without a text show nothing.
public static partial class BagUIUtils
{
    public static void toast(WareHouseErrorCode code) => Toast.middle(getErrorText(code));

    public static void toast(BagErrorCode code) => Toast.low(getErrorText(code));

    public static void toast(WearErrorCode code)
    {
        if (getErrorText(code) is not { } text)
            return;
        UISfxModule.getInstance().playByName("denyEquip");
        Toast.low(text);
    }

    public static void toastUseItemErrorInfo(UseItemErrorCode code, Item? item) => Toast.low(getErrorText(code, item));

    private static LangText? getErrorText(WareHouseErrorCode code) => code switch
    {
        WareHouseErrorCode.ErrorCurrentBagFull => CommonStringTable.ErrorCurrentBagFull,
        WareHouseErrorCode.ErrorBagType => CommonStringTable.ErrorBagType,
        WareHouseErrorCode.ErrorEquipWareHouseBag => CommonStringTable.ErrorEquipWareHouseBag,
        WareHouseErrorCode.ErrorWareHouseBagSlotsLocked => CommonStringTable.ErrorWareHouseBagSlotsLocked,
        _ => null,
    };

    private static LangText? getErrorText(BagErrorCode code) => code switch
    {
        BagErrorCode.ErrorFullBag => CommonStringTable.ErrorFullBag,
        BagErrorCode.ErrorInvalidItem => CommonStringTable.ErrorBagType,
        BagErrorCode.ErrorInvalidBagSlot => CommonStringTable.ErrorInvalidBagSlot,
        BagErrorCode.ErrorFullBagSlots => CommonStringTable.ErrorFullBagSlots,
        BagErrorCode.ErrorSpaceNotEnough => CommonStringTable.ErrorSpaceNotEnough,
        BagErrorCode.ErrorOverCarryCount => CommonStringTable.ErrorOverCarryCount,
        BagErrorCode.ErrorCheckNewBag => CommonStringTable.ErrorCheckNewBag,
        BagErrorCode.ErrorUnknown => CommonStringTable.ErrorUnknown,
        _ => null,
    };

    public static LangText? getErrorText(WearErrorCode code) => code switch
    {
        WearErrorCode.ErrorNotEquip => CommonStringTable.ErrorNotEquip,
        WearErrorCode.ErrorSlot => CommonStringTable.ErrorSlot,
        WearErrorCode.ErrorBagFull => CommonStringTable.ErrorFullBag,
        WearErrorCode.ErrorDeleteItem => CommonStringTable.ErrorDeleteItem,
        WearErrorCode.ErrorInToBag => CommonStringTable.ErrorInToBag,
        WearErrorCode.ErrorSkillCoolDown => CommonStringTable.ErrorSkillCoolDown,
        WearErrorCode.ErrorEmptyMainWeapon => CommonStringTable.ErrorEmptyMainWeapon,
        WearErrorCode.ErrorCurse => CommonStringTable.ErrorCurse,
        _ => null,
    };

    private static string? getErrorText(UseItemErrorCode code, Item? item) => code switch
    {
        UseItemErrorCode.ErrorNoBag => CommonStringTable.ErrorNoBag,
        UseItemErrorCode.ErrorNoItem => CommonStringTable.ErrorNoItem,
        UseItemErrorCode.ErrorItemType => CommonStringTable.ErrorItemType,
        UseItemErrorCode.ErrorNoItemInfo => CommonStringTable.ErrorNoItemInfo,
        UseItemErrorCode.ErrorCoolDown => CommonStringTable.ErrorCoolDown,
        UseItemErrorCode.ErrorStatus => CommonStringTable.ErrorStatus,
        UseItemErrorCode.ErrorLobbyOnly => CommonStringTable.ErrorLobbyOnly,
        UseItemErrorCode.ErrorNoEnoughSlots => CommonStringTable.ErrorNoEnoughSlots,
        UseItemErrorCode.ErrorFashionLimit => CommonStringTable.ErrorFashionLimit,
        UseItemErrorCode.ErrorFloor => CommonStringTable.ErrorFloor,
        UseItemErrorCode.ErrorHasFashion => CommonStringTable.ErrorHasFashion,
        UseItemErrorCode.ErrorStartFloorOnly => CommonStringTable.ErrorStartFloorOnly,
        UseItemErrorCode.ErrorTeamTreasure => CommonStringTable.ErrorTeamTreasure,
        UseItemErrorCode.ErrorInLobby => CommonStringTable.ErrorInLobby,
        UseItemErrorCode.ErrorLimitDifficulty => getDifficultyLimitText(item),
        UseItemErrorCode.ErrorPlayModeLimit when item != null => getPlayModeLimitText(item),
        _ => null,
    };

    private static LangText getDifficultyLimitText(Item? item)
    {
        if (item?.isType(ITEM_TYPE.IT_SKILL) != true)
            return item?.isType(ITEM_TYPE.IT_TREASUREMAP) == true
                ? CommonStringTable.ErrorAdvOnly
                : CommonStringTable.ErrorCurrentDifficulty;
        return DifficultLimitErrInfoReader.getInstance().getItem(item.getInfo().body.skill.diffcultyLimitCode)?.text
            ?? CommonStringTable.ErrorCurrentDifficulty;
    }

    private static string? getPlayModeLimitText(Item item) =>
        ItemUsePlayModeLimitInfoReader.getInstance().getItem(item.type) is { } limit
            ? CommonStringTable.ErrorPlayModeLimit.format(getPlayModeName((PlayMode)limit.playMode)?.getText() ?? "")
            : null;

    public static LangText? getPlayModeName(PlayMode mode) => mode switch
    {
        PlayMode.Alone => CommonStringTable.ModeAlone,
        PlayMode.Classical => CommonStringTable.ModeClassical,
        PlayMode.Team => CommonStringTable.ModeTeam,
        _ => null,
    };
}
