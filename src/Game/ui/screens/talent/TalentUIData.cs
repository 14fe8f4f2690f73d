/*
 * Runs the talent screen, which has a tree view and a model view of the hero's talents. Initialize
 * fills m_data once and binds widgets, buttons and events; each ShowImp then starts afresh from
 * the equipped tree. A tap on a tab leads to a tip, an unlock or view, according to the tree's
 * state. Changes of the viewed tree go through m_viewed and end in refresh, which updates the tab
 * data first and then redraws the parts from it. m_lock makes most buttons and the tabs ignore
 * taps while a request is under way.
 */
using brav.vrk.battle.logic.player.e;
using brav.vrk.talent;
using brav.vrk.talent.e;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.talent;

/// <summary>The talent trees: the player views and equips a tree, raises its talents, and prays for points.</summary>
public sealed partial class TalentUIData : UIBaseData
{
    private readonly List<TalentTabData> m_data = [];

    /// <summary>Held while a level-up or a reset is under way.</summary>
    private readonly RequestLock m_lock = new();

    private TalentTabs m_tabs;
    private TalentTreeView m_treeView;
    private TalentModelView m_modelView;
    private TalentAttributeGroup m_attrGroup;
    private VrkHelpBox m_helpbox;
    private TweenPosition m_leftGroup;
    private TweenPosition m_rightGroup;
    private TweenScale m_treeScale;
    private TweenScale m_modelScale;
    private FUITexture m_bg;
    private string m_srcBgPath;
    private Node m_select;
    private Node m_reset;
    private Node m_modelButton;
    private Node m_viewButton;
    private Label m_selectLabel;
    private Label m_commonCount;
    private Label m_specialCount;

    /// <summary>
    /// Null until a tree is opened. While it is null, refresh hides the count of special points.
    /// </summary>
    private TalentTabData? m_viewed;
    private bool m_isTalentView;

    /// <summary>
    /// Without a character this is NO_TREE, so callers need no null check of their own.
    /// </summary>
    private static int selectIndex => LocalPlayer.character?.talentControl.selectedTreeIndex ?? TalentControl.NO_TREE;

    /// <summary>
    /// The index is a position in m_data, so the list has to keep the order that selectedTreeIndex
    /// counts in. An index outside the list gives null instead of an exception.
    /// </summary>
    private TalentTabData? equipped => m_data.ElementAtOrDefault(selectIndex);

    protected override void Initialize()
    {
        // Must come before TalentTabs is built, which gets this same list.
        m_data.AddRange(TalentTreeInfoReader.getInstance().getAllTrees().Select(TalentTabData.create));
        m_leftGroup = Node.Need<TweenPosition>("LeftUIGroup");
        m_rightGroup = Node.Need<TweenPosition>("RightUIGroup");
        m_treeScale = Node.Need<TweenScale>("bg/DetailItembg/view");
        m_modelScale = Node.Need<TweenScale>("bg/DetailItembg/3dView");
        m_bg = Node.Need<FUITexture>("bg/TalentBg");
        // Remembered before view can put a tree's picture in its place, so that ShowImp can bring
        // it back.
        m_srcBgPath = m_bg.assetPath;
        m_commonCount = Node.Need<Label>("LeftUIGroup/TalentCount/TongyongCount");
        m_specialCount = Node.Need<Label>("LeftUIGroup/TalentCount/DuiyingCount");
        m_selectLabel = Node.Need<Label>("Select/Label");
        m_tabs = new TalentTabs(m_leftGroup.Node, Node.Need<ColorsComponent>(), m_data, onClickTab, showLimitTips);
        m_treeView = new TalentTreeView(m_treeScale.Node, Node.Need("bg/DetailItembg/EffectGroup/TalentEffect"));
        m_modelView = new TalentModelView(m_modelScale.Node);
        m_attrGroup = new TalentAttributeGroup(Node.Need("RightUIGroup/AttributeGroup"));
        m_helpbox = new VrkHelpBox(Node.Need("bg/Guide"));
        initPray();
        bindButtons();
        takeEvent<FinishSelectTreeEvent>(onFinishSelectTree);
        takeEvent<FinishLvUpTalentEvent>(onFinishLvUpTalent);
        takeEvent<FinishResetTalentEvent>(onFinishResetTalent);
        takeEvent<OnClickLevelUpEvent>(onClickLevelUp);
        registerEvent<TutorialChangeEvent>(onTutorialChange);
    }

    /// <summary>Starts in the model view, with the equipped tree as the viewed one.</summary>
    protected override void ShowImp()
    {
        LocalPlayer.character?.talentControl.caculateCount();
        // The order matters: close refuses while a prayer is locked, and reset is what lifts that
        // lock.
        m_pray.reset();
        m_pray.close();
        m_tabs.resetSize(m_data.Count);
        m_viewed = null;
        // Updates the tabs from the character before the next step reads the equipped tree's
        // state.
        refresh();
        if (equipped is { state: not TabState.LIMIT } tree)
            view(tree);
        showMode(isTalentView: false);
        // Has to follow view and showMode, since refresh turns the special count on for a viewed
        // tree and showMode(false) turns the view button on. Both stay hidden until a later
        // refresh or showMode shows them.
        m_viewButton.Active = m_specialCount.Node.Active = false;
        // Undoes the picture that view may just have set, so the screen opens on its own
        // background even with a tree equipped.
        m_bg.assetPath = m_srcBgPath;
        m_lessons.setTutorialDirty();
        m_leftGroup.replay();
        m_rightGroup.replay();
    }

    protected override void HideImp()
    {
        // Without this, a request still unanswered when the screen closes would leave the buttons
        // dead at the next opening.
        m_lock.release();
        m_lessons.stop();
        m_moveEffect.Node.Active = false;
        hideHelpBoxes();
    }

    /// <summary>
    /// One tween serves both directions, so the two views can swap by playing theirs in opposite
    /// ways.
    /// </summary>
    private static void play(Tween tween, bool isForward)
    {
        if (isForward)
            tween.PlayForward();
        else
            tween.PlayBackward();
    }

    private void bindButtons()
    {
        m_select = Node.OnClick("Select", unlessLocked(onSelectTab));
        m_reset = Node.OnClick("Reset", unlessLocked(onReset));
        m_modelButton = Node.OnClick("RightUIGroup/3dButton", unlessLocked(() => showMode(isTalentView: false)));
        m_viewButton = Node.OnClick("RightUIGroup/ViewButton", unlessLocked(() => showMode(isTalentView: true)));
        m_commonCount.Node.OnClick("commonAdd", unlessLocked(() => openPray(PrayType.Common)));
        m_specialCount.Node.OnClick("specialAdd", unlessLocked(() => openPray(PrayType.Special)));
        Node.OnClick("RightUIGroup/Close_Button", closeSelf);
        Node.OnClick("bg/Help", m_helpbox.toggle);
    }

    /// <summary>
    /// The lock is read at each tap, not when the button is bound.
    /// </summary>
    private Action unlessLocked(Action handler) => () =>
    {
        if (!m_lock.isHeld)
            handler();
    };

    /// <summary>Redraws everything that depends on the character's talents and points.</summary>
    private void refresh()
    {
        // Without a character or an account, the screen keeps what it last showed.
        if (LocalPlayer.character is not { talentControl: var talents } character || LocalPlayer.account is not { } account)
            return;
        m_data.ForEach(tree => tree.update(talents, account.handbookControl));
        m_tabs.updateTabEffect(m_viewed, selectIndex);
        m_treeView.showTalentTree(m_viewed, character);
        m_attrGroup.updateUI(m_data, m_viewed, isUsed: m_viewed == equipped);
        // Two nulls also compare as equal, so with neither a viewed nor an equipped tree the label
        // reads as equipped.
        m_selectLabel.Text = m_viewed == equipped ? TalentStringTable.Equiped : TalentStringTable.ToSelect;
        m_commonCount.Text = $"{TalentStringTable.GeneralPoint}{talents.getLeftCommonPoint()}";
        m_specialCount.Node.Active = m_viewed != null;
        if (m_viewed != null)
            m_specialCount.Text = $"{TalentStringTable.SpecialtyPoint}{talents.getLeftPointByTreeID((int)m_viewed.treeID)}";
    }

    private void onClickTab(TalentTabData tree)
    {
        if (m_lock.isHeld || LocalPlayer.character is not { } character || LocalPlayer.hero == null)
            return;
        if (tree.state == TabState.LIMIT)
        {
            showLimitTips(tree);
        }
        else if (tree.state == TabState.NEED_UNLOCK)
        {
            unlock(tree, character.talentControl);
        }
        else if (!m_pray.isLocked)
        {
            // Reached only when no prayer is running. Otherwise close would do nothing, and the
            // tree would change behind the open panel.
            m_pray.close();
            BagUIUtils.hideTip();
            view(tree);
            showMode(isTalentView: true);
        }
    }

    /// <summary>The first tap on a new tree marks it as seen and plays an effect; the second opens it.</summary>
    private void unlock(TalentTabData tree, TalentControl talents)
    {
        talents.setTreeValue(tree.treeID);
        if (!LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_TALENT_UNLOCK))
            TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_TALENT_UNLOCK);
        // Runs after setTreeValue so that the tab is redrawn from the new value.
        refresh();
        Node effect = Node.Need("bg/DetailItembg/EffectGroup/TreeEffect");
        effect.WorldPosition = m_tabs.getPosition(tree);
        UIParticle.playParticle(effect, UIParticle.Type.ACTIVE);
        Run(continueLesson());
    }

    private void view(TalentTabData tree)
    {
        // Set before refresh, which draws whichever tree is in m_viewed.
        m_viewed = tree;
        // A tree without a picture leaves the current background in place.
        if (tree.getInfo().bgPath is { Length: > 0 } picture)
            m_bg.assetPath = picture;
        m_modelView.updateBuffRing(tree.getInfo());
        refresh();
    }

    private void showMode(bool isTalentView)
    {
        // Must be set before setBottomActive, which reads it.
        m_isTalentView = isTalentView;
        m_modelButton.Active = isTalentView;
        m_viewButton.Active = !isTalentView;
        setBottomActive(true);
        play(m_treeScale, isTalentView);
        play(m_bg.Node.Need<TweenScale>(), isTalentView);
        play(m_modelScale, !isTalentView);
        // The role preview is needed only when the model comes into view.
        if (!isTalentView)
            m_modelView.showRolePreview();
    }

    /// <summary>
    /// Both conditions must hold: setBottomActive(true) in the model view still leaves Select and
    /// Reset hidden.
    /// </summary>
    private void setBottomActive(bool active) => m_select.Active = m_reset.Active = active && m_isTalentView;

    private void showLimitTips(TalentTabData tree) =>
        BagUIUtils.showTip(Tip.TalentTree, tree, Node.Need("TipPos").WorldPosition);

    private void hideHelpBoxes()
    {
        m_helpbox.setActive(false);
        m_attrGroup.hideHelpBox();
    }
}
