using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.battle;

namespace game.ui.uidata.rank;

/// <summary>What every row of a player ranking shows: the place, and the name in the colour of the player's season card.</summary>
public abstract class RankRow(Node row)
{
    private const int MEDAL_COUNT = 3;

    private readonly Label m_ranking_lbl = row.Need<Label>("RankNum");
    private readonly Label m_name_lbl = row.Need<Label>("RoleName");
    private readonly Sprite m_medal = row.Need<Sprite>("Medal");

    protected void showPlayer(int ranking, string name, byte card)
    {
        m_ranking_lbl.setNumber(ranking);
        m_name_lbl.Text = name;
        m_name_lbl.Color = ItemUIUtils.hexToColor(BattleUIUtils.getChatContentColorByCardLevel(card));
        m_medal.Enabled = ranking <= MEDAL_COUNT;
        if (m_medal.Enabled)
            m_medal.SpriteName = $"ic_no{ranking}";
    }
}
