/*
 * Shows up to five abilities of a boss, one per row, each with its gems and text. setData pairs
 * the ids with the rows in order, and a row switches itself on once its ability is found.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The first compass abilities of a boss.</summary>
public sealed class BossAbilityTips(Node go) : BaseTips<List<uint>>(go)
{
    private const int ABILITY_CNT = 5;

    private readonly BossAbilityInfo[] m_bossAbilityInfos =
        go.Need("Anchor/Info").numbered("Info", ABILITY_CNT, static row => new BossAbilityInfo(row));

    protected override void setData(List<uint> ids)
    {
        if (ids.Count == 0)
            hide();
        // Zip stops at the shorter side: seven ids fill five rows, and two ids fill two. An empty
        // list, hidden above, runs no step.
        foreach (var (row, id) in m_bossAbilityInfos.Zip(ids))
            row.setData(id);
    }

    private sealed class BossAbilityInfo(Node go)
    {
        private readonly GemRow m_gems = new(go.Need("requirement"));
        private readonly Label m_explain = go.Need<Label>("explain");

        public void setData(uint id)
        {
            // No unit is passed, so the description comes without the value at a unit's level.
            if (CompassAbility.find(id, unit: null) is not { } ability)
                return;
            go.Active = true;
            m_gems.setGems(id);
            m_explain.Text = $"{ability.name}  {ability.desc}";
        }
    }
}
