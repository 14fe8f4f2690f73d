/*
 * Finds the gold and the material in a price list, shows their counts and works out whether the
 * hero can pay both. Details call setCosts when they fill a bench, and with null when they empty
 * it.
 */
using Engine;
using Engine.Widgets;
using static ProtoC.DRAWING_FORGE_COST_TYPE;

namespace game.ui.uidata.bag;

/// <summary>A commit button that shows its price: gold and at most one material.</summary>
public sealed class PriceButton(Node go) : CommitButton(go)
{
    private readonly Table m_commitTable = go.Need<Table>("Table");
    private readonly Label m_gCash_Value = go.Need<Label>("Table/GCashValue");
    private readonly Sprite m_material_Icon = go.Need<Sprite>("Table/MaterialIcon");
    private readonly Label m_material_Value = go.Need<Label>("Table/MaterialValue");

    /// <param name="costs">Null hides the button.</param>
    public void setCosts(List<CostDetail>? costs, BattleUnit? hero)
    {
        var gold = findCost(costs, DFCT_GCASH);
        var material = findCost(costs, DFCT_ITEM);
        setActive(costs != null);
        m_gCash_Value.Text = $"{gold?.costItemCount ?? 0}";
        m_material_Icon.Node.Active = m_material_Value.Node.Active = material != null;
        if (material != null)
        {
            m_material_Icon.showCostIcon(material);
            m_material_Value.Text = $"{material.costItemCount}";
        }
        m_commitTable.Reposition();
        // A list with neither gold nor a material counts as unaffordable, and so does null,
        // whatever checkCost says. Toasts are off because this runs on a redraw, not on a tap.
        setAffordable((gold ?? material) != null && canPay(gold) && canPay(material));

        bool canPay(CostDetail? cost) => BagUIUtils.checkCost(cost, hero, showToast: false);
    }

    private static CostDetail? findCost(List<CostDetail>? costs, DRAWING_FORGE_COST_TYPE type)
    {
        // A null list gives no match, and so null. Of several matches, just the first would be
        // shown and checked.
        var matches = costs?.FindAll(cost => cost.costItemType == (int)type) ?? [];
        debuger.assert(matches.Count <= 1, $"a price has more than one entry of type {type}");
        return matches.FirstOrDefault();
    }
}
