/*
 * Builds the list of instances from the raid table and the account, and keeps one entry selected.
 * A click on a row goes through onClickEntry, which moves the mark and updates the title and the
 * map. Create and Join both go through withOpenRaid, so they act on the selected entry and stop at
 * a locked one. The time label shows either a countdown to the next renewal or the weekday on
 * which it falls.
 */
using brav.conf;
using brav.vrk.account;
using brav.vrk.battle.logic.net.command;
using brav.vrk.mpraid.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.mpraid.worldmap;

namespace game.ui.uidata.mpraid.fubenInfo;

/// <summary>Lists the instances with the account's progress. From here the player opens or joins a team room.</summary>
public sealed class FubenInfoUIData : UIBaseData
{
    private VRKUIWrapScrollList m_wrapScrollList;
    /// <summary>
    /// In the order of the grid's children, because the scroll list's callback finds a row by that
    /// index.
    /// </summary>
    private FubenInfoEntry[] m_entryUIList;
    private RaidWorldMap m_raidWorldMap;
    private CountdownLabel m_timeLabel;
    private Label m_titleLabel;
    private Node m_rank_go;
    private List<FubenInfoEntryData> m_entryDataList = [];
    private FubenInfoEntryData? m_selectedEntryData;

    protected override void Initialize()
    {
        m_wrapScrollList = Node.Need<VRKUIWrapScrollList>("fuben/view");
        m_entryUIList = [.. m_wrapScrollList.grid.Node.Children.Select(row => new FubenInfoEntry(row, onClickEntry))];
        // The row is a reused widget and the index is the entry it has to show now. Passing the
        // selection along gives a row that scrolls into view the right mark.
        m_wrapScrollList.onWrapItemInitialize = (row, index) =>
            m_entryUIList[row].setData(m_entryDataList[index], m_selectedEntryData);
        m_raidWorldMap = new RaidWorldMap(Node.Need("Map"));
        m_timeLabel = new CountdownLabel(this, Node.Need<Label>("Time"));
        m_titleLabel = Node.Need<Label>("Title/Label");
        Node.OnClick("Create", () => withOpenRaid(BattleModule.getInstance().startTeamRoom));
        Node.OnClick("Join", () => withOpenRaid(static raidID => Requests.send(new QuickJoinMPRaidBattleCommand(raidID))));
        Node.OnClick("Close_Button", closeSelf);
        m_rank_go = Node.OnClick("Rank", static () => UIModule.getInstance().openOverlay(UIPaths.GUILD_RAID_RANK));
    }

    protected override void ShowImp()
    {
        m_rank_go.Active = GMConfig.Instance.showGuilde();
        // Comes before the early return, so the time is also brought up to date when the player
        // returns from the ranking.
        refreshTime();
        if (isHidden)
            return; // The ranking has only covered the list, which keeps its selection.
        var raids = MPRaidInfoReader.getInstance().getAllItem().Values;
        m_entryDataList = [.. raids.Select(raid => new FubenInfoEntryData(raid, LocalPlayer.account!))];
        // The entries and the selection are replaced before resetSize, because the row callback
        // reads both.
        m_selectedEntryData = null;
        m_wrapScrollList.resetSize(m_entryDataList.Count);
        // Selects the first instance so that title and map have content. With an empty table the
        // selection stays null, and Create and Join do nothing.
        if (m_entryDataList is [var first, ..])
            onClickEntry(first);
    }

    private void onClickEntry(FubenInfoEntryData entry)
    {
        // Stored for the rows that are filled later by scrolling, while the loop below corrects
        // the existing ones.
        m_selectedEntryData = entry;
        foreach (var row in m_entryUIList)
            row.markIf(entry);
        m_titleLabel.Text = entry.raidInfo.name;
        m_raidWorldMap.update(entry);
    }

    /// <summary>Passes the id of the selected instance on, or tells why it is locked.</summary>
    private void withOpenRaid(Action<uint> use)
    {
        if (m_selectedEntryData is { locked: true, lockInfo: var conditions })
            Toast.middle(conditions);
        else if (m_selectedEntryData != null)
            use(m_selectedEntryData.raidInfo.id);
    }

    private void refreshTime()
    {
        // The countdown gets the moment of the next renewal and formats the seconds left itself.
        // Its end text is the same sentence for 0 seconds.
        if (GMConfig.showShopRefreshLeftTime())
            m_timeLabel.start(RaidRenewal.next(time.now(), time.timeZone), describeTimeLeft, endText: describeTimeLeft(0));
        else if (RaidRenewal.isNextOnFriday(time.now(), time.timeZone))
            m_timeLabel.show(MPRaidStringTable.FUBENINFO_FRIDAY);
        else
            m_timeLabel.show(MPRaidStringTable.FUBENINFO_MONDAY);

        static string describeTimeLeft(int seconds) =>
            MPRaidStringTable.FUBENINFO_NEXTREFRESHTIME.format(time.toLeftTime(seconds));
    }
}
