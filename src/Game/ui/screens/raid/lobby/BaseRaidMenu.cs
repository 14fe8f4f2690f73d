using brav.vrk.battle.logic.room;
using Engine;
using game.ui.common;

namespace game.ui.uidata.raid;

/// <summary>The list of raids, four to a page, of which one can be selected.</summary>
public sealed class BaseRaidMenu
{
    private const int MAX_RAID_CNT = 4;
    private const int NONE = -1;

    private readonly Node m_go;
    private readonly PageButton m_page;
    private readonly BaseRaid[] m_raids;
    private RaidDetailData[] m_raidDetailDatas = [];
    private int m_curPage = 1;
    private int m_selectIndex = NONE; // the row on the page

    public BaseRaidMenu(Node go)
    {
        m_go = go;
        m_page = new PageButton(go.Need("Page")) { onChangePageHandle = onChangePage };
        m_raids = go.numbered("ChallengeList/Grid/Info", MAX_RAID_CNT, (node, row) => new BaseRaid(node, () => onClickRaid(row)));
    }

    /// <param name="autoSelectHardest">Selects the unlocked raid with the highest id, instead of keeping the page and the row.</param>
    public void show(RaidDetailData[] raids, bool autoSelectHardest)
    {
        m_go.Active = true;
        m_raidDetailDatas = raids;
        var (page, row) = autoSelectHardest ? findHardestRaid() : (m_curPage, m_selectIndex);
        m_page.setData(raids.Length.dividedRoundingUp(MAX_RAID_CNT), page);
        onChangePage(page);
        onClickRaid(row);
    }

    public void hide() => m_go.Active = false;

    /// <summary>Returns 0 if no row is selected.</summary>
    public uint getSelecteRaidID() => m_selectIndex == NONE ? 0 : m_raids[m_selectIndex].raidID;

    private (int page, int row) findHardestRaid()
    {
        var hardest = m_raidDetailDatas.Where(static raid => raid.enable).MaxBy(static raid => raid.raidID);
        var index = Array.IndexOf(m_raidDetailDatas, hardest);
        return index < 0 ? (1, NONE) : (index / MAX_RAID_CNT + 1, index % MAX_RAID_CNT);
    }

    private void onChangePage(int page)
    {
        m_curPage = page;
        m_selectIndex = NONE;
        foreach (var (index, row) in m_raids.Index())
        {
            var raid = m_raidDetailDatas.ElementAtOrDefault((page - 1) * MAX_RAID_CNT + index);
            row.setActive(raid != null);
            if (raid != null)
                row.setData(raid);
        }
    }

    private void onClickRaid(int selected)
    {
        m_selectIndex = selected;
        foreach (var (index, row) in m_raids.Index())
            row.setSelected(index == selected);
    }
}
