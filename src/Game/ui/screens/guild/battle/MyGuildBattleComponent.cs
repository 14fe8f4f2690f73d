using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;
using static brav.vrk.guild.GuildControl;

namespace game.ui.uidata.guild;

/// <summary>The page of the weekly guild battle: its rankings, their rewards and the start button.</summary>
public sealed class MyGuildBattleComponent : GuildPage
{
    private const int FIRST_FLOOR = 1;

    // The widgets draw a colour without red in shades of grey.
    private static readonly Color DISABLED = new(0, 0.5f, 0.5f);

    private readonly GuildScorePanel m_guildPanel;
    private readonly GuildScorePanel m_personPanel;
    private readonly Toggle[] m_rankBtns;
    private readonly Toggle[] m_weekBtns;
    private readonly Label m_enterCount_lbl;
    private readonly Button m_startBattle_btn;
    private readonly Node m_startBattleNotice_go;
    private readonly Sprite m_cost_sp;
    private readonly Label m_cost_lbl;
    private readonly Node m_getReward_btn;
    private readonly Action m_onStartBattle;

    // The ranking on screen. Both change only when the answer arrives.
    private RankType m_curRankType;
    private WeekType m_curWeekType;

    /// <param name="onStartBattle">Closes the screen.</param>
    public MyGuildBattleComponent(Node root, Action<bool> setLock, Action onStartBattle) : base(root, setLock)
    {
        m_onStartBattle = onStartBattle;
        m_guildPanel = new(root.Need("Guilds"));
        m_personPanel = new(root.Need("Players"));
        m_rankBtns = root.Need("Kinds").bindToggles(type => onSelect((RankType)type, m_curWeekType));
        m_weekBtns = root.Need("Weeks").bindToggles(week => onSelect(m_curRankType, (WeekType)week));
        m_enterCount_lbl = root.Need<Label>("Times");
        m_startBattle_btn = root.OnClick("Start", startBattle).Need<Button>();
        m_startBattleNotice_go = root.Need("Start/New");
        m_cost_sp = root.Need<Sprite>("Cost/Icon");
        m_cost_lbl = root.Need<Label>("Cost/Num");
        m_getReward_btn = root.OnClick("Claim", () => request(new TakeGuildBattleRewardCommand((byte)m_curRankType)));
    }

    public enum RankType
    {
        guildRank,
        personRank,
    }

    public enum WeekType : byte
    {
        curWeek,
        lastWeek,
    }

    public override void show()
    {
        m_curRankType = RankType.guildRank;
        m_curWeekType = WeekType.curWeek;
        m_guildPanel.hide();
        m_personPanel.hide();
        m_getReward_btn.Active = false;
        load(m_curRankType, m_curWeekType);
        updateUI();
    }

    public void refreshPanel(int rankType, byte weekType)
    {
        m_curRankType = (RankType)rankType;
        m_curWeekType = (WeekType)weekType;
        m_guildPanel.hide();
        m_personPanel.hide();
        if (m_curRankType == RankType.guildRank)
            m_guildPanel.showGuilds(guild);
        else
            m_personPanel.showPlayers(guild);
        updateGetRewardButton();
    }

    public void updateGetRewardButton()
    {
        m_getReward_btn.Active = guild.checkRewardEnable(getRewardTaken(m_curRankType), (byte)m_curWeekType);
        foreach (var (type, toggle) in m_rankBtns.Index())
            toggle.Node.Need("New").Active = guild.checkRewardEnable(getRewardTaken((RankType)type));
    }

    private static bool[] getRewardTaken(RankType type) =>
        type == RankType.guildRank ? guild.guildBattleRewardTaken : guild.guildBattlePersonRewardTaken;

    private static string describeTimes(GuildBattleSchedule schedule)
    {
        var info = schedule.info;
        return GuildStringTable.GuildBattleLimtTime.format(
            CommonStringTable.getWeek(Math.Max(1, info.weekTime)),
            hourOf(info.startTime), time.numToTimeString(info.startTime[1]),
            hourOf(info.endTime), time.numToTimeString(info.endTime[1]),
            hourOf(info.rankCalcTime), time.numToTimeString(info.rankCalcTime[1]));

        string hourOf(PyxoArray<int> hourAndMinute) =>
            (schedule.isOnNextDay(hourAndMinute) ? GuildStringTable.NextDay : "") + time.numToTimeString(hourAndMinute[0]);
    }

    private void updateUI()
    {
        m_startBattle_btn.NormalColor = guild.getGuildBattlesLeft() < 1 ? DISABLED : Color.White;
        m_startBattleNotice_go.Active = guild.checkFirstEntryNotice();
        if (GuildBattleSchedule.find() is not { } schedule)
            return;
        m_enterCount_lbl.Text = describeTimes(schedule);
        if (LocalPlayer.hero is not { } hero || schedule.cost is not { } cost)
            return;

        var isFree = guild.getGuildBattleCount() == 0;
        m_cost_sp.showCostIcon(cost);
        m_cost_lbl.Text = isFree ? "0" : $"{cost.costItemCount}";
        m_cost_lbl.Color = isFree || BagUIUtils.checkCost(cost, hero, showToast: false) ? Color.White : BagUIUtils.LACKCOLOR;
    }

    private void onSelect(RankType type, WeekType week)
    {
        if ((type, week) != (m_curRankType, m_curWeekType))
            load(type, week);
    }

    private void load(RankType type, WeekType week)
    {
        m_rankBtns[(int)type].Value = m_weekBtns[(int)week].Value = true;
        if (type == RankType.guildRank)
            request(new GetGuildScoreCommand((int)type, (byte)week));
        else
            request(new GetPersonScoreCommand((int)type, (byte)week));
    }

    private void startBattle()
    {
        switch (guild.checkStartBattleEnable())
        {
            case StartBatleToast.UNACTIVE:
                Toast.middle(ActivityStringTable.UNACTIVE);
                break;
            case StartBatleToast.GuildBattleEnterCountLimit:
                Toast.low(GuildStringTable.GuildBattleEnterCountLimit);
                break;
            case StartBatleToast.ok:
                m_onStartBattle();
                GameDataCenter.getInstance().currentFloorLevel = FIRST_FLOOR;
                Cmd_Frame.unitLeaveBattle.leaveGuildBattle();
                break;
        }
    }
}
