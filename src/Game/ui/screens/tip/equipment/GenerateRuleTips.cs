/*
 * Describes what a generation rule can produce, as no concrete item exists yet. A subclass calls
 * setName for the heading and showRule with a rule's id; showRule fills requirements, attributes,
 * skills, suit and prayer rows in turn. The helpers share the inherited m_builder, so each must
 * hand its lines to a label before the next one adds its own. Reposition adds the suit row to the
 * layout.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// A tip about something that the player doesn't own yet. For equipment it shows the possible results of its generation rule.
/// </summary>
public abstract class GenerateRuleTips<TData> : ScrollingTips<TData>
{
    protected readonly SuitDetails m_suitDetails;
    protected readonly Label m_explain;

    private readonly Label m_name;
    private readonly Label m_requirement;
    private readonly Label m_preset_attr_abbility;
    private readonly Label m_random_attr_abbility;
    private readonly Label m_presetSkill;
    private readonly Label m_randomSkill;
    private readonly Node m_suitRow;
    private readonly Label m_tujian;

    protected GenerateRuleTips(Node go) : base(go)
    {
        var info = m_info.Node;
        m_name = info.Need<Label>("name");
        m_requirement = info.Need<Label>("requirement");
        m_preset_attr_abbility = info.Need<Label>("preset_attr_abbility");
        m_random_attr_abbility = info.Need<Label>("random_attr_abbility");
        m_presetSkill = info.Need<Label>("presetSkill");
        m_randomSkill = info.Need<Label>("randomSkill");
        m_suitRow = info.Need("suitDetails");
        m_suitDetails = new SuitDetails(m_suitRow);
        m_explain = info.Need<Label>("explain");
        m_tujian = info.Need<Label>("tujian");
        // There is no owner whose attributes could be checked, so the colour is set once here and
        // the row never turns to the unwearable one.
        m_requirement.Color = BaseEquipTips.WEARABLE;
    }

    protected void setName(string? name, byte quality)
    {
        setLine(m_name, name);
        m_name.Color = ItemUIUtils.getItemNameColor(quality);
    }

    /// <summary>Fills the rows from a generation rule. Does nothing for an unknown rule.</summary>
    protected void showRule(uint ruleID)
    {
        if (EquipGeneraterRuleReader.getInstance().getItem(ruleID) is not { } rule)
            return;
        setLine(m_requirement, EquipLines.getRequirements(rule));
        // These lines stay in m_builder until showPresetAttrs calls buildText, so damage and armor
        // share a label with the preset attributes. Keep the two calls together and in this order.
        m_builder.addDamageAndArmor(rule, $"{TipsStringTable.RewardItemTips_Damage}:");
        showPresetAttrs(rule.presetAttrList);
        // Preset attributes count towards the rule's totals, so they are subtracted. With totals
        // of 4 to 6 and 2 presets, the row reads 2~4.
        showRandomAttrCount(rule.attrMinCount - rule.presetAttrList.Count, rule.attrMaxCount - rule.presetAttrList.Count);
        showPresetSkills(rule.presetSkillList);
        showRandomSkills(rule.randomSkillList, rule.skillCount - rule.presetSkillList.Count);
        m_suitDetails.setData(rule.itemID, owner: null);
        setLineUnlessEmpty(m_explain, ItemReader.getInstance().getItem(rule.itemID)?.desc);
        setLineUnlessEmpty(m_tujian, EquipLines.getPray(rule.itemID));
    }

    protected override void Reposition()
    {
        // The suit row is a node filled by SuitDetails rather than a text line, so it is revealed
        // here, before the base class positions the rows.
        if (m_suitDetails.isActive())
            reveal(m_suitRow);
        base.Reposition();
    }

    /// <summary>
    /// Runs to buildText even without preset attributes, because m_builder may already hold the
    /// damage and armor lines.
    /// </summary>
    private void showPresetAttrs(List<int> generateIDs)
    {
        if (generateIDs.Count > 0)
            m_builder.addLine(TipsStringTable.RewardItemTips_PresetAttr, generateIDs.Count);
        foreach (var generateID in generateIDs)
        {
            var details = BagUIUtils.getAttrDetailList((uint)generateID) ?? [];
            // One generation id can stand for several possible attributes. Three details give a
            // heading and three indented lines; a single detail gives one plain line, and an id
            // without details gives none.
            var isChoice = details.Count > 1;
            if (isChoice)
                m_builder.addLine(TipsStringTable.RewardItemTips_AttrDetail);
            foreach (var detail in details)
                m_builder.addLine((isChoice ? "    " : "") + BagUIUtils.getRandomAttrString(detail));
        }
        buildText(m_preset_attr_abbility);
    }

    /// <summary>
    /// Writes a range only if the bounds differ: 2 and 4 give 2~4, while 2 and 2 give 2. A minimum
    /// below 1 writes no row.
    /// </summary>
    private void showRandomAttrCount(int min, int max)
    {
        if (min < 1)
            return;
        var count = min < max ? $"{min}~{max}" : $"{min}";
        setLine(m_random_attr_abbility, TipsStringTable.RewardItemTips_RandomAttr.format(count));
    }

    private void showPresetSkills(List<SkillDetail> skills)
    {
        if (skills.Count == 0)
            return;
        m_builder.addLine(TipsStringTable.RewardItemTips_PresetSkill);
        foreach (var skill in skills)
            m_builder.addLine(BagUIUtils.getSkillName(skill.skillID));
        buildText(m_presetSkill);
    }

    private void showRandomSkills(List<int> poolIDs, int count)
    {
        if (poolIDs.Count == 0)
            return;
        // Pools may overlap, so Distinct below names a skill once: pools with skills 1, 2 and 2, 3
        // list 1, 2, 3. An unknown pool adds nothing.
        var skillIDs = poolIDs
            .SelectMany(static poolID => ItemGenerateSkillReader.getInstance().getItem((uint)poolID)?.skillList ?? [])
            .Select(static skill => skill.skillID);
        m_builder.addLine(TipsStringTable.RewardItemTips_RandomSkill, count);
        m_builder.addLine(string.Concat(skillIDs.Distinct().Select(static skillID => BagUIUtils.getSkillName(skillID) + " ")));
        buildText(m_randomSkill);
    }
}
