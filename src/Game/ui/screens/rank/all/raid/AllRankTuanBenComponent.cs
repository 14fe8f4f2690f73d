using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

/// <summary>This server's guilds by their fastest or their earliest clear of a raid floor.</summary>
public class AllRankTuanBenComponent : AllRankTab
{
    private const int NONE = -1;

    private readonly RaidCards m_cards;
    private readonly Toggle m_jingsu_tog;
    private readonly Toggle m_kaihuang_tog;
    private readonly EntryList<RaidRankData> m_list;
    private readonly MyRankComponent m_myRank;
    private readonly Node m_NoGuild_go;
    private List<RaidRankData> m_ranking = [];
    private int m_curFloorID = NONE;
    private RankType m_curType = RankType.count;
    private RankType m_shownType;
    private int m_awaitedAnswers;

    public AllRankTuanBenComponent(Node go) : base(go)
    {
        m_cards = new RaidCards(go.Need("rankMap/bg/ScrollView/Table"), onClickSubCard);
        m_jingsu_tog = go.OnClick("model/Grid/jingshu", () => choose(m_curFloorID, RankType.jingsu)).Need<Toggle>();
        m_kaihuang_tog = go.OnClick("model/Grid/kaihuang", () => choose(m_curFloorID, RankType.kaihuang)).Need<Toggle>();
        m_list = new EntryList<RaidRankData>(go, bindRow);
        m_myRank = new MyRankComponent(go.Need("MyRankInfo"));
        m_NoGuild_go = go.Need("NoGuild");
    }

    public enum RankType : byte
    {
        kaihuang, // first clear
        jingsu, // speed
        count,
    }

    public override void show()
    {
        if (LocalPlayer.account == null)
            return;
        base.show();
        m_cards.initRaidCard();
        showRanking();
    }

    /// <summary>Makes the next showing load its ranking again. Answers are lost while the screen is hidden.</summary>
    public void forgetRequests()
    {
        m_curFloorID = NONE;
        m_curType = RankType.count;
        m_awaitedAnswers = 0;
        m_ranking = [];
        m_cards.reset();
    }

    /// <summary>The answer doesn't say what it was asked for, so only that of the last request is shown.</summary>
    public void doAfterAck()
    {
        if (m_awaitedAnswers == 0 || LocalPlayer.account is not { } account)
            return;
        m_awaitedAnswers--;
        if (m_awaitedAnswers > 0)
            return;
        m_ranking = [.. account.guildControl.getGuildRaidRankList()];
        m_shownType = m_curType;
        showRanking();
    }

    protected virtual void request(int floorID, RankType type)
    {
        m_awaitedAnswers++;
        Requests.send(new LoadGuildRaidRankCommand((byte)type, floorID));
    }

    private void onClickSubCard(uint floorID) => choose((int)floorID, RankType.jingsu);

    private void choose(int floorID, RankType type)
    {
        if (floorID == NONE || (floorID, type) == (m_curFloorID, m_curType))
            return;
        m_curFloorID = floorID;
        m_curType = type;
        (type == RankType.jingsu ? m_jingsu_tog : m_kaihuang_tog).Value = true;
        request(floorID, type);
    }

    private Action<int, RaidRankData> bindRow(Node row)
    {
        var item = new GuildInfoUI(row);
        row.OnClick("", item.showMemberTips);
        return (rank, entry) => item.setData(entry, m_shownType, rank);
    }

    private void showRanking()
    {
        var guilds = LocalPlayer.account!.guildControl;
        var hasGuild = guilds.checkHaveMyGuild();
        m_list.setData(m_ranking);
        m_NoGuild_go.Active = !hasGuild;
        m_myRank.setActive(hasGuild);
        if (hasGuild)
            m_myRank.setData(guilds.selfInfo.mainInfo.data, m_ranking, m_shownType);
    }
}

/// <summary>No message carries the raid ranking of all servers, so this list is never filled.</summary>
public sealed class AllRankTuanBenServerComponent(Node go) : AllRankTuanBenComponent(go)
{
    protected override void request(int floorID, RankType type) { }
}
