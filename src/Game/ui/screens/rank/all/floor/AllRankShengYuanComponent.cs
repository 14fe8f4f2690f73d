using Engine;

namespace game.ui.uidata.rank;

/// <summary>This server's players by their deepest floor.</summary>
/// <param name="onSelectUser">Gets the user id and the character index of a tapped row.</param>
public sealed class AllRankShengYuanComponent(Node go, Action<int, int> onSelectUser) : AllRankTab(go)
{
    private readonly EntryList<FloorRankData> m_list = new(go, row => new ShengYuanRankItem(row, onSelectUser).setData);
    private readonly ShengYuanRankItem m_myRank = new(go.Need("MyRankInfo"));
    private List<FloorRankData> m_ranking = [];

    public void updateRankData(List<FloorRankData> ranking) => m_ranking = ranking;

    public override void show()
    {
        base.show();
        m_list.setData(m_ranking);
        var index = m_ranking.FindIndex(static entry => entry.userID == LocalPlayer.account?.userID);
        if (index >= 0)
            m_myRank.setData(index + 1, m_ranking[index]);
        else
            m_myRank.showOwnRecord();
    }
}

/// <summary>The players of all servers by their deepest floor. They can't be previewed.</summary>
public sealed class AllRankShengYuanServerComponent(Node go) : AllRankTab(go)
{
    private readonly EntryList<GlobalFloorRankData> m_list = new(go, static row => new ShengYuanRankServerItem(row).setData);
    private List<GlobalFloorRankData> m_ranking = [];

    public void updateRankData(List<GlobalFloorRankData> ranking) => m_ranking = ranking;

    public override void show()
    {
        base.show();
        m_list.setData(m_ranking);
    }
}
