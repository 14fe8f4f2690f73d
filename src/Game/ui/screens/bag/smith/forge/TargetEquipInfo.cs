/*
 * Fills the panel for the selected drawing and answers whether its materials and boss conditions
 * are met. setData stores the drawing and draws everything; updateMaterials alone is enough when
 * only the owned counts have changed. The checks read what these calls left behind, so they speak
 * for the drawing set last and need a refresh after the bag changes.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Shows the selected drawing's result, costs and boss conditions.</summary>
internal sealed class TargetEquipInfo
{
    private const int MATERIAL_CNT = 5;
    /// <summary>
    /// Label markup: a colour tag holds until the next [-].
    /// </summary>
    private const string WHITE = "[FFFFFF]";
    private const string RED = "[FF0000]";
    private const string GREEN = "[00FF00]";

    private readonly Node m_go;
    private readonly EquipName m_equipName;
    private readonly EquipItem m_equipItem;
    private readonly UIMaterial[] m_UImaterials;
    private readonly Grid m_materialGrid;
    private readonly Label m_condition;
    private readonly Sprite m_priceIcon;
    private readonly Label m_price;
    /// <summary>
    /// Filled by showBossCondition and read again by checkBoss when the player commits.
    /// </summary>
    private readonly List<ConditionDetail> m_bossConditions = [];

    public TargetEquipInfo(Node go, Action<ForgeEquipData> onClickEquipHandle, Action<ItemInfo> onClickMaterialHandle)
    {
        m_go = go;
        m_equipName = new EquipName(go.Need("EquipName"));
        // The drawing is read at the tap, not here, where it is still null. The panel is hidden
        // whenever it is null, so a tap finds one.
        m_equipItem = new EquipItem(go.OnClick("EquipItem", () => onClickEquipHandle(drawing!)));
        m_materialGrid = go.Need<Grid>("Materials");
        m_UImaterials = m_materialGrid.Node.numbered("Item", MATERIAL_CNT, item => new UIMaterial(item, onClickMaterialHandle));
        m_condition = go.Need<Label>("Condition");
        m_priceIcon = go.Need<Sprite>("Price/Icon");
        m_price = go.Need<Label>("Price/Num");
    }

    /// <summary>Null while the panel is hidden.</summary>
    public ForgeEquipData? drawing { get; private set; }

    public void setData(ForgeEquipData? data, BattleUnit hero, BagUIData.OpenForgeType forgeType)
    {
        // Set first because updateMaterials reads the property, not the parameter.
        drawing = data;
        m_go.Active = data != null;
        // Leaves the old materials and boss conditions in place, so callers test the drawing
        // before they trust the checks.
        if (data == null)
            return;
        var reward = data.getRewardNameInfo();
        m_equipName.setData(data);
        m_equipItem.setData(reward.atlasType, reward.icon, ItemUIUtils.getItemQualityColor(reward.quality));
        // A drawing without a currency cost shows the gold icon and 0.
        m_priceIcon.SpriteName = data.getCostType() == DRAWING_FORGE_COST_TYPE.DFCT_MCASH ? "UI_Diamond" : "UI_Gold";
        m_price.setNumber(data.getCostCount());
        showBossCondition(data, hero);
        updateMaterials(hero, forgeType);
        UIParticle.playParticle(m_go, UIParticle.Type.IDLE);
    }

    public void updateMaterials(BattleUnit hero, BagUIData.OpenForgeType forgeType)
    {
        // Slots past the last material get null and hide; with no drawing they all do.
        for (var i = 0; i < m_UImaterials.Length; i++)
            m_UImaterials[i].setData(drawing?.getCostItem(i), hero, forgeType);
        // Runs after the slots are shown or hidden, so that the layout goes by the current ones.
        m_materialGrid.Reposition();
    }

    /// <summary>
    /// Hidden slots count as enough, so a drawing with two materials depends on two slots only.
    /// </summary>
    public bool checkMaterials() => m_UImaterials.All(static material => material.isEnough);

    public bool checkBoss(BattleUnit hero) => hero.conditionControl.checkCondition(m_bossConditions);

    public void showResult() => UIParticle.playParticle(m_go, UIParticle.Type.ACTIVE);

    private void showBossCondition(ForgeEquipData data, BattleUnit hero)
    {
        // The list must be refilled before the lines below use it for the visibility and the text.
        data.updateConditions(m_bossConditions, DRAWING_CONDITION_TYPE.DCT_KILLBOSS);
        m_condition.Node.Active = m_bossConditions.Count > 0;
        // Each boss is judged alone to colour its name, white when its condition is met and red
        // when not, while checkBoss passes the whole list at once.
        m_condition.Text = BagStringTable.ForgeEquip_SingleDefeat.getText() + string.Concat(
            from condition in m_bossConditions
            let color = hero.conditionControl.checkCondition(condition) ? WHITE : RED
            select $"{color}{UnitReader.getInstance().getItem((uint)condition.conditionValue)?.name.getText()}[-]  ");
    }

    private sealed class EquipItem(Node go)
    {
        private readonly Sprite m_icon = go.Need<Sprite>("Icon");
        private readonly Sprite m_quality = go.Need<Sprite>("Quality");

        public void setData(byte atlasType, string icon, Color frameColor)
        {
            ItemUIUtils.setIcon(m_icon, icon, (UIATLAS_TYPE)atlasType);
            m_quality.Color = frameColor;
        }
    }

    private sealed class UIMaterial
    {
        private readonly Node m_go;
        private readonly EquipItem m_equipItem;
        private readonly Label m_label;
        private ForgeEquipData.CostItem? m_cost;

        public UIMaterial(Node go, Action<ItemInfo> onClickHandle)
        {
            m_go = go;
            // The cost is read at the tap, so one handler serves whichever material the slot
            // shows. A slot without a cost is hidden.
            m_equipItem = new EquipItem(go.OnClick("EquipItem", () => onClickHandle(m_cost!.m_itemInfo)));
            m_label = go.Need<Label>("Label");
        }

        /// <summary>Also true while no material is shown.</summary>
        public bool isEnough { get; private set; }

        public void setData(ForgeEquipData.CostItem? cost, BattleUnit hero, BagUIData.OpenForgeType forgeType)
        {
            m_cost = cost;
            m_go.Active = cost != null;
            // Set before the early return, so that an empty slot never blocks checkMaterials.
            isEnough = true;
            if (cost == null)
                return;
            var info = cost.m_itemInfo;
            // Adds up the hero's bag and the account's warehouse; with no account the warehouse
            // counts as 0. With 3 in the bag, 4 in the warehouse and a cost of 5, the label reads
            // 7/5 and the 7 is white.
            var owned = hero.asHero().bag.getItemSum(info.id) + (LocalPlayer.account?.warehouseControl.getItemSum(info.id) ?? 0);
            // The guild forge differs only in the colour of the required count; the sum and the
            // check are the same.
            var costColor = forgeType == BagUIData.OpenForgeType.Guild ? GREEN : WHITE;
            isEnough = owned >= cost.getCostCount();
            m_equipItem.setData(info.atlasType, cost.getIcon(), cost.getColor());
            m_label.Text = $"{(isEnough ? WHITE : RED)}{owned}[-]/{costColor}{cost.getCostCount()}[-]";
        }
    }
}
