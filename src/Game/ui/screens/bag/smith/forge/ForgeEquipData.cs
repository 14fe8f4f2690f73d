/*
 * Joins one drawing with the table rows that it points to, so that the forge's lists and panels
 * needn't look them up. The constructor resolves the reward, the equipment type and level, and the
 * costs, and the getters then read these stored values. Only the conditions are picked on demand,
 * into a list that the caller owns.
 */
using brav.vrk.battle.logic.reward.etc;
using Engine.Graphics;

namespace game.ui.uidata.bag;

/// <summary>A drawing as the forge lists it: its result, costs and conditions.</summary>
public sealed class ForgeEquipData
{
    public readonly byte quality; // ITEM_QUALITY_TYPE
    public readonly byte difficultFilterType;

    private readonly DrawingInfo m_drawing;
    private readonly RewardNameInfo m_rewardNameInfo;
    /// <summary>
    /// Keeps the order of the drawing's cost list; getCostItem counts by this order and not by the
    /// position among all costs.
    /// </summary>
    private readonly List<CostItem> m_costItemList = [];
    /// <summary>
    /// Holds a single cost: if the list has several in gold or diamonds, the last one stays.
    /// </summary>
    private readonly CostDetail? m_currencyCost;
    /// <summary>
    /// ET_COUNT stands for a result that isn't equipment. isEquip relies on it, and the type strips
    /// list only types below it.
    /// </summary>
    private readonly EQUIP_TYPE m_equipType = EQUIP_TYPE.ET_COUNT;
    /// <summary>
    /// Stays 0 for other items, so the forge's level check doesn't hold them back.
    /// </summary>
    private readonly int m_equipLevel;

    public ForgeEquipData(DrawingInfo drawing)
    {
        m_drawing = drawing;
        m_rewardNameInfo = RewardGroupReader.getInstance().getServerRewardGroupLevelItem((uint)drawing.rewardID).nameInfo;
        quality = m_rewardNameInfo.quality;
        difficultFilterType = drawing.difficultFilterType;
        // Only a reward that creates equipment carries a generation rule to look up; for others
        // the defaults above remain.
        if (m_rewardNameInfo.descType == (byte)REWARD_DESC_TYPE.RDT_EQUIP_CREATE)
            (m_equipType, m_equipLevel) = describeEquip(m_rewardNameInfo.descEquipGenerateID);

        foreach (CostDetail cost in drawing.costList)
        {
            // Costs of other types are left out. An item missing from the table is replaced by the
            // error item, so its count is still asked for.
            var type = (DRAWING_FORGE_COST_TYPE)cost.costItemType;
            if (type is DRAWING_FORGE_COST_TYPE.DFCT_GCASH or DRAWING_FORGE_COST_TYPE.DFCT_MCASH)
                m_currencyCost = cost;
            else if (type == DRAWING_FORGE_COST_TYPE.DFCT_ITEM)
                m_costItemList.Add(
                    new(ItemReader.getInstance().getItem((uint)cost.costItem) ?? Item.getErrorItemInfo(), cost.costItemCount));
        }
    }

    public static int compare(ForgeEquipData lhs, ForgeEquipData rhs) => lhs.getID().CompareTo(rhs.getID());

    public uint getID() => m_drawing.id;

    public string getName() => m_drawing.name.getText() ?? "";

    public RewardNameInfo getRewardNameInfo() => m_rewardNameInfo;

    public bool isEquip() => m_equipType != EQUIP_TYPE.ET_COUNT;

    public EQUIP_TYPE getEquipType() => m_equipType;

    public int getLevel() => m_equipLevel;

    /// <summary>Returns DFCT_ITEM when the drawing costs neither gold nor diamonds.</summary>
    public DRAWING_FORGE_COST_TYPE getCostType() =>
        (DRAWING_FORGE_COST_TYPE?)m_currencyCost?.costItemType ?? DRAWING_FORGE_COST_TYPE.DFCT_ITEM;

    public int getCostCount() => m_currencyCost?.costItemCount ?? 0;

    public CostDetail? getCurrencyCost() => m_currencyCost;

    public string getIcon() => EquipIconUtils.getSpriteNameByEquipType(m_equipType);

    /// <summary>Returns null past the last material.</summary>
    public CostItem? getCostItem(int index) => m_costItemList.ElementAtOrDefault(index);

    /// <summary>Refills the list with the drawing's conditions of one type.</summary>
    public void updateConditions(List<ConditionDetail> conditions, DRAWING_CONDITION_TYPE type)
    {
        // Cleared first so that one list can serve many drawings; whatever it held from the last
        // call is lost.
        conditions.Clear();
        conditions.AddRange(m_drawing.conditions.Where(condition => condition.conditionType == (int)type));
    }

    private static (EQUIP_TYPE Type, int Level) describeEquip(uint generateID)
    {
        // The reward names a rule, and the rule names an item. The type comes from the item but
        // the level from the rule. Both rows must exist, and the asserts report the ID that has
        // none.
        EquipGenerateRuleInfo? rule = EquipGeneraterRuleReader.getInstance().getItem(generateID);
        debuger.assert(rule != null, $"没有这个生成ID{generateID}");
        ItemInfo? info = ItemReader.getInstance().getItem(rule.itemID);
        debuger.assert(info != null, $" itemID no ItemInfo :{rule.itemID}");
        return ((EQUIP_TYPE)info.body.equip.type, rule.level);
    }

    public sealed class CostItem(ItemInfo itemInfo, int costCount)
    {
        public readonly ItemInfo m_itemInfo = itemInfo;

        public int getCostCount() => costCount;

        public string getIcon() => m_itemInfo.icon;

        public Color getColor() => ItemUIUtils.getItemNameColor(m_itemInfo.quality);
    }
}
