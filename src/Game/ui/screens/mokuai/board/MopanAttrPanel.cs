/*
 * Adds up the active attributes of the blocks on the board and writes the totals as text. Each
 * attribute grows with its block's level, is cut to shown units and then joins the total that has
 * the same part types, or starts a new one. setAttributes rebuilds the sums from nothing at each
 * call.
 */
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>Sums up the attributes of the placed blocks, in two columns.</summary>
internal sealed class MopanAttrPanel(Node go)
{
    private readonly Label[] m_labels = [go.Need<Label>("panel/Label_1"), go.Need<Label>("panel/Label_2")];
    private readonly Node m_empty = go.Need("Empty");

    public void setAttributes(MopanControl board)
    {
        List<ItemAttr> sums = recalAttr(board);
        m_empty.Active = sums.Count == 0;
        foreach (var (column, label) in m_labels.Index())
        {
            // Deals the sums out in turn: of five, the first column gets 0, 2 and 4, the second 1
            // and 3.
            var lines = sums
                .Where((_, i) => i % m_labels.Length == column)
                .Select(static sum => BagUIUtils.getItemAttrString(sum));
            label.Text = string.Join('\n', lines);
        }
    }

    private static List<ItemAttr> recalAttr(MopanControl board)
    {
        List<ItemAttr> sums = [];
        foreach (Mokuai block in board.getCells().Values.Select(static cell => cell.item))
        {
            foreach (MokuaiAttr entry in block.attrs.Where(isActiveAttribute))
            {
                ItemAttr share = entry.takeGrownAttr(block.level);
                add(sums, share);
                share.itemRelease();
            }
        }

        return sums;
    }

    private static bool isActiveAttribute(MokuaiAttr entry) =>
        entry is { active: not 0, attr.detailType: (byte)EQUIP_DETAIL_TYPE.EDT_ATTR };

    private static void add(List<ItemAttr> sums, ItemAttr share)
    {
        // Cutting comes before adding: permillage parts of 57 and 58 give 50 + 50 = 100, where
        // cutting their sum would give 110.
        foreach (SubItemAttr part in share.subItemAttr)
            part.value = cutToShownUnits(part);
        if (sums.Find(sum => compareItemAttr(sum, share)) is not { } match)
        {
            // The caller releases share after this, so the list has to keep a clone of it.
            sums.Add(ProtoTypeClone(share));
            return;
        }

        foreach (var (total, part) in match.subItemAttr.Zip(share.subItemAttr))
            total.value += part.value;
    }

    /// <summary>
    /// Part types must agree in order too, since add pairs the parts by position.
    /// </summary>
    private static bool compareItemAttr(ItemAttr a, ItemAttr b) =>
        a.subItemAttr.Select(static part => part.type).SequenceEqual(b.subItemAttr.Select(static part => part.type));

    /// <summary>Drops what a block's own tip doesn't show, so that the sum agrees with the tips.</summary>
    private static int cutToShownUnits(SubItemAttr part) => (VALUE_TYPE)part.valueType switch
    {
        VALUE_TYPE.VT_FIX_THOUSAND => part.value / 1000 * 1000,
        VALUE_TYPE.VT_PERMILLAGE => part.value / 10 * 10,
        _ => part.value,
    };
}
