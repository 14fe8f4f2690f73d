using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.uidata.guild;

namespace game.ui.uidata.rank;

/// <summary>The column of raids that have a ranking. The selected card unfolds into a sub-card for each floor.</summary>
public sealed class RaidCards
{
    private const int NONE = -1;

    private readonly Table m_table;
    private readonly Node[] m_cardGroup;
    private readonly Node m_subCardGroup;
    private readonly Action<uint> m_onClickSubCard;
    private List<MPRaidInfo> m_raids = [];
    private int m_curIndex = NONE;
    private uint? m_curFloorID;

    /// <param name="onClickSubCard">Gets the newly chosen floor.</param>
    public RaidCards(Node table, Action<uint> onClickSubCard)
    {
        m_table = table.Need<Table>();
        m_onClickSubCard = onClickSubCard;
        m_cardGroup = [.. table.Children];
        m_subCardGroup = table.Need("QuyuTitle/SubPoint/subPointGroup");
        foreach (var (index, card) in m_cardGroup.Index())
            card.OnClick("Sprite", () => onClickCard(index));
        foreach (var (index, subCard) in m_subCardGroup.Children.Index())
            subCard.OnClick("", () => clickSubCard(index));
    }

    public void reset()
    {
        m_curIndex = NONE;
        m_curFloorID = null;
    }

    /// <summary>Lists the raids, the last of the table first, and selects the first card.</summary>
    public void initRaidCard()
    {
        m_raids = [.. RaidRankings.listRaids().Take(m_cardGroup.Length)];
        foreach (var (index, card) in m_cardGroup.Index())
        {
            card.Active = index < m_raids.Count;
            card.Need<Label>("Label").Text = m_raids.ElementAtOrDefault(index)?.name.getText();
        }
        if (m_raids.Count > 0)
            onClickCard(0);
    }

    private void onClickCard(int index)
    {
        if (index == m_curIndex)
            return;
        m_curIndex = index;
        m_subCardGroup.SetParent(m_cardGroup[index].Need("SubPoint"));
        m_subCardGroup.LocalPosition = Vector3.Zero;
        updateSubCard(m_raids[index].levels);
        clickSubCard(0);
        m_table.Reposition();
    }

    private void updateSubCard(List<MPRaidLevelInfo> levels)
    {
        foreach (var (index, subCard) in m_subCardGroup.Children.Index())
        {
            subCard.Active = index < levels.Count;
            subCard.Need<Label>("Label").Text = levels.ElementAtOrDefault(index)?.name.getText();
        }
    }

    private void clickSubCard(int selected)
    {
        var floorID = m_raids[m_curIndex].levels[selected].floor;
        if (floorID == m_curFloorID)
            return;
        m_curFloorID = floorID;
        foreach (var (index, subCard) in m_subCardGroup.Children.Index())
            subCard.Need("Selected").Active = index == selected;
        m_onClickSubCard(floorID);
    }
}
