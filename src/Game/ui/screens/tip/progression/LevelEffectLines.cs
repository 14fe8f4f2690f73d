using System.Text;

namespace game.ui.uidata.bag;

/// <summary>Formats the effects of a talent level or a guild skill level.</summary>
internal static class LevelEffectLines
{
    public static void addCurrentHeading(this StringBuilder builder, bool isMaxLevel) =>
        builder.addLine(isMaxLevel ? TipsStringTable.TalentTips_MaxLevelAttr : TipsStringTable.TalentTips_CurLevelAttr);

    /// <summary>Adds the heading and opens the attribute colour for the rest of the text.</summary>
    public static void addNextHeading(this StringBuilder builder)
    {
        builder.addLine(TipsStringTable.TalentTips_NextLevelAttr);
        builder.Append($"[{ItemUIUtils.ColorToHex(BagUIUtils.ATTRCOLOR)}]");
    }

    /// <summary>Adds a level's description if it has one, else its attributes.</summary>
    public static void addEffect(this StringBuilder builder, uint descID, int value, List<uint> attributes)
    {
        if (descID == 0)
            attributes.ForEach(builder.addAttributes);
        else if (HandBookAttrDescReader.getInstance().getItem(descID) is { } row)
            builder.addLine(row.desc, value);
    }

    public static void addAttributes(this StringBuilder builder, uint generateID)
    {
        foreach (var detail in BagUIUtils.getAttrDetailList(generateID) ?? [])
            builder.addLine(BagUIUtils.getFixedAttrString(detail));
    }
}
