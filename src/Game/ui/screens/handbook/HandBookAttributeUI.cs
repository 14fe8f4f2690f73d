/*
 * Fills a recycling list with the bonus lines that BonusSummary makes from the handbook levels.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.handbook;

/// <summary>Lists the bonuses of all handbook levels reached.</summary>
internal sealed class HandBookAttributeUI
{
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private List<string> m_lines = [];

    public HandBookAttributeUI(Node root)
    {
        Label[] rows = [.. root.Need("View/Grid").Children.Select(static row => row.Need<Label>("Label"))];
        m_wrapScrollList = root.Need<VRKUIWrapScrollList>();
        // Reads the field at each call, so setData must store the new lines before it resizes the
        // list.
        m_wrapScrollList.onWrapItemInitialize = (row, line) => rows[row].Text = m_lines[line];
    }

    /// <summary>Shows the sum of levels 1 to <paramref name="topLevel"/>.</summary>
    public void setData(uint topLevel)
    {
        // Without joined ranges, each value counts under its own attribute type. Levels without a
        // row are skipped, and a topLevel of 0 gives an empty list.
        var summary = new BonusSummary(joinsRanges: false);
        for (uint level = 1; level <= topLevel; level++)
            if (HandBookLevelReader.getInstance().getItem(level) is { } row)
                summary.add(row.descID, row.value, row.attributes);
        m_lines = summary.getLines();
        m_wrapScrollList.resetSize(m_lines.Count);
    }
}
