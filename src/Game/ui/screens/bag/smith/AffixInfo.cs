using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The name, level and effect of an affix, on a node made from <c>@AffixCard</c>.</summary>
internal sealed class AffixInfo(Node card)
{
    private readonly Sprite m_level_sp = card.Need<Sprite>("AffixInfo/Level");
    private readonly Label m_name = card.Need<Label>("AffixInfo/Name");
    private readonly Label m_desc = card.Need<Label>("AffixInfo/Desc");

    /// <summary>Shows the piece's affix with its values at the given level.</summary>
    public void setData(EquipAffix affix, Item item, byte level)
    {
        var values = AffixLevelReader.getInstance().getValues(affix.affixID, item, level);
        var desc = BagUIUtils.getAffixString(affix, values[0], values[1], BagUIUtils.PLAIN_RATE);
        setTexts(ItemUIUtils.getAffixName(affix.affixID), desc, level);
    }

    /// <summary>Previews another affix on the piece, at the level of its current one.</summary>
    public void setPreview(uint affixID, Item item)
    {
        var copy = ProtoTypeClone(item);
        copy.getAffix()?.affixID = affixID;
        var level = copy.getAffix()?.level ?? 1;
        var values = AffixLevelReader.getInstance().getValues(affixID, copy, level);
        var desc = BagUIUtils.getAttrDetailList(affixID) is [var detail, ..]
            ? BagUIUtils.getRandomAttrString(detail, values[0], values[1])
            : "";
        setTexts(ItemUIUtils.getAffixName(affixID), desc, level);
    }

    public void setTexts(string? name, string? desc, byte level = 0)
    {
        m_name.Text = name;
        m_desc.Text = desc;
        BagUIUtils.setAffixLevelSprite(m_level_sp, level);
    }
}
