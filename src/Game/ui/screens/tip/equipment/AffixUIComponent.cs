/*
 * Fills a fixed set of affix rows found by name under an equipment tip's info node. setData pairs
 * rows and affixes by index, hides the rows left over and hands the others to AffixUIItem, which
 * looks up the values and writes the text. BaseEquipTips shows or hides a divider according to the
 * result.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The rows of an equipment's affixes.</summary>
public sealed class AffixUIComponent(Node info)
{
    private readonly AffixUIItem[] m_itemArray =
        [.. info.Children.Where(static row => row.Name.StartsWith("affix_item", StringComparison.Ordinal)).Select(static row => new AffixUIItem(row))];

    /// <summary>Returns whether there is an affix to show.</summary>
    public bool setData(Item item, BattleUnit? owner)
    {
        var affixes = item.body.equip.randomAffixList;
        // Without an owner the plain rate applies; otherwise the owner's affix bonus is added, so
        // the same item can read differently for two owners.
        var enhanceRate = BagUIUtils.PLAIN_RATE + (owner?.equip.getEquipItemAttrValueByType(ITEM_ATTR_TYPE.IAT_AFFIX_ADD) ?? 0);
        for (var i = 0; i < m_itemArray.Length; i++)
        {
            // With 3 affixes, rows 0 to 2 are shown and the later ones hidden.
            m_itemArray[i].setActive(i < affixes.Count);
            if (i < affixes.Count)
                m_itemArray[i].setData(item, affixes[i], enhanceRate);
        }
        return affixes.Count > 0;
    }

    private sealed class AffixUIItem(Node go)
    {
        private readonly Label m_name = go.Need<Label>("name");
        private readonly Label m_desc = go.Need<Label>("desc");
        private readonly Sprite m_enhance = go.Need<Sprite>("enhance");

        public void setActive(bool active) => go.Active = active;

        public void setData(Item item, EquipAffix affix, int enhanceRate)
        {
            var values = AffixLevelReader.getInstance().getValues(affix.affixID, item, affix.level);
            m_name.Text = ItemUIUtils.getAffixName(affix.affixID);
            m_desc.Text = BagUIUtils.getAffixString(affix, values[0], values[1], enhanceRate);
            BagUIUtils.setAffixLevelSprite(m_enhance, affix.level);
        }
    }
}
