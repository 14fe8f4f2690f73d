using brav.vrk.amulet;
using Engine;
using Engine.Widgets;
using game.ui.uidata.tutorial;
using static ProtoC.TUTORIAL_FLAG;

namespace game.ui.uidata.bag;

// The amulet and chip lessons. Steps that the account's amulets show to be done already are completed without being shown.
public sealed partial class BagTutorial
{
    private const int TUTORIAL_AMULET_COUNT = 2;
    private const int TUTORIAL_CHIP_COUNT = 6;
    private const string AMULET_TAB = BagUIData.TABS + "Amulet/";
    private const string AMULET_BAG = "AmuletBag/amuletBag/Bag_Bg/";

    private List<TutorialInfo>? m_amuletInfos;

    private static AmuletControl? amulets => LocalPlayer.account?.amuletControl;

    /// <summary>
    /// Completes the lottery lesson for a player who owns amulets already, and the next for one who doesn't have exactly its
    /// amulets to wear: they may have been decomposed.
    /// </summary>
    public static void checkAmuletTutorialFlag(BattleUnit hero)
    {
        if (!hero.hasFlag(TF_SK7) || (!hero.hasFlag(TF_AMULET_LOTTERY) && !hadAmuletLottery(hero)))
            return;
        if (!hero.hasFlag(TF_AMULET_LOTTERY))
            complete(TF_AMULET_LOTTERY);
        if (!hero.hasFlag(TF_EQUIP_AMULET) && (equipedAmulet() || equipedChip()))
            complete(TF_EQUIP_AMULET);
    }

    public static void complete(TUTORIAL_FLAG flag) => TutorialControl.finishTutorialCommand((byte)flag);

    private static bool trySetAmuletTutorial(BattleUnit hero) =>
        hero.isInLobby() && hero.hasFlag(TF_SK7) && !hero.hasFlag(TF_FINISH_AMULET)
        && hero.getBattle().frame.getFrameMode()
            is not (FrameSynchr.FRAME_MODE.FM_REPLAY or FrameSynchr.FRAME_MODE.FM_VALIDATE or FrameSynchr.FRAME_MODE.FM_BUILD);

    private List<TutorialInfo> initAmuletTutorial(BattleUnit hero)
    {
        var firstItem = need(AMULET_BAG + "Item_Grid/Item (0)");
        var firstIcon = firstItem.Need<Sprite>("icon");
        Func<bool> hasItem = () => BagUIUtils.checkWidget(firstIcon);
        var equipAmulets = new TutorialInfo(0, TF_EQUIP_AMULET);
        addDrag(equipAmulets, firstItem, need(AMULET_TAB + "bg/amulet/amuletSlot1/slot"), hasItem);
        addDrag(equipAmulets, firstItem, need(AMULET_TAB + "bg/amulet/amuletSlot2/slot"), hasItem, waitsForFlag: true);

        // The attributes' hints come first if the player hasn't seen them: both at once would keep each other from being tapped.
        var openAmulets = new TutorialInfo(0, TF_OPEN_AMULET);
        openAmulets.addClick(checkFlagFinished: false, window.getTabButton(BagUIData.Tab.Amulet), isHintClosed);

        List<TutorialInfo> chipInfos =
            [.. Enumerable.Range(0, TUTORIAL_CHIP_COUNT).Select(slot => buildEquipChip(firstItem, slot, hasItem))];
        checkChipTutorialFlag(hero, chipInfos);
        var showChips = tap(TF_EQUIP_CHIP, need(AMULET_BAG + "bagBtns/chipBtn"), waitsForFlag: false);
        showChips.setCondition(static () => amulets is { } owned && countChips(owned) > 0);
        return
        [
            openAmulets,
            tap(TF_AMULET_LOTTERY, need(AMULET_TAB + "buttonGrid/lottery"), waitsForFlag: true),
            equipAmulets,
            showChips,
            .. chipInfos,
            tap(TF_FINISH_AMULET, need(AMULET_TAB + "TutorialGuide"), waitsForFlag: true),
        ];
    }

    private TutorialInfo buildEquipChip(Node source, int slot, Func<bool> hasItem)
    {
        var sequence = new TutorialInfo(0, TF_EQUIP_CHIP);
        var wasEmpty = amulets?.getChipByChipIndex(slot) == null;
        var target = need($"{AMULET_TAB}bg/ability/chips/crystal1 ({slot})/slot");
        addDrag(sequence, source, target, () => wasEmpty && hasItem(), waitsForFlag: slot == TUTORIAL_CHIP_COUNT - 1);
        return sequence;
    }

    private static TutorialInfo tap(TUTORIAL_FLAG flag, Node target, bool waitsForFlag)
    {
        var sequence = new TutorialInfo(0, flag);
        sequence.addClick(waitsForFlag, target);
        return sequence;
    }

    private static void checkChipTutorialFlag(BattleUnit hero, List<TutorialInfo> chipInfos)
    {
        if (hero.hasFlag(TF_EQUIP_CHIP))
            return;
        var filled = 0;
        while (filled < chipInfos.Count && amulets?.getChipByChipIndex(filled) != null)
            chipInfos[filled++].isFinish = true;
        if (filled == chipInfos.Count || equipedChip())
            complete(TF_EQUIP_CHIP);
    }

    private static bool hadAmuletLottery(BattleUnit hero) => amulets is { } owned && (
        countAmulets(owned) > 0 || countChips(owned) > 0 || owned.getLotteryCount() > 0 || owned.getAmuletLotteryTutorialState(hero));

    /// <summary>True unless the player has exactly the chips of the lesson, or none yet.</summary>
    private static bool equipedChip() => amulets is not { } owned || countChips(owned) is not (0 or TUTORIAL_CHIP_COUNT);

    /// <summary>True unless the player has exactly the amulets of the lesson and has yet to wear them.</summary>
    private static bool equipedAmulet() =>
        amulets is not { } owned
        || countAmulets(owned) != TUTORIAL_AMULET_COUNT
        || owned.getAmuletSlotItemCount() == TUTORIAL_AMULET_COUNT
        || owned.getChipSlotItemCount() > 0;

    private static int countAmulets(AmuletControl owned) => owned.getAmuletSlotItemCount() + owned.getAmuletCount();

    private static int countChips(AmuletControl owned) => owned.getChipSlotItemCount() + owned.getChipBagSumCount();
}
