/*
 * Fills a fixed set of rows, one for each child the grid has at construction, with the ranking
 * entries in the order they come.
 */
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.wujin;

/// <summary>The fastest passes of a checkpoint.</summary>
public sealed class LevelRandking(Node grid)
{
    private readonly Detail[] m_rows = [.. grid.Children.Select(static row => new Detail(row))];

    public void update(List<LevelRankData> ranking)
    {
        // Walks the rows rather than the entries: surplus entries are dropped, and a row without
        // an entry goes back to dashes. An empty list thus clears the table.
        foreach (var (index, row) in m_rows.Index())
            row.setData(ranking.ElementAtOrDefault(index));
    }

    private sealed class Detail(Node row)
    {
        private readonly Label m_name = row.Need<Label>("Name");
        private readonly Label m_time = row.Need<Label>("Time");
        private readonly Sprite m_weapon = row.Need<Sprite>("WeaponType");

        public void setData(LevelRankData? entry)
        {
            m_name.Text = entry?.nickname.ToString() ?? "--";
            m_time.Text = entry == null ? "--:--:--" : time.getTimeStr((uint)entry.usedTime);
            m_weapon.SpriteName = entry == null
                ? ""
                : BagUIUtils.getCombineWeaponTypeSprite((WEAPON_COMBINED_TYPE)entry.weaponType) ?? "";
        }
    }
}
