using System.Globalization;
using brav.vrk.battle.logic.skill.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>A skill at its level. With an owner it also shows the cost, the damage and the equipment that gives the skill.</summary>
public sealed class SkillTips(Node go) : BaseTips<EquipedSkill>(go)
{
    private readonly Sprite m_icon = go.Need<Sprite>("Anchor/Info/baseInfo/icon");
    private readonly Label m_name = go.Need<Label>("Anchor/Info/baseInfo/name");
    private readonly Label m_cost_cooldown = go.Need<Label>("Anchor/Info/baseInfo/cost_cooldown");
    private readonly Label m_tag = go.Need<Label>("Anchor/Info/tag");
    private readonly Label m_equipName = go.Need<Label>("Anchor/Info/equipName");
    private readonly Label m_explain = go.Need<Label>("Anchor/Info/explain");
    private readonly Label m_damage = go.Need<Label>("Anchor/Info/damage");

    protected override void resetActive()
    {
        base.resetActive();
        m_cost_cooldown.Node.Active = false;
    }

    protected override void setData(EquipedSkill skill)
    {
        setLine(m_name, BagUIUtils.getSkillName(skill.id));
        if (BagUIUtils.findSkill(skill.id) is not { } info)
            return;

        var numbers = new SkillNumbers(info, skill.level);
        ItemUIUtils.setIcon(m_icon, info.icon, UIATLAS_TYPE.UIAT_OTHER);
        setLine(m_tag, getTagString(info.skillTagList));
        setLineUnlessEmpty(m_explain, numbers.description);
        if (m_unit is not { } owner)
            return;
        setLine(m_cost_cooldown, $"{getCostString(info, skill.level, owner)}\n{getCoolDownString(skill.id, owner)}");
        numbers.addDamageLines(owner, m_builder);
        buildText(m_damage);
        // A skill that cools down can outlast the item that gave it.
        if (owner.equip.getEquip((EQUIP_SLOT_TYPE)skill.equipSlotIndex) is { } source)
            setLine(m_equipName, getEquipNameString(source));
    }

    private static string getTagString(List<ushort> tags) => string.Join(StringTable.getText("、"),
        from tag in tags
        where tag < (ushort)SKILL_TAG_TYPE.STT_COUNT
        let info = SkillTagReader.getInstance().getItem(tag)
        where info != null
        select info.displayName.getText());

    private static string getCostString(SkillInfo info, byte level, BattleUnit owner)
    {
        var type = (SKILL_COST_TYPE)info.baseCostType;
        debuger.assert(type is SKILL_COST_TYPE.SCT_MP or SKILL_COST_TYPE.SCT_HP, $"这个技能消耗类型不对,  {info.name}");
        var defaultCost = 0u;
        var cost = SkillControl.getSkillCost(info, level, owner, autoReduce: false, ref defaultCost);
        return $"{(type == SKILL_COST_TYPE.SCT_MP ? TipsStringTable.SkillTips_CostMP : TipsStringTable.SkillTips_CostHP)}: {cost}";
    }

    private static string getCoolDownString(ushort skillID, BattleUnit owner)
    {
        var seconds = Math.Round(BattleUIUtils.getUnitSkillCD(owner, skillID) / 1000m, 2, MidpointRounding.AwayFromZero);
        return string.Create(CultureInfo.InvariantCulture, $"{TipsStringTable.SkillTips_CoolDown}: {seconds:0.00}s");
    }

    private static string getEquipNameString(Item item)
    {
        var color = ItemUIUtils.ColorToHex(ItemUIUtils.getItemNameColor(item));
        return $"{TipsStringTable.SkillTips_From}[{color}]{item.getInfo().name}[-]";
    }
}
