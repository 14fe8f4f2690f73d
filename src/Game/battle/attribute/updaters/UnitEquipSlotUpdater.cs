using static ProtoC.EQUIP_DETAIL_TYPE;

namespace brav.vrk.battle.logic.attribute;

/// <summary>What the item in one slot contributes, with a child node for each contribution.</summary>
public sealed class UnitEquipSlotUpdater(BattleUnit owner, EQUIP_SLOT_TYPE slotType) : EquipAttributeUpdater(owner, slotType)
{
    private readonly List<EquipAttributeUpdater> m_unUsedUpdaterList = [];
    private readonly EquipAffixUpdater m_affixUpdater = new(owner, slotType);

    public override void refresh()
    {
        reset();
        clearChild();
        if (getEquip() is not { } item)
            return;

        Item.BODY.Equip equip = item.body.equip;
        var level = (byte)equip.level;
        if (isDualWielded(item))
            calcAttr_specialWeapon(equip.presetAttrList);
        else
            calcAttr(equip.presetAttrList);
        calcAttr(equip.randomAttrList);
        calcAddtionArmor(item.getGenerateInfo().armor);
        calcSkillStrength(equip.presetSkillStrength);
        calcSkillStrength(equip.randomSkillStrength);
        calcEquipAbility(equip.presetAbilitytList);
        calcEquipAbility(equip.randomAbilitytList);
        calcBuff(equip.presetBuffList, level);
        calcBuff(equip.randomBuffList, level);
        foreach (EquipEntry entry in equip.curseEquipEntryList)
            calcCurse(entry, level);
        calcAndAddAffixUpdater(item);
    }

    public override bool checkValidImp(BattleAttribute attr) => getEquip()?.body.equip.checkWearCondition(m_owner) ?? false;

    public override void setValidImp(bool flag) => m_owner.equip.setSlotValid(m_slotType, flag);

    private static bool isElementWeapon(SubItemAttr part, ItemAttr attr) =>
        attr.type == (byte)ITEM_ATTR_TYPE.IAT_DAMAGE
        && part.valueType == (byte)VALUE_TYPE.VT_FIX
        && (BATTLE_ATTRIBUTE_TYPE)part.type is >= BATTLE_ATTRIBUTE_TYPE.FLAME_MIN_DMG and <= BATTLE_ATTRIBUTE_TYPE.DARK_MAX_DMG;

    /// <summary>Whether this is a main weapon without physical damage, held together with a second weapon.</summary>
    private bool isDualWielded(Item item) =>
        m_slotType == EQUIP_SLOT_TYPE.EST_MAIN_WEAPON
        && m_owner.equip.getEquip(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON) is { } offHand
        && offHand.getInfo().body.equip.type != (byte)EQUIP_TYPE.ET_SHIELD
        && item.getGenerateInfo().damageList is null or [] or [0, ..];

    private string getEquipInfo(string detail) => $"槽位 {m_slotType}, 装备名称: {getEquip()!.getInfo().name.getText()}{detail}";

    /// <summary>Adds the next child, reusing the nodes of earlier refreshes.</summary>
    private EquipAttributeUpdater addUnusedUpdater()
    {
        int index = getChildCount();
        if (index == m_unUsedUpdaterList.Count)
            m_unUsedUpdaterList.Add(new(m_owner, m_slotType));
        addChild(m_unUsedUpdaterList[index]);
        return m_unUsedUpdaterList[index];
    }

    private void calcAttr(List<ItemAttr> attrs)
    {
        foreach (ItemAttr attr in attrs)
            addUnusedUpdater().appendAttr(attr, getEquipInfo("装备属性-一般属性"));
    }

    private void calcAttr_specialWeapon(List<ItemAttr> attrs)
    {
        int percent = GlobalConfigReader.getInstance().dual_wield_main_damage;
        foreach (ItemAttr attr in attrs)
        {
            ItemAttr raised = attr.takeCopy();
            foreach (SubItemAttr part in raised.subItemAttr)
                if (isElementWeapon(part, raised))
                    part.value += (ushort)(percent * part.value / 100);
            addUnusedUpdater().addAndRelease(raised, getEquipInfo(" 装备属性-特殊武器"));
        }
    }

    private void calcAddtionArmor(int armor) =>
        addUnusedUpdater().appendAttr(BATTLE_ATTRIBUTE_TYPE.ARMOR, armor, getEquipInfo("装备属性-护甲计算"));

    private void calcSkillStrength(List<SkillStrength> strengths)
    {
        foreach (SkillStrength strength in strengths)
            addUnusedUpdater().appendSkillStrength(
                strength.skillID, strength.strengthType, strength.value, getEquipInfo("装备属性-技能强化"));
    }

    private void calcEquipAbility(List<EquipAbility> abilities)
    {
        foreach (EquipAbility ability in abilities)
            addUnusedUpdater().appendAbility((int)ability.abilityID, ability.level, additionValue: 0, getEquipInfo("装备属性-能力"));
    }

    private void calcBuff(List<int> buffIDs, byte level)
    {
        foreach (int buffID in buffIDs)
            addUnusedUpdater().appendBuff(buffID, level, getEquipInfo("装备属性-BUFF"), layerCount: 1);
    }

    private void calcCurse(EquipEntry entry, byte level)
    {
        EquipEntry.BODY body = entry.body;
        switch ((EQUIP_DETAIL_TYPE)entry.detailType)
        {
            case EDT_ATTR:
                addUnusedUpdater().appendAttr(body.attribute.attr, getEquipInfo("装备属性-诅咒属性"));
                break;
            case EDT_ABILITY:
                addUnusedUpdater().appendAbility(
                    body.ability.abilityID, body.ability.level, additionValue: 1, getEquipInfo("装备属性-诅咒能力"));
                break;
            case EDT_SKILL_STRENGTH:
                EquipEntry.BODY.SkillStrength strength = body.skillStrength;
                addUnusedUpdater().appendSkillStrength(
                    strength.skillID, strength.strengthType, strength.value, getEquipInfo("装备属性-诅咒技能强化"));
                break;
            case EDT_BUFF:
                addUnusedUpdater().appendBuff(body.buff.buffID, level, getEquipInfo("装备属性-诅咒BUFF"), layerCount: 1);
                break;
        }
    }

    private void calcAndAddAffixUpdater(Item item)
    {
        addChild(m_affixUpdater);
        foreach (EquipAffix affix in item.body.equip.randomAffixList)
            addAffix(item, affix);
    }

    private void addAffix(Item item, EquipAffix affix)
    {
        int[] values = AffixLevelReader.getInstance().getValues(affix.affixID, item, affix.level);
        EquipEntry.BODY body = affix.data.body;
        switch ((EQUIP_DETAIL_TYPE)affix.data.detailType)
        {
            case EDT_ATTR:
                ItemAttr raised = body.attribute.attr.takeCopy();
                for (var i = 0; i < Math.Min(values.Length, raised.subItemAttr.Count); i++)
                    raised.subItemAttr[i].value += values[i];
                m_affixUpdater.addAndRelease(raised, getEquipInfo("装备词缀属性"));
                break;
            case EDT_ABILITY:
                m_affixUpdater.appendAbility(body.ability.abilityID, body.ability.level, values[0], getEquipInfo("装备词缀能力"));
                break;
            case EDT_SKILL_STRENGTH:
                EquipEntry.BODY.SkillStrength strength = body.skillStrength;
                m_affixUpdater.appendSkillStrength(
                    strength.skillID, strength.strengthType, strength.value + values[0], getEquipInfo("装备词缀 技能强化"));
                break;
            case EDT_BUFF:
                m_affixUpdater.appendBuff(body.buff.buffID, buffLevel: 1, getEquipInfo("装备词缀BUFF"), layerCount: 1);
                break;
        }
    }
}
