/*
 * Shows a two-part panel: a scroll list of chip colour pairs with the ability that a pair links
 * to, and a detail area with the levels of the chosen ability. show builds the pairs, sizes the
 * list and chooses the first pair; the list widget gets its row content from fillRow. Rows are
 * reused for different entries, so m_shown records which entry a row holds, and clicks and
 * highlights go through it. onSelected stores the choice before it resizes the level list, because
 * fillLevel reads the ability from m_selected.
 */
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>Lists every pair of chip colours with its link ability, and the levels of the chosen one.</summary>
public sealed class LinkSkillInfoPanel
{
    private readonly Node m_go;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly VRKUIWrapScrollList m_levelList;
    private readonly Node[] m_rows;
    private readonly Label[] m_descGroup;
    /// <summary>
    /// Indexed like m_rows. An element is null until fillRow has filled that row for the first
    /// time.
    /// </summary>
    private readonly LinkSkillInfoData?[] m_shown;
    private List<LinkSkillInfoData>? m_datas;
    private LinkSkillInfoData? m_selected;

    public LinkSkillInfoPanel(Node go)
    {
        m_go = go;
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>("bg/abilitys");
        m_levelList = go.Need<VRKUIWrapScrollList>("bginfo/abilitys");
        m_rows = [.. go.Need("bg/abilitys/ScrollView/Grid").Children];
        m_descGroup = [.. go.Need("bginfo/abilitys/ScrollView/Grid").Children.Select(line => line.Need<Label>())];
        m_shown = new LinkSkillInfoData?[m_rows.Length];
        m_wrapScrollList.onWrapItemInitialize = fillRow;
        m_levelList.onWrapItemInitialize = fillLevel;
        foreach (var (index, row) in m_rows.Index())
            row.OnClick("", () => onSelected(m_shown[index]));
        go.OnClick("btnclose", onClose);
    }

    public void show()
    {
        m_go.Active = true;
        // Built at the first opening and reused later. The choice isn't kept: it goes back to the
        // first pair at every opening, or to null if there are no colours.
        m_datas ??= [.. listPairs()];
        m_wrapScrollList.resetSize(m_datas.Count);
        onSelected(m_datas.FirstOrDefault());
    }

    public void onClose() => m_go.Active = false;

    private static IEnumerable<LinkSkillInfoData> listPairs()
    {
        List<ChipColorInfo> colors = [.. ChipColorInfoReader.getInstance().getAllItem().Values];
        // Skip(index) starts the second colour at the first one, so a colour also pairs with
        // itself and no pair returns in reverse. Colours A, B and C give AA, AB, AC, BB, BC and
        // CC.
        return colors.SelectMany((first, index) =>
            colors.Skip(index).Select(second => new LinkSkillInfoData(first, second, findAbility(first, second))));
    }

    /// <summary>
    /// Returns null if the two colours form no combo. The pair still gets a row, but choosing it
    /// hides the detail area.
    /// </summary>
    private static ComboAbilityInfo? findAbility(ChipColorInfo first, ChipColorInfo second) =>
        ChipComboInfoReader.getInstance().getInfoByColors(first.color, second.color) is { } combo
            ? ComboAbilityInfoReader.getInstance().getItem((uint)combo.relateLinkID)
            : null;

    private static void setIcon(Node parent, string path, string? icon)
    {
        var sprite = parent.Need<Sprite>(path);
        // A reused row may still carry the icon of its previous entry, so a missing icon has to
        // switch the sprite off.
        sprite.Enabled = !string.IsNullOrEmpty(icon);
        ItemUIUtils.setIcon(sprite, icon ?? "", UIATLAS_TYPE.UIAT_OTHER);
    }

    private void fillRow(int wrapIndex, int realIndex)
    {
        var (row, data) = (m_rows[wrapIndex], m_datas![realIndex]);
        // The row previews the ability at its highest level, while the detail area takes its icon
        // from the lowest.
        var best = data.combAbilityInfo?.getLinkLevelDetail(data.combAbilityInfo.getMaxLevel());
        m_shown[wrapIndex] = data;
        setIcon(row, "itemdb", data.info1.icon);
        setIcon(row, "itemdb/item", data.info1.itemIcon);
        setIcon(row, "itemdb (1)", data.info2.icon);
        setIcon(row, "itemdb (1)/item", data.info2.itemIcon);
        setIcon(row, "itemdb (2)/item", best?.icon);
        row.Need<Label>("Label").Text = getAbilityText(best);
        row.Need("btnon").Active = data == m_selected;
    }

    private void onSelected(LinkSkillInfoData? data)
    {
        m_selected = data;
        foreach (var (index, row) in m_rows.Index())
            row.Need("btnon").Active = m_shown[index] == data;

        m_go.Need("bginfo").Active = data?.combAbilityInfo != null;
        // Without an ability the level list keeps its old size, out of sight because its parent
        // bginfo was just switched off.
        if (data?.combAbilityInfo is not { } ability)
            return;
        m_go.Need<Label>("bginfo/Label").Text =
            BagStringTable.Amulet_LinkTitle.format(ability.name.getText(), ability.getMinLevel(), ability.getMaxLevel());
        setIcon(m_go, "bginfo/Sprite", ability.getLinkLevelDetail(ability.getMinLevel())?.icon);
        m_levelList.resetSize(ability.linkLevelDetail.Count);
    }

    private void fillLevel(int wrapIndex, int realIndex)
    {
        var detail = m_selected!.combAbilityInfo!.linkLevelDetail[realIndex];
        m_descGroup[wrapIndex].Text = BagStringTable.Amulet_LinkDesc.format(detail.level, getAbilityText(detail));
    }

    private sealed record LinkSkillInfoData(ChipColorInfo info1, ChipColorInfo info2, ComboAbilityInfo? combAbilityInfo);
}
