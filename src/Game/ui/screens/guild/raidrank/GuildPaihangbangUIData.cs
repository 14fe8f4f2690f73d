/*
 * Drives the raid ranking screen from the choice of raid, floor and kind to the filled list. A
 * click on a card unfolds it and selects its first floor, which loads the speed ranking; the two
 * toggles load either kind for the current floor. The load method records the choice and sends a
 * request, and FinishLoadGuildRaidRankEvent later moves the ranking from GuildControl into the
 * list and the player's own row. RankType.count in m_curType means that nothing has been chosen
 * since the screen was last hidden.
 */
using brav.vrk.guild;
using brav.vrk.guild.command;
using brav.vrk.guild.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.guild;

/// <summary>Ranks the guilds by their passes of a raid floor: by speed, or by the date of the first pass.</summary>
public sealed partial class GuildPaihangbangUIData : UIBaseData
{
    private Toggle m_jingsu_tog;
    private Toggle m_kaihuang_tog;
    private Table m_table;
    private ScrollView m_scrollView;
    private RaidCardUI[] m_cardGroup;
    private GuildList<RaidRankData> m_cardPanel;
    private GuildInfoUI m_myRank;
    private Label m_noData_lbl;

    private RaidCardUI? m_curCard;
    private uint m_curFloorID;
    private RankType m_curType = RankType.count;

    /// <summary>
    /// The number itself goes into the request, kaihuang as 0 and jingsu as 1, so reordering the
    /// members would change what is asked for.
    /// </summary>
    public enum RankType : byte
    {
        kaihuang, // by the first pass
        jingsu, // by speed
        count,
    }

    protected override void Initialize()
    {
        m_jingsu_tog = Node.OnClick("Kinds/Speed", () => load(m_curFloorID, RankType.jingsu)).Need<Toggle>();
        m_kaihuang_tog = Node.OnClick("Kinds/First", () => load(m_curFloorID, RankType.kaihuang)).Need<Toggle>();
        m_scrollView = Node.Need<ScrollView>("Raids");
        m_table = Node.Need<Table>("Raids/Table");
        m_cardGroup = createCards();
        m_cardPanel = new(Node.Need("List"), row => new GuildInfoUI(row, this));
        m_myRank = new(Node.Need("Own"), this);
        m_noData_lbl = Node.Need<Label>("Own/NoData");
        Node.OnClick("Window/Close", closeSelf);
        takeEvent<FinishLoadGuildRaidRankEvent>(_ => onFinishLoadGuildRaidRank());
    }

    protected override void ShowImp()
    {
        if (m_cardGroup is [var first, ..])
            onClickCard(first);
        m_scrollView.ResetPosition();
    }

    /// <summary>
    /// The floor ID is kept. Resetting the card and the kind is enough to pass the guards in
    /// onClickCard, onClickSubCard and load, so the next showing requests its ranking anew.
    /// </summary>
    protected override void HideImp()
    {
        m_curCard = null;
        m_curType = RankType.count;
    }

    private RaidCardUI[] createCards()
    {
        var template = m_table.Node.Children[0];
        return [.. RaidRankings.listRaids().Select(raid => new RaidCardUI(template, raid, this))];
    }

    private void onClickCard(RaidCardUI card)
    {
        if (card == m_curCard)
            return;
        // Has to be set before onClickSubCard runs, because that marks the floor on m_curCard.
        m_curCard = card;
        foreach (var each in m_cardGroup)
            each.setUnfolded(each == card);
        m_table.Reposition();
        onClickSubCard(card.firstFloorID);
    }

    private void onClickSubCard(uint floorID)
    {
        // Tapping the current floor again keeps the kind on show, even the one by first pass;
        // another floor starts with the speed ranking.
        if (floorID == m_curFloorID && m_curType != RankType.count)
            return;
        m_curCard!.markFloor(floorID);
        load(floorID, RankType.jingsu);
    }

    private void load(uint floorID, RankType type)
    {
        if ((floorID, type) == (m_curFloorID, m_curType))
            return;
        m_curFloorID = floorID;
        m_curType = type;
        (type == RankType.jingsu ? m_jingsu_tog : m_kaihuang_tog).Value = true;
        Requests.send(new LoadGuildRaidRankCommand((byte)type, (int)floorID));
    }

    private void onFinishLoadGuildRaidRank()
    {
        if (LocalPlayer.account?.guildControl is not { } guild)
            return;
        var ranking = guild.getGuildRaidRankList();
        m_cardPanel.setData(ranking);

        showOwnRank(guild, ranking);
    }

    private void showOwnRank(GuildControl guild, List<RaidRankData> ranking)
    {
        var hasGuild = guild.checkHaveMyGuild();
        // Gives -1 both for a player without a guild and for a guild that is not in the ranking;
        // hasGuild then picks the text. A found index of 4 is shown as place 5.
        var index = hasGuild ? ranking.FindIndex(entry => guild.isMyGuild(entry.guildRealName)) : -1;
        if (index >= 0)
        {
            m_myRank.show(ranking[index], index + 1, GuildTexts.masked(ranking[index].guildRealName));
            m_noData_lbl.Text = "";
            return;
        }
        m_myRank.showUnranked(hasGuild ? guild.selfInfo.mainInfo.data : null);
        m_noData_lbl.Text = hasGuild ? GuildStringTable.RankLess : GuildStringTable.NoGuild;
    }
}
