using System.Numerics;
using brav.vrk.mokuai;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.tutorial;
using static game.ui.uidata.mokuai.MokuaiUIData.MKU_DetailType;
using static ProtoC.TUTORIAL_FLAG;

namespace game.ui.uidata.mokuai;

// Five lessons: the first draw, unlocking three cells, placing the block, upgrading the extractor, and the bottle.
public sealed partial class MokuaiUIData
{
    /// <summary>The block that the tutorial's draw gives. It fits the three tutorial cells.</summary>
    [RowOf<MokuaiInfo>] public const uint FIRST_MOKUAI_ID = 43;

    private const float DRAG_ICON_SCALE = 1.4f;

    private static readonly MopanPos s_tutorialCorner = new(5, 5);
    private static readonly MopanPos[] s_tutorialUnlockCells = [new(4, 5), s_tutorialCorner, new(5, 4)];

    private LessonPlan m_lessons;

    /// <summary>Blocks input until the flags that the player has earned already have arrived.</summary>
    private Node m_tutorialCollider;

    protected override void InitTutorial()
    {
        m_tutorialCollider = Node.Need("Collider/Tutorial");
        m_lessons = new LessonPlan(
            (buildMokuaiExtractorExchange(), static () => extractorIsUpgraded() || exchanged()),
            (buildMopanCellUnlock(), static () => extractorIsUpgraded() || allUnlocked() || errorUnlocked()),
            (buildMopanEquipMokuai(), static () => extractorIsUpgraded() || mopanEquiped() || errorUnlocked()),
            (buildMokuaiExtractorLevelup(), extractorIsUpgraded),
            (buildMoping(), hasMoping))
        {
            getCurrentType = () => (byte)m_currDetailType,
            onProgress = () => m_tutorialCollider.Active = false,
        };
    }

    private static void finishLesson(TUTORIAL_FLAG flag)
    {
        if (!LocalPlayer.hasFlag(flag))
            TutorialControl.finishTutorialCommand((byte)flag);
    }

    private static bool extractorIsUpgraded() =>
        LocalPlayer.character?.extractorControl is { } extractor && (extractor.isUpgrading() || extractor.getCurrentLevel() > 1);

    private static bool exchanged()
    {
        var spare = LocalPlayer.character?.mokuaiControl.getMokuaiCountByID(FIRST_MOKUAI_ID);
        var placed = getMopanControl()?.getMokuaiCountByID(FIRST_MOKUAI_ID);
        return spare + placed > 0;
    }

    /// <summary>The account may have drawn it for another character.</summary>
    private static bool hasSpareFirstBlock() => LocalPlayer.character?.mokuaiControl.getMokuaiCountByID(FIRST_MOKUAI_ID) > 0;

    private static int? countLockedTutorialCells() =>
        LocalPlayer.character?.mokuaiControl is { } store ? s_tutorialUnlockCells.Count(store.isMopanCellLocked) : null;

    private static bool allUnlocked() => countLockedTutorialCells() == 0;

    /// <summary>Whether too few unlocks are left to open the tutorial cells.</summary>
    private static bool errorUnlocked() => LocalPlayer.character?.mokuaiControl.getUnLockTimes() < countLockedTutorialCells();

    private static bool mopanEquiped() => getMopanControl()?.getCells().Count > 0;

    private static bool hasMoping() => MokuaiUIUtils.magicBottle != null;

    private static bool hasMopingOrRoom() => hasMoping() || LocalPlayer.hero?.asHero().bag.isFull(1) == false;

    /// <summary>Lists a spare first block before all others, where the placing lesson expects it.</summary>
    private static int tutorialCompare(MokuaiItemData a, MokuaiItemData b)
    {
        return rank(a) == rank(b) ? MokuaiItemData.compare(a, b) : rank(a).CompareTo(rank(b));

        static (bool, bool) rank(MokuaiItemData data) =>
            data.mokuai.id == FIRST_MOKUAI_ID ? (false, data.equiped) : (true, false);
    }

    private void startCheckTutorial()
    {
        m_tutorialCollider.Active = true;
        m_lessons.start(this);
    }

    private Node getTile(MopanPos pos) => Node.Need($"MoPan_Area/Mopan/Grid/tile ({pos.index})");

    private TutorialInfo createLesson(MKU_DetailType tab, TUTORIAL_FLAG flag, params ReadOnlySpan<string> clicks)
    {
        var lesson = new TutorialInfo((byte)tab, flag);
        lesson.addBeginningClick(m_tabButtons[(int)tab].Node);
        foreach (string path in clicks)
            lesson.addClick(checkFlagFinished: false, Node.Need(path));
        return lesson;
    }

    private TutorialInfo buildMokuaiExtractorExchange()
    {
        Widget claim = Node.Need<Widget>("Extractor/MoreRewards/NormalRewards/Buttons/Claim");
        TutorialInfo lesson = createLesson(Extractor, TF_MOKUAI_EXTRACTOR_EXCHANGE, "Extractor/Info/OnceButton");
        lesson.addClick(checkFlagFinished: false, claim.Node, () => BagUIUtils.checkWidget(claim));
        return lesson;
    }

    private TutorialInfo buildMopanCellUnlock()
    {
        TutorialInfo lesson = createLesson(MoPan, TF_MOKUAI_MOPAN_UNLOCK);
        lesson.addClickEach(checkFlagFinished: true, s_tutorialUnlockCells.Select(pos => getTile(pos).Need("unlockBtn")));
        return lesson;
    }

    private TutorialInfo buildMopanEquipMokuai()
    {
        Sprite icon = Node.Need<Sprite>("Mopan_Bag/List/Grid/Item (0)/Icon");
        TutorialInfo lesson = createLesson(MoPan, TF_MOKUAI_MOPAN_EQUIP);
        lesson.addDrag(
            checkFlagFinished: true, icon.Node, icon, new Vector3(DRAG_ICON_SCALE),
            getTile(s_tutorialCorner).Need<Widget>(), dropIcon: null, hasSpareFirstBlock);
        return lesson;
    }

    private TutorialInfo buildMokuaiExtractorLevelup() =>
        createLesson(Jianshe, TF_MOKUAI_EXTRACTORLEVELUP, "Jianshe_Area/Info/Castbg/LevelupButton", "Jianshe_Area/TutorialGuide");

    /// <summary>With a full bag the server refuses the bottle, so the lesson waits for room.</summary>
    private TutorialInfo buildMoping()
    {
        TutorialInfo lesson = createLesson(
            MopingLevelUp, TF_MOKUAI_MOPING, "MopingLevelUp/Take/Button", "MopingLevelUp/TutorialGuide", "Close_Button");
        lesson.setCondition(hasMopingOrRoom);
        return lesson;
    }
}
