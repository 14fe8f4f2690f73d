/*
 * Runs the achievement screen: it connects the tabs, the lists, the season pass, the reward effect
 * and the purchase of levels. Initialize builds the components and binds them to events, ShowImp
 * loads the data and picks the tab, and HideImp stops what is still running. Tab clicks come back
 * through showTab, which shows either the season pass or a list. Whenever data changes, the lists
 * are rebuilt first and the tabs updated after, because the marks and counts are read from the
 * lists.
 */
using Assets.Scripts.game.ui.uidata.achievement;
using brav.audio;
using brav.vrk.account.season;
using brav.vrk.account.season.etc;
using brav.vrk.battle.logic.net.command;
using brav.vrk.pay;
using brav.vrk.quest.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.achievement;

/// <summary>The season pass and the lists of quests and achievements. The argument is the number of the tab to open.</summary>
public sealed partial class AchievementUIData : UIBaseData
{
    private const float REWARD_DISPLAY_SECONDS = 1;

    private readonly AchievementLists m_lists = new();
    private AchievementTabs m_tabs;
    private TitleComponent m_titleComponent;
    private TaskRun? m_titleCompoentRoutine;
    private AchievementShowList m_achShowList;
    private BattlepassComponent m_battlePassComponent;
    private BattlepassGetReward m_battlePassGetReward;
    private BuyExpComponent m_buyExpComponent;
    private Node m_tipPosition;

    /// <summary>
    /// The order matters, as callers may pass a tab as a number: 0 is Season and 6 is Guild. An
    /// entry put in between shifts those after it.
    /// </summary>
    public enum Tab
    {
        Season,
        Daily,
        Weekly,
        Grow,
        Adventure,
        Challenge,
        Guild,

        /// <summary>The entries of growth funds, which the activity pages list. This screen has no such tab.</summary>
        Growth,
        Count,
    }

    /// <summary>
    /// Count stands for no tab, so the first showTab never takes its early return.
    /// </summary>
    public Tab CurrTab { get; private set; } = Tab.Count;

    /// <summary>
    /// Without an account each access gives a new, empty season. Readers need no null check, but
    /// anything written to it is lost.
    /// </summary>
    internal static AccountSeasonControl season => LocalPlayer.account?.seasonControl ?? new();

    public void showTab(Tab tab)
    {
        BagUIUtils.hideTip();
        // A second click on the open tab hides the tip but does not reset the list.
        if (tab == CurrTab)
            return;
        CurrTab = tab;
        m_achShowList.setActive(tab != Tab.Season);
        if (tab == Tab.Season)
        {
            m_battlePassComponent.show();
            return;
        }
        m_battlePassComponent.hide();
        resetAchData(tab);
    }

    /// <summary>Rebuilds the lists and shows the current one again.</summary>
    public void refresh()
    {
        BagUIUtils.hideTip();
        // Must come before updateTabs and resetAchData, which both read the rebuilt lists.
        m_lists.init();
        updateTabs();
        if (CurrTab == Tab.Season)
            m_battlePassComponent.updateSeasonTimeInfo();
        else
            resetAchData(CurrTab);
    }

    protected override void Initialize()
    {
        // The components are made before the events are taken, because the handlers below are
        // methods of these objects. The claim wait also needs the finished show list.
        m_tabs = new(Node.Need("TabButton"), showTab, m_lists);
        m_titleComponent = new(Node.Need("Title")) { handleClickButtonBuyLevel = handleClickButtonBuyLevel };
        m_achShowList = new(Node.Need("Achi_list")) { onClickRewardNameInfoHandle = onClickRewardNameInfo };
        m_achShowList.setOnClaimListener(onClaimAchievemnt);
        m_claimWait = new(this, m_achShowList, Node.Need("Achi_list/claimCollider"), onClaimWaitEnded);
        m_battlePassComponent = new(Node.Need("Battlepass"), onTakenSeasonReward, onClickRewardNameInfo);
        m_battlePassGetReward = new(Node.Need("TopPanel/Getreward"), onClose: BagUIUtils.hideTip, onClickRewardNameInfo);
        m_buyExpComponent = new(Node.Need("TopPanel/BEXP"), onCloseBuyExpComponent);
        m_tipPosition = Node.Need("TipPosition");
        Node.OnClick("Close", closeSelf);

        takeEvent<BuySeasonExpReqCommand.FinishEvent>(m_buyExpComponent.onBuySeasonExpFinish);
        takeEvent<TakeMultipleSeasonRewardCommand.FinishEvent>(m_battlePassComponent.onTakeMutilpleSeasonReward);
        takeEvent<LoadPayRecordCommand.FinishEvent>(_ => onUpdateRechargeFinish());
        // The new day's quests arrive one by one.
        registerEvent<NewQuestEvent>(_ => m_claimWait.start());
        takeEvent<SeasonExpChangeEvent>(_ => m_titleComponent.updatePoint(season.exp));
    }

    protected override void ShowImp()
    {
        m_lists.init();
        updateTabs();
        m_titleComponent.init(season.exp, season.getActiveCard());
        // Showing the screen again without hiding it would otherwise leave two title routines
        // running.
        m_titleCompoentRoutine?.Stop();
        m_titleCompoentRoutine = Run(m_titleComponent.routine());

        // A boxed int can be cast straight to Tab because the enum is based on int, so 1 opens
        // Daily. Anything else, null included, opens Season. Growth and Count have no button, and
        // select throws for them.
        Tab tab = args is int or Tab ? (Tab)args : Tab.Season;
        m_tabs.select(tab);
        // Forgets the tab from the last time. If that was Daily and Daily is asked for again,
        // showTab would return early and leave the old list in place.
        CurrTab = Tab.Count;
        showTab(tab);
    }

    protected override void HideImp()
    {
        base.HideImp();
        m_titleCompoentRoutine?.Stop();
        // Ends a wait that is still running when the screen goes away. The two panels below are
        // hidden too, so they are not open the next time.
        m_claimWait.stop();
        m_buyExpComponent.hide();
        m_battlePassGetReward.hide();
    }

    private void resetAchData(Tab tab) => m_achShowList.reset(m_lists.getAchievementUIItemList(tab));

    private void updateTabs()
    {
        m_tabs.showSeason(season);
        // Without an account the guild button, the marks and the daily count stay as they were;
        // only the season captions are written.
        if (LocalPlayer.account is { } account)
            m_tabs.update(account);
    }

    private void onClickRewardNameInfo(RewardNameInfo reward)
    {
        // The tip is given the player's hero, so it is shown only while there is a battle.
        if (LocalPlayer.battle != null)
            BagUIUtils.showTip(Tip.Reward, reward, m_tipPosition.WorldPosition, LocalPlayer.hero);
    }

    private void handleClickButtonBuyLevel()
    {
        if (!LocalPlayer.isInLobby)
        {
            Toast.middle(AchievementStringTables.OnlyHomeBuy);
            return;
        }
        // Purchases end some time before the season does: with an end of 1,000,000 and a setting
        // of 86,400 the deadline is 913,600.
        int deadline = season.endTime - (int)GlobalConfigReader.getInstance().season_card_purchase_deadline;
        var levels = SeasonLevelInfoReader.getInstance();
        // The level is worked out from the experience, so it matches the points in the title.
        m_buyExpComponent.show(deadline, levels.getLevel(season.exp), levels.maxSeasonLevel);
        BagUIUtils.hideTip();
    }

    private void onCloseBuyExpComponent(bool changed)
    {
        BagUIUtils.hideTip();
        // Closing without a purchase changes nothing that is on show, so there is nothing to
        // redraw.
        if (!changed)
            return;
        updateTabs();
        m_battlePassComponent.updateRewardList();
        m_titleComponent.updatePoint(season.exp);
    }

    private void onTakenSeasonReward(List<RewardNameInfo> rewards)
    {
        UISfxModule.getInstance().playByName("uiReward");
        BagUIUtils.hideTip();
        // Updated before the effect plays, so the season tab's mark already reflects what has been
        // taken.
        updateTabs();
        m_battlePassGetReward.playVfx(rewards, REWARD_DISPLAY_SECONDS);
    }

    /// <summary>The purchase may have been a season card.</summary>
    private void onUpdateRechargeFinish()
    {
        BagUIUtils.hideTip();
        updateTabs();
        // A different card can change which rewards are open and which badge the title shows, so
        // both are redrawn along with the tabs.
        m_battlePassComponent.updateRewardList();
        m_titleComponent.updateTitleBadgeInfo(season.getActiveCard());
    }
}
