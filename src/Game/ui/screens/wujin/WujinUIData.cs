using brav.vrk.account;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.rank;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.dialogue;
using game.ui.uidata.raid;
using game.ui.uidata.rank;

namespace game.ui.uidata.wujin;

/// <summary>Endless mode: the chart of checkpoints, the details of the selected one, and the week's best result.</summary>
public sealed class WujinUIData : UIBaseData
{
    private const int NONE = -1;
    private const int START_BATTLE_INTERVAL = 5; // seconds
    private const int REWARDS_PER_PAGE = 6;
    [RowOf<UnitInfo>] private const uint MERCHANT_UNIT = 283;
    [RowOf<DialogueOperationInfo>] private const uint MERCHANT_OPERATION = 13;

    private readonly RankRequest<HistoryRankData> m_historyRank = new(() => new GetHistoryRankCommand(), openRankUI);
    private LevelSelectPanel m_levelSelectPanel;
    private BottomTips m_bottomTips;
    private LevelGroupInfo m_levelInfoGroup;
    private Widget m_infoWidget;
    private LevelUIData? m_selected;
    private int m_lastStartBattleTime = NONE;
    private int m_ui_open_time = NONE; // when the shown data was last known to be current

    private static AccountWuJinControl? records => LocalPlayer.account?.wujinControl;

    protected override void Initialize()
    {
        m_infoWidget = Node.Need<Widget>("Info");
        m_bottomTips = new BottomTips(Node.Need("Info/RewardGroup"), handleClickBottomReward);
        m_levelInfoGroup = new LevelGroupInfo(Node.Need("Info/LevelInfoGroup"), handleLevelInfoStartBattle);
        m_levelSelectPanel = new LevelSelectPanel(Node.Need("Info/LevelSelectPanel"), handleSelectLevel);
        m_levelSelectPanel.panBy(Node.OnClick("bg", hideDetail));
        Node.OnClick("Ranking_Button", m_historyRank.request);
        Node.OnClick("Close_Button", closeSelf);
        Node.OnClick("Shop_Button", onShowShop);

        takeEvent<GetEndlessDataCommand.FinishEvent>(_ => onGetEndlessDataFinish());
        takeEvent<TakeWeekRewardCommand.FinishEvent>(onTakeWeekRewardFinish);
        takeEvent<TakeFstKillRewardCommand.FinishEvent>(onTakeFirstKillRewardFinish);
        takeEvent<LevelRankBank.GetDataEvent>(e => m_levelInfoGroup.setLevelRankInfo(e.checkPoint, e.data));
        takeEvent<GetHistoryRankCommand.FinishEvent>(e => m_historyRank.onLoaded(e.rankData));
    }

    protected override void ShowImp() => requestData();

    protected override void HideImp()
    {
        args = m_selected ?? args; // It is selected again once a ranking or the shop uncovers the screen and the data is loaded.
        hideDetail();
    }

    private static void openRankUI(List<HistoryRankData> ranking)
    {
        if (GameDataCenter.getInstance() is { currentAccount: { } account, currentCharacter: { } character })
        {
            var param = new RankUIData.Param((uint)account.userID, (byte)character.charData.characterID, ranking);
            UIModule.getInstance().openOverlay(UIPaths.WEAPON_RANK, param);
        }
    }

    private static void onShowShop()
    {
        if (LocalPlayer.hero is not { } hero)
            return;
        if (DialogueFuncUtils.findTargetUnit(MERCHANT_UNIT) is not { } merchant)
            Toast.low(WuJinUIStringTable.CannotFindThisNPC);
        else if (hero.dialogueControl.findOperation(MERCHANT_OPERATION) is { } operation)
            DialogueFuncUtils.sendDialogueOperation(hero.getBattle(), hero.handle, merchant.handle, operation);
    }

    private void requestData()
    {
        m_infoWidget.Alpha = 0;
        Requests.send(new GetEndlessDataCommand());
    }

    private bool weekChanged() => time.beginOfWeek(m_ui_open_time) != time.beginOfWeek(time.now());

    /// <summary>Runs an action, unless the week has turned since the data arrived; then it loads the data again instead.</summary>
    private void ifDataIsCurrent(Action action)
    {
        if (weekChanged())
        {
            requestData();
            Toast.middle(WuJinUIStringTable.UpdateWuJinData, ToastLength.Long);
            return;
        }
        showData();
        action();
    }

    private void showData()
    {
        m_levelSelectPanel.update(records!);
        m_bottomTips.updateRewardInfo(records!);
        m_infoWidget.Alpha = 1;
        m_ui_open_time = time.now();
    }

    private void onGetEndlessDataFinish()
    {
        // The data is also loaded when the server books a pass. The player's selection then stays.
        var isOpening = m_infoWidget.Alpha == 0;
        showData();
        if (isOpening)
            m_levelSelectPanel.onSelectCurLevel(args as LevelUIData);
        args = null;
        checkShowStartButton();
    }

    private void handleSelectLevel(LevelUIData level)
    {
        if (level == m_selected)
            return;
        m_selected = level;
        m_levelSelectPanel.moveLeft();
        m_levelInfoGroup.setActive(true);
        m_levelInfoGroup.setLevelInfo(level);
        checkShowStartButton();
    }

    private void hideDetail()
    {
        BagUIUtils.hideTip();
        m_levelSelectPanel.moveCenter();
        m_levelInfoGroup.setActive(false);
        m_selected = null;
    }

    private void checkShowStartButton()
    {
        var isReached = m_selected is { isOpen: true } && m_selected.id <= records?.getMaxPassedLevel() + 1;
        m_levelInfoGroup.setStartButtonActive(isReached && records?.checkTokenReward() == false);
    }

    private void handleLevelInfoStartBattle(uint raidID) => ifDataIsCurrent(() =>
    {
        debuger.assert(raidID <= records!.getMaxPassedLevel() + 1, $"jump checkPoint limit {raidID}");
        if (time.now() - m_lastStartBattleTime < START_BATTLE_INTERVAL)
            return;
        var center = GameDataCenter.getInstance();
        center.currentDifficulty = (byte)DIFFICULTY_TYPE.DT_CHALLENGE;
        center.mode = PlayMode.Alone;
        center.raidID = raidID;
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, (int)raidID - 1, optionIndex: 0);
        m_lastStartBattleTime = time.now();
    });

    private void handleClickBottomReward() => ifDataIsCurrent(static () => Requests.send(new TakeWeekRewardCommand()));

    private void onTakeWeekRewardFinish(TakeWeekRewardCommand.FinishEvent e)
    {
        if (e.success)
        {
            m_bottomTips.updateRewardInfo(records!);
            RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false);
        }
        checkShowStartButton();
    }

    private void onTakeFirstKillRewardFinish(TakeFstKillRewardCommand.FinishEvent e)
    {
        if (!e.success || m_levelSelectPanel.findLevelUI((uint)e.checkPoint) is not { } marker)
            return;
        marker.setRewardActive(false);
        RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false);
    }
}
