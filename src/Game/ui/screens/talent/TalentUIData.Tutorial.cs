using System.Numerics;
using brav.vrk.battle.logic.player.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.tutorial;

namespace game.ui.uidata.talent;

// Three lessons: opening the first tree, praying for a point, and spending it.
public sealed partial class TalentUIData
{
    private const int GUIDE_TALENT_TREE_ID = 1;

    /// <summary>How long the effect on a new tree is bright.</summary>
    private const double UNLOCK_SECONDS = 0.9;

    private LessonPlan m_lessons;

    /// <summary>Blocks input until the flags that the player has earned already have arrived.</summary>
    private Node m_tutorialCollider;

    protected override void InitTutorial()
    {
        m_tutorialCollider = Node.Need("Collider/Tutorial");
        m_lessons = new LessonPlan(
            (createUnlockLesson(), finishUnlock),
            (createPrayLesson(), static () => LocalPlayer.character!.prayControl.getTotalCommonPoint() > 0),
            (createAddPointLesson(), static () => LocalPlayer.character!.talentControl.hasSpentCommonPoint()))
        {
            onProgress = onTutorialProgress,
        };
        m_leftGroup.Finished += _ => startCheckTutorial();
        m_treeScale.Finished += _ => onViewScaleFinish();
    }

    private static Func<bool> isVisible(Node node)
    {
        Widget widget = node.Need<Widget>();
        return () => BagUIUtils.checkWidget(widget);
    }

    private bool finishUnlock() =>
        LocalPlayer.account is { } account
        && m_data.ElementAtOrDefault(GUIDE_TALENT_TREE_ID - 1)?.isAvailable(account.handbookControl) == true;

    private TutorialInfo createUnlockLesson()
    {
        var lesson = new TutorialInfo(0, TUTORIAL_FLAG.TF_TALENT_UNLOCK);
        lesson.addClick(checkFlagFinished: true, m_tabs.firstTab, isVisible(m_tabs.firstTab));
        return lesson;
    }

    private TutorialInfo createPrayLesson()
    {
        Node prayButton = m_commonCount.Node.Need("commonAdd");
        Sprite offering = Node.Need<Sprite>("Pray/bg2/DetailItembg/grid/Reward_item (0)/icon");
        Sprite dropIcon = Node.Need<Sprite>("Pray/bg1/PraySlot/icon");
        Widget dropWidget = Node.Need<Widget>("Pray/bg1/PraySlot/bg");
        Func<bool> isSlotFilled = isVisible(dropIcon.Node);
        Func<bool> hasOffering = isVisible(offering.Node);

        var lesson = new TutorialInfo(0, TUTORIAL_FLAG.TF_TALENT_PRAY);
        lesson.addClick(checkFlagFinished: false, prayButton, isVisible(prayButton));
        lesson.addDrag(checkFlagFinished: false, offering.Node, offering, Vector3.One, dropWidget, dropIcon,
            () => BagUIUtils.checkWidget(dropWidget) && !isSlotFilled() && hasOffering());
        lesson.addClick(checkFlagFinished: false, Node.Need("Pray/bg1/PrayButton"), isSlotFilled);
        lesson.addClick(checkFlagFinished: true, m_tabs.firstTab, () => !isSlotFilled());
        return lesson;
    }

    private TutorialInfo createAddPointLesson()
    {
        Node talent = m_treeScale.Node.Need("red/Talent (0)");
        var lesson = new TutorialInfo(0, TUTORIAL_FLAG.TF_TALENT_ADD_POINT);
        lesson.addClick(checkFlagFinished: false, m_tabs.firstTab, withPoint(isVisible(m_tabs.firstTab)));
        lesson.addClick(checkFlagFinished: false, talent, withPoint(isVisible(talent)));
        return lesson;

        // The server may have refused the prayer for it.
        static Func<bool> withPoint(Func<bool> isShown) =>
            () => isShown() && LocalPlayer.character?.talentControl.getLeftCommonPoint() > 0;
    }

    private void startCheckTutorial()
    {
        m_tutorialCollider.Active = true;
        m_lessons.start(this);
    }

    /// <summary>
    /// A lesson that leads into a new tree has to ask for the second tap. Its shade would hide the effect of the first.
    /// </summary>
    private IEnumerator<Wait> continueLesson()
    {
        yield return Wait.Seconds(UNLOCK_SECONDS);
        if (!m_isTalentView)
            m_lessons.setTutorialDirty();
    }

    private bool onTutorialChange(TutorialChangeEvent e)
    {
        if (e.flag == TUTORIAL_FLAG.TF_TALENT_PRAY && LocalPlayer.isHero(e.ownerHandle))
            m_pray.endTutorial();
        return m_lessons.onTutorialChangeEvent(e);
    }

    private void onTutorialProgress()
    {
        m_tutorialCollider.Active = false;
        m_tabs.setScrollable(LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_TALENT_ADD_POINT));
    }

    private void onViewScaleFinish()
    {
        if (m_isTalentView && !LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_TALENT_ADD_POINT))
            m_lessons.setTutorialDirty();
    }
}
