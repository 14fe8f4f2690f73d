using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The name, level and effect of an affix, on a node made from <c>@AffixCard</c>.</summary>
internal sealed class AffixInfo(Node card)
{
    private readonly Sprite m_level_sp = card.Need<Sprite>("AffixInfo/Level");
    private readonly Label m_name = card.Need<Label>("AffixInfo/Name");
    private readonly Label m_desc = card.Need<Label>("AffixInfo/Desc");

    /// <summary>Returns the effect of the piece's affix at the given level.</summary>
    public static string describe(EquipAffix affix, Item item, byte level)
    {
        var values = AffixLevelReader.getInstance().getValues(affix.affixID, item, level);
        return BagUIUtils.getAffixString(affix, values[0], values[1], BagUIUtils.PLAIN_RATE);
    }

    /// <summary>Shows the piece's affix with its values at the given level.</summary>
    public void setData(EquipAffix affix, Item item, byte level) =>
        setTexts(ItemUIUtils.getAffixName(affix.affixID), describe(affix, item, level), level);

    /// <summary>Shows an affix that was rolled for the piece. It takes over the level of the current one.</summary>
    public void setRolled(uint affixID, EquipEntry entry, Item item)
    {
        var piece = ProtoTypeClone(item);
        var rolled = new EquipAffix { affixID = affixID, level = getLevel(item), data = entry };
        piece.body.equip.randomAffixList = [rolled];
        setData(rolled, piece, rolled.level);
    }

    /// <summary>Shows the values that another affix can have on the piece, at the level of its current one.</summary>
    public void setPreview(uint affixID, Item item)
    {
        var level = getLevel(item);
        var bonus = AffixLevelReader.getInstance().getValue(affixID, item, level);
        var desc = BagUIUtils.getAttrDetailList(affixID) is [var detail, ..] ? describeRange(detail, bonus) : "";
        setTexts(ItemUIUtils.getAffixName(affixID), desc, level);
    }

    public void setTexts(string? name, string? desc, byte level = 0)
    {
        m_name.Text = name;
        m_desc.Text = desc;
        BagUIUtils.setAffixLevelSprite(m_level_sp, level);
    }

    private static byte getLevel(Item item) => item.getAffix()?.level ?? 1;

    /// <summary>Adds the bonus of the affix's level to the range that the value is rolled from.</summary>
    private static string describeRange(ItemGenerateAttrDetail detail, int bonus)
    {
        if (detail.detailType != (byte)EQUIP_DETAIL_TYPE.EDT_ATTR || detail.body.attribute.infoList is not [var info])
            return BagUIUtils.getRandomAttrString(detail, bonus);
        var (min, max) = (shown(info.minValue), shown(info.maxValue));
        return BagUIUtils.getAttrDesc(info.type, min, 0, max, 0, hasMax: min != max);

        int shown(int value) => BagUIUtils.getAttributeValue((VALUE_TYPE)info.valueType, value + bonus);
    }
}
