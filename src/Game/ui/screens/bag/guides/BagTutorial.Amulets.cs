using brav.vrk.amulet;
using Engine;
using game.ui.uidata.tutorial;
using static ProtoC.TUTORIAL_FLAG;

namespace game.ui.uidata.bag;

// The amulet and chip lessons. They follow what the account wears, so that it doesn't matter how the player did a step.
public sealed partial class BagTutorial
{
    private const int TUTORIAL_AMULET_COUNT = 2;
    private const int TUTORIAL_CHIP_COUNT = 6;
    private const string AMULET_TAB = BagUIData.TABS + "Amulet/";
    private const string AMULET_BAG = "AmuletBag/amuletBag/Bag_Bg/";

    /// <summary>The steps that were shown since the screen opened, by what they point at.</summary>
    private readonly Dictionary<Node, List<TutorialInfo>> m_amuletInfos = [];

    private static AmuletControl? amulets => LocalPlayer.account?.amuletControl;

    /// <summary>
    /// Completes the lottery lesson for a player who owns amulets already, and what <see cref="checkWornAmulets"/> finds done.
    /// </summary>
    public static void checkAmuletTutorialFlag(BattleUnit hero)
    {
        if (!hero.hasFlag(TF_SK7) || (!hero.hasFlag(TF_AMULET_LOTTERY) && !hadAmuletLottery(hero)))
            return;
        if (!hero.hasFlag(TF_AMULET_LOTTERY))
            complete(TF_AMULET_LOTTERY);
        checkWornAmulets(hero);
    }

    /// <summary>
    /// Completes the lessons about wearing for a player who has done them, or who doesn't have exactly their amulets and chips: they
    /// may have been decomposed.
    /// </summary>
    public static void checkWornAmulets(BattleUnit hero)
    {
        if (!hero.hasFlag(TF_EQUIP_AMULET) && (equipedAmulet() || equipedChip()))
            complete(TF_EQUIP_AMULET);
        if (!hero.hasFlag(TF_EQUIP_CHIP) && equipedChip())
            complete(TF_EQUIP_CHIP);
    }

    public static void complete(TUTORIAL_FLAG flag) => TutorialControl.finishTutorialCommand((byte)flag);

    private static bool trySetAmuletTutorial(BattleUnit hero) =>
        hero.isInLobby() && hero.hasFlag(TF_SK7) && !hero.hasFlag(TF_FINISH_AMULET)
        && hero.getBattle().frame.getFrameMode()
            is not (FrameSynchr.FRAME_MODE.FM_REPLAY or FrameSynchr.FRAME_MODE.FM_VALIDATE or FrameSynchr.FRAME_MODE.FM_BUILD);

    /// <summary>Returns an empty list if there is nothing to do for now.</summary>
    private List<TutorialInfo> chooseAmuletStep(BattleUnit hero)
    {
        if (window.m_currTab != BagUIData.Tab.Amulet)
            return pointAt(window.getTabButton(BagUIData.Tab.Amulet), TF_OPEN_AMULET);
        if (!hero.hasFlag(TF_AMULET_LOTTERY))
            return pointAt(need(AMULET_TAB + "buttonGrid/lottery"), TF_AMULET_LOTTERY);
        // Until the server has answered, it isn't known what is worn.
        if (amulets is not { } owned || AssetsCommandModule.getInstance().hasCommand())
            return m_defaultInfo;

        var first = window.getDetail<BagUIData.AmuletBagUIDetail>().firstItem;
        if (!hero.hasFlag(TF_EQUIP_AMULET))
            return first?.isType(ITEM_TYPE.IT_AMULET) == true
                ? dragFirstTo($"bg/amulet/amuletSlot{owned.getAmuletSlotIndex() + 1}/slot", TF_EQUIP_AMULET)
                : m_defaultInfo;
        if (hero.hasFlag(TF_EQUIP_CHIP))
            return pointAt(need(AMULET_TAB + "TutorialGuide"), TF_FINISH_AMULET);
        if (owned.getChipCount() > 0 && first?.isType(ITEM_TYPE.IT_CHIP) != true)
            return pointAt(need(AMULET_BAG + "bagBtns/chipBtn"), TF_EQUIP_CHIP);
        return first != null && owned.getChipSlotIndex(AmuletControl.getChipColor(first)) is >= 0 and var slot
            ? dragFirstTo($"bg/ability/chips/crystal1 ({slot})/slot", TF_EQUIP_CHIP)
            : m_defaultInfo;
    }

    private List<TutorialInfo> dragFirstTo(string slot, TUTORIAL_FLAG flag) =>
        pointAt(need(AMULET_TAB + slot), flag, need(AMULET_BAG + "Item_Grid/Item (0)"));

    /// <param name="dragged">What to drag onto the target; null for a tap on it.</param>
    private List<TutorialInfo> pointAt(Node target, TUTORIAL_FLAG flag, Node? dragged = null)
    {
        if (m_amuletInfos.TryGetValue(target, out var step))
            return step;
        var sequence = new TutorialInfo(0, flag);
        if (dragged != null)
            addDrag(sequence, dragged, target, isReady: null, waitsForFlag: true);
        else
            // The tab's flag is never set. The attributes' hints come first: both at once would keep each other from being tapped.
            sequence.addClick(checkFlagFinished: flag != TF_OPEN_AMULET, target, isHintClosed);
        return m_amuletInfos[target] = [sequence];
    }

    private static bool hadAmuletLottery(BattleUnit hero) => amulets is { } owned && (
        countAmulets(owned) > 0 || countChips(owned) > 0 || owned.getLotteryCount() > 0 || owned.getAmuletLotteryTutorialState(hero));

    /// <summary>True unless the player has exactly the chips of the lesson and has yet to wear them all, or none yet.</summary>
    private static bool equipedChip() =>
        amulets is not { } owned
        || countChips(owned) is not (0 or TUTORIAL_CHIP_COUNT)
        || owned.getChipSlotItemCount() == TUTORIAL_CHIP_COUNT;

    /// <summary>True unless the player has exactly the amulets of the lesson and has yet to wear them.</summary>
    private static bool equipedAmulet() =>
        amulets is not { } owned
        || countAmulets(owned) != TUTORIAL_AMULET_COUNT
        || owned.getAmuletSlotItemCount() == TUTORIAL_AMULET_COUNT
        || owned.getChipSlotItemCount() > 0;

    private static int countAmulets(AmuletControl owned) => owned.getAmuletSlotItemCount() + owned.getAmuletCount();

    private static int countChips(AmuletControl owned) => owned.getChipSlotItemCount() + owned.getChipBagSumCount();
}
