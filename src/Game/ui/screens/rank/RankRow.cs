using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.rank;

/// <summary>What every row of a player ranking shows: the place, and the name in the colour of the player's season card.</summary>
public abstract class RankRow(Node row)
{
    protected const string NO_VALUE = "--";

    private readonly RankPlace m_place = new(row.Need<Label>("RankNum"), row.Need<Sprite>("Medal"));
    private readonly Label m_name_lbl = row.Need<Label>("RoleName");

    protected void showPlayer(int ranking, string name, byte card)
    {
        m_place.show(ranking);
        m_name_lbl.Text = name;
        m_name_lbl.Color = BattleUIUtils.getNameColorByCardLevel(card);
    }
}
