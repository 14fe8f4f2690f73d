/*
 * Fills the rows of a scrolling tip from one concrete piece of equipment and the unit that owns
 * it. The constructor binds the labels and the two lock buttons; setData then writes the rows from
 * the name down to the explanation, and EquipTips extends it. Lines of the attribute rows gather
 * in the inherited m_builder, and buildText hands them to their label before the next row begins.
 * setData also keeps the item's id, which a later click on a lock button puts into its command.
 */
using brav.vrk.battle.logic.equip;
using brav.vrk.item.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// The body of an equipment tip: name, requirements, attributes and skills. The player's own pieces can be locked here in the camp.
/// </summary>
public abstract class BaseEquipTips : ScrollingTips<EquipOrigin>
{
    public static readonly Color UNWEARABLE = ItemUIUtils.hexToColor("C82828FF");
    public static readonly Color WEARABLE = ItemUIUtils.hexToColor("6893AEFF");

    private readonly Label m_name;
    private readonly Label m_requirement;
    private readonly Label m_preset_attr_abbility;
    private readonly AffixUIComponent m_affixUIcomponent;
    private readonly Node m_divider0;
    private readonly Label m_random_attr_abbility;
    private readonly Label m_curse_attr;
    private readonly Label m_skill;
    private readonly Label m_explain;
    private readonly Node m_lock_go;
    private readonly Node m_unlock_go;
    private readonly Node m_rim_go;
    private string m_uuid = "";

    protected BaseEquipTips(Node go) : base(go)
    {
        var info = m_info.Node;
        m_name = go.Need<Label>("Anchor/Scroll View/name");
        m_requirement = info.Need<Label>("requirement");
        m_preset_attr_abbility = info.Need<Label>("preset_attr_abbility");
        m_affixUIcomponent = new AffixUIComponent(info);
        m_divider0 = info.Need("divider0");
        m_random_attr_abbility = info.Need<Label>("random_attr_abbility");
        m_curse_attr = info.Need<Label>("curse_attr");
        m_skill = info.Need<Label>("skill");
        m_explain = info.Need<Label>("explain");
        // Both handlers read m_uuid when clicked, not when bound, so binding them once is enough
        // for whichever item is shown last.
        m_lock_go = m_name.Node.OnClick("lock", () => requestLock(true));
        m_unlock_go = m_name.Node.OnClick("unlock", () => requestLock(false));
        m_rim_go = m_name.Node.Need("rim");
    }

    /// <summary>
    /// Without the null test, a missing owner would count as the player whenever LocalPlayer.hero
    /// is null too.
    /// </summary>
    protected static bool checkIsMine(BattleUnit? unit) => unit != null && unit == LocalPlayer.hero;

    protected override void setData(EquipOrigin origin)
    {
        var item = origin.m_item;
        var owner = origin.m_owner;
        var equip = item.body.equip;
        var rule = item.getGenerateInfo();
        // The requirements and the damage lines below are both read from this rule, so an item
        // must have one.
        debuger.assert(rule != null, $"itemID: {item.id}, generateInfo is null");
        m_uuid = item.getUuid();
        updateLock(item, owner);
        m_rim_go.Active = equip.curseType != (byte)EQUIP_CURSE_TYPE.ECT_NONE;

        setLine(m_name, $"{ItemUIUtils.getNameWithSingleAffix(item)} Lv.{equip.level}");
        m_name.Color = ItemUIUtils.getItemNameColor(item);
        // The owner's condition rate is a percentage: a required value of 50 at a rate of 80 is
        // shown as 40.
        setLineUnlessEmpty(m_requirement, EquipLines.getRequirements(rule, equip.getConditionRate(owner)));
        m_requirement.Color = equip.checkAttrRequirements(owner) ? WEARABLE : UNWEARABLE;

        m_builder.addDamageAndArmor(rule, TipsStringTable.BaseEquipTips_Damage);
        addEntries(equip.presetAttrList, equip.presetAbilitytList, equip.presetSkillStrength, equip.presetBuffList);
        buildText(m_preset_attr_abbility);
        m_divider0.Active = m_affixUIcomponent.setData(item, owner);
        addEntries(equip.randomAttrList, equip.randomAbilitytList, equip.randomSkillStrength, equip.randomBuffList);
        buildText(m_random_attr_abbility);
        ItemUIUtils.getEquipCurseDesc(
            equip.curseType == (byte)EQUIP_CURSE_TYPE.ECT_PURIFICATION, equip.curseEquipEntryList, m_builder);
        buildText(m_curse_attr);

        var skillNames = equip.skillList.Select(static skill => BagUIUtils.getSkillName(skill.skillID));
        setLineUnlessEmpty(m_skill, string.Join(StringTable.getText("，"), skillNames));
        setLineUnlessEmpty(m_explain, item.getInfo().desc);
    }

    /// <summary>
    /// Appends one group of entries, preset or random, to m_builder. The caller must call buildText
    /// before adding the next group, or both would end up in the same label.
    /// </summary>
    private void addEntries(List<ItemAttr> attrs, List<EquipAbility> abilities, List<SkillStrength> strengths, List<int> buffs)
    {
        foreach (var attr in attrs)
            m_builder.addLine(BagUIUtils.getItemAttrString(attr));
        foreach (var ability in abilities)
            m_builder.addLineUnlessEmpty(BagUIUtils.getAbilityDesc((int)ability.abilityID));
        foreach (var strength in strengths)
            m_builder.addLine(BagUIUtils.getSkillStrengthString(strength.skillID, strength.strengthType, strength.value));
        foreach (var buffID in buffs)
            m_builder.addLineUnlessEmpty(BagUIUtils.getBuffDesc(buffID));
        // The closing note depends on abilities and buffs alone; a group with only attributes or
        // skill strengths doesn't get it.
        if (abilities.Count + buffs.Count > 0)
            m_builder.addLine(TipsStringTable.BaseEquipTips_CountOnce);
    }

    /// <summary>
    /// Shows at most one of the two buttons: unlock on a locked item, lock on an unlocked one. Both
    /// stay hidden on another unit's item and outside the lobby.
    /// </summary>
    private void updateLock(Item item, BattleUnit? owner)
    {
        var canLock = checkIsMine(owner) && LocalPlayer.isInLobby;
        m_lock_go.Active = canLock && !item.isLock;
        m_unlock_go.Active = canLock && item.isLock;
    }

    /// <summary>
    /// Sends the command without switching the buttons; that happens in updateLock, when setData
    /// runs again. The check stops a click from sending anything before an item's id is stored.
    /// </summary>
    private void requestLock(bool needLock)
    {
        if (m_uuid != "")
            Requests.send(new LockEquipCommand(new(m_uuid), needLock));
    }
}
