using System.Numerics;
using brav.vrk.battle.logic.attribute;
using static game.ui.uidata.battle.CommitUIData;

namespace game.ui.uidata.bag;

/// <summary>How items and what they cost and give are put into words and pictures.</summary>
public static partial class BagUIUtils
{
    [Pending]
    public static string getRandomAttrString(ItemGenerateAttrDetail detail, int addition, int addition2) => "";

    /// <summary>A value in whole units, or in percent for what is stored in thousandths shown as percent.</summary>
    public static int getAttributeValue(VALUE_TYPE type, int value) => type switch
    {
        VALUE_TYPE.VT_FIX_THOUSAND => value / 1000,
        VALUE_TYPE.VT_PERMILLAGE => value / 10,
        _ => value,
    };

    /// <summary>As players know it; the identifier for an attribute that is never shown.</summary>
    public static string getAttributeName(byte type) =>
        AttributeSortInfoReader.getInstance().getAttributInfo((BATTLE_ATTRIBUTE_TYPE)type)?.CHN_name.getText()
        ?? ((BATTLE_ATTRIBUTE_TYPE)type).ToString();

    /// <summary>The lines that tell a magic block's attributes at a level.</summary>
    /// <param name="generateID">Only those of one origin; 0 for all.</param>
    [Pending]
    public static string getMokuaiAttr(PyxoArray<MokuaiAttr> attrs, byte level, bool useBBCode, uint generateID = 0) => "";

    /// <param name="data">What the kind of tip shows.</param>
    [Pending]
    public static void showTip(Tip type, object? data, Vector3 position, BattleUnit? unit, string tipDesc) { }

    /// <summary>Hides the tip about an item that is open.</summary>
    [Pending]
    public static void hideTip() { }

    /// <summary>Whether the item can be held in a hand, shields included.</summary>
    public static bool isWeapon(Item? item) =>
        EquipControl.fitsSlot(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, item) || EquipControl.fitsSlot(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON, item);

    /// <summary>The picture of a currency; empty for what isn't one.</summary>
    public static string getCostIconByCostType(DRAWING_FORGE_COST_TYPE type) => getCashItem(type)?.icon ?? "";

    /// <summary>The kind of confirmation dialog that shows a price in this currency.</summary>
    public static CommitType getCommitCostType(DRAWING_FORGE_COST_TYPE type) => type switch
    {
        DRAWING_FORGE_COST_TYPE.DFCT_MCASH => CommitType.MCASH,
        DRAWING_FORGE_COST_TYPE.DFCT_TOKEN => CommitType.TCASH,
        _ => CommitType.GCASH,
    };

    /// <summary>The item that a price is paid in, or the one that stands for its currency.</summary>
    public static ItemInfo? getCostItemInfo(CostDetail cost) => (DRAWING_FORGE_COST_TYPE)cost.costItemType == DRAWING_FORGE_COST_TYPE.DFCT_ITEM
        ? ItemReader.getInstance().getItem((uint)cost.costItem)
        : getCashItem((DRAWING_FORGE_COST_TYPE)cost.costItemType);

    private static ItemInfo? getCashItem(DRAWING_FORGE_COST_TYPE type)
    {
        var config = GlobalConfigReader.getInstance();
        return ItemReader.getInstance().getItem(type switch
        {
            DRAWING_FORGE_COST_TYPE.DFCT_GCASH => config.ui_gold_id,
            DRAWING_FORGE_COST_TYPE.DFCT_MCASH => config.ui_diamond_id,
            DRAWING_FORGE_COST_TYPE.DFCT_TOKEN => config.ui_token_id,
            DRAWING_FORGE_COST_TYPE.DFCT_FCASH => config.ui_fCash_id,
            DRAWING_FORGE_COST_TYPE.DFCT_GUILDCASH => config.ui_guildCash_id,
            DRAWING_FORGE_COST_TYPE.DFCT_AMULET_FRAGMENT => config.ui_amulet_fragment_id,
            DRAWING_FORGE_COST_TYPE.DFCT_AMULET_EXP => config.ui_amulet_exp_id,
            _ => 0,
        });
    }
}
