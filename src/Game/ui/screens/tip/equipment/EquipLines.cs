using System.Text;
using brav.vrk.talent;

namespace game.ui.uidata.bag;

/// <summary>The lines shared by the tips of equipment items and of generation rules.</summary>
internal static class EquipLines
{
    private const byte NO_ATTRIBUTE = 255;

    /// <param name="rate">Scales the required values, in percent.</param>
    public static string getRequirements(EquipGenerateRuleInfo rule, int rate = 100)
    {
        var demands = string.Join(", ",
            from condition in rule.conditionList
            where condition.type != NO_ATTRIBUTE
            select $"{BagUIUtils.getAttributeName(condition.type)} {condition.value * rate / 100}");
        return demands.Length > 0 ? TipsStringTable.BaseEquipTips_WearRequire + demands : "";
    }

    /// <param name="damageCaption">The text before the range of a weapon's damage.</param>
    public static void addDamageAndArmor(this StringBuilder builder, EquipGenerateRuleInfo rule, string? damageCaption)
    {
        if (rule.damageList is [var min, not 0 and var max, ..])
            builder.addLine($"{damageCaption}  {min}~{max}");
        if (rule.armor != 0)
            builder.addLine($"{BagUIUtils.getAttributeName((byte)BATTLE_ATTRIBUTE_TYPE.ARMOR)}:  {rule.armor}");
    }

    /// <summary>Formats the item's talent tree and prayer count. Returns null without a tree or a character.</summary>
    public static string? getPray(uint itemID)
    {
        var treeID = ItemUIUtils.getEquipInfo(itemID)?.body.equip.talentTree ?? 0;
        if (treeID == 0 || TalentTreeInfoReader.getInstance().getItem(treeID) is not { } tree)
            return null;
        if (LocalPlayer.character?.prayControl.getCountByID(itemID) is not { } count)
            return null;
        return TipsStringTable.Equip_Pray.format(tree.name.getText(), count, PrayControl.MAX_PRAY_CNT);
    }
}
