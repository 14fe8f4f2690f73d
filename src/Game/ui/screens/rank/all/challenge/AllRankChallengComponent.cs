using brav.vrk.rank;
using Engine;
using game.ui.common;

namespace game.ui.uidata.rank;

/// <summary>The ranking of endless mode, with a filter for each type of weapon.</summary>
public class AllRankChallengComponent : AllRankTab
{
    private const int TOTAL_FILTER = 0; // the index of any other filter is its weapon type

    private readonly WeaponRankCache m_weaponRanks = new();
    private readonly RankingComponent m_list;
    private readonly AllRankChallengItem m_myRankInfo;
    private readonly TabUIFilter m_tabFilter;
    private List<HistoryRankData> m_history = [];
    private int m_selectedIndex;

    /// <param name="onSelectUser">Gets the user id and the character index of a tapped row.</param>
    public AllRankChallengComponent(Node go, Action<int, int>? onSelectUser) : base(go)
    {
        m_list = new RankingComponent(go, row => onSelectUser?.Invoke(row.userID, row.charIndex));
        m_myRankInfo = new AllRankChallengItem(go.Need("MyRankInfo"));
        m_tabFilter = new TabUIFilter(go.Need("WeaponTypeGrid")) { onClickEquipTypeHandle = onClickType };
    }

    public void setData(List<HistoryRankData> history) => m_history = history;

    public override void show()
    {
        base.show();
        m_tabFilter.open();
    }

    public void onGetWeaponRankFinish(GetWeaponRankCommand.FinishEvent e)
    {
        m_weaponRanks.store(e);

        // The player may have chosen another filter while the answer was on its way.
        if (e.index == m_selectedIndex)
            showWeaponRank(e.datas);
    }

    protected virtual void loadWeaponRank(byte weaponType) => m_weaponRanks.showOrRequest(weaponType, showWeaponRank);

    protected void showWeaponRank(List<LevelRankData> ranking)
    {
        m_list.showWeaponRank(ranking);
        m_myRankInfo.showOwn(ranking);
    }

    private void onClickType(int index)
    {
        m_selectedIndex = index;
        if (index != TOTAL_FILTER)
        {
            loadWeaponRank((byte)index);
            return;
        }
        m_list.show(m_history);
        m_myRankInfo.showOwn(m_history);
    }
}

/// <summary>No message carries the endless ranking of all servers, so these lists are empty.</summary>
public sealed class AllRankChallengServerComponent(Node go) : AllRankChallengComponent(go, onSelectUser: null)
{
    protected override void loadWeaponRank(byte weaponType) => showWeaponRank([]);
}
