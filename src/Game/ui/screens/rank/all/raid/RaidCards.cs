/*
 * Drives a two-level menu of raids and their floors and reports the floor chosen. initRaidCard
 * fills the cards and selects the first; selecting a card moves the one shared sub-card group
 * under it, refills it with that raid's levels and selects the first of them. Selecting a sub-card
 * reports its floor through the callback, unless that floor is already current. The current card
 * and floor are remembered between calls, so reset has to come before initRaidCard if the first
 * choice is to be reported anew.
 */
using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.guild;

namespace game.ui.uidata.rank;

/// <summary>The column of raids that have a ranking. The selected card unfolds into a sub-card for each floor.</summary>
public sealed class RaidCards
{
    private const int NONE = -1;

    private readonly Table m_table;
    private readonly GrowingRows<Node> m_cardGroup;
    private readonly GrowingRows<Node> m_subCards;
    private readonly Grid m_subCardGroup;
    private readonly Action<uint> m_onClickSubCard;
    private List<MPRaidInfo> m_raids = [];
    private int m_curIndex = NONE;
    /// <summary>
    /// Null until a floor has been reported, so that the first choice differs from it whatever its
    /// id.
    /// </summary>
    private uint? m_curFloorID;

    /// <param name="onClickSubCard">Gets the newly chosen floor.</param>
    public RaidCards(Node table, Action<uint> onClickSubCard)
    {
        m_table = table.Need<Table>();
        m_onClickSubCard = onClickSubCard;
        m_subCardGroup = table.Need<Grid>("QuyuTitle/SubPoint/subPointGroup");
        m_subCards = new GrowingRows<Node>(m_subCardGroup.Node, (subCard, index) => subCard.OnClick("", () => clickSubCard(index)));
        m_cardGroup = new GrowingRows<Node>(table, bindCard);
    }

    public void reset()
    {
        // With index 0 still stored, onClickCard(0) would return early and leave the sub-cards and
        // the floor as they were.
        m_curIndex = NONE;
        m_curFloorID = null;
    }

    /// <summary>Lists the raids, the last of the table first, and selects the first card.</summary>
    public void initRaidCard()
    {
        m_raids = [.. RaidRankings.listRaids()];
        m_cardGroup.show(m_raids, static (card, raid) => card.Need<Label>("Label").Text = raid.name);
        if (m_raids.Count > 0)
            onClickCard(0);
    }

    private Node bindCard(Node card, int index)
    {
        card.OnClick("Sprite", () => onClickCard(index));
        return card;
    }

    private void onClickCard(int index)
    {
        if (index == m_curIndex)
            return;
        // Set before clickSubCard(0) below, which looks up its floor in the raid at this index.
        m_curIndex = index;
        // Only one group exists, so moving it here also folds up the card that held it before.
        m_subCardGroup.Node.SetParent(m_cardGroup.shown[index].Need("SubPoint"));
        m_subCardGroup.Node.LocalPosition = Vector3.Zero;
        m_subCards.show(m_raids[index].levels, static (subCard, level) => subCard.Need<Label>("Label").Text = level.name);
        // The sub-cards are placed first, so that the table is then arranged around the unfolded
        // group.
        m_subCardGroup.Reposition();
        clickSubCard(0);
        m_table.Reposition();
    }

    private void clickSubCard(int selected)
    {
        var floorID = m_raids[m_curIndex].levels[selected].floor;
        if (floorID == m_curFloorID)
            return;
        m_curFloorID = floorID;
        foreach (var (index, subCard) in m_subCards.shown.Index())
            subCard.Need("Selected").Active = index == selected;
        m_onClickSubCard(floorID);
    }
}
