/*
 * Fills a scrolling table in which each row pairs an inner pattern with an outer one that merely
 * shares its index. Both lists are read from the config tables when the handbook is created. show
 * sets the number of rows, and the scroll list calls fillRow to load data into its row widgets.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.taoismCompass;

/// <summary>Lists the patterns of the compass: those of the inner ring on the left, those of the corners on the right.</summary>
public sealed class TaoismCompassHandbook
{
    private readonly Node m_go;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    /// <summary>
    /// In the order of the grid's children, since fillRow finds a widget by its wrapIndex.
    /// </summary>
    private readonly (TaoismGuideAbilityInfo inner, TaoismGuideAbilityInfo outer)[] m_uiItemList;

    /// <summary>
    /// Sorted by id, as the position in this list decides the row.
    /// </summary>
    private readonly List<Pattern> m_innerList =
    [
        .. TaoismCompassInnerReader.getInstance().getAllItem().Values
            .Where(static row => row.showHandbook)
            .OrderBy(static row => row.id)
            .Select(static row => new Pattern(row.desc, row.getGems())),
    ];

    private readonly List<Pattern> m_outerList =
    [
        .. TaoismCompassOuterReader.getInstance().getAllItem().Values
            .Where(static row => row.showHandbook)
            .OrderBy(static row => row.id)
            .Select(static row => new Pattern(row.desc, row.getGems())),
    ];

    public TaoismCompassHandbook(Node root)
    {
        m_go = root;
        m_wrapScrollList = root.Need<VRKUIWrapScrollList>("Info/AbilityGrid");
        m_wrapScrollList.onWrapItemInitialize = fillRow;
        m_uiItemList =
        [
            .. root.Need("Info/AbilityGrid/View/Grid").Children
                .Select(static row => (new TaoismGuideAbilityInfo(row.Need("Inner")), new TaoismGuideAbilityInfo(row.Need("Outer")))),
        ];
    }

    private sealed record Pattern(LangText desc, int[] gems);

    public bool isActive() => m_go.Active;

    public void show()
    {
        m_go.Active = true;
        // The longer list sets the length. With 5 inner and 8 outer patterns there are 8 rows, and
        // the last three have an empty left side.
        m_wrapScrollList.resetSize(Math.Max(m_innerList.Count, m_outerList.Count));
    }

    public void hide() => m_go.Active = false;

    public void toggle()
    {
        if (isActive())
            hide();
        else
            show();
    }

    private void fillRow(int wrapIndex, int realIndex)
    {
        // wrapIndex picks the widget and realIndex the pattern. Past the end of a list the pattern
        // is null, which makes setData hide that side.
        m_uiItemList[wrapIndex].inner.setData(m_innerList.ElementAtOrDefault(realIndex));
        m_uiItemList[wrapIndex].outer.setData(m_outerList.ElementAtOrDefault(realIndex));
    }

    /// <summary>One side of a row.</summary>
    private sealed class TaoismGuideAbilityInfo(Node go)
    {
        private readonly Grid m_gemTable = go.Need<Grid>("Info/Requirement");
        private readonly Sprite[] m_gems = CompassScreens.getSprites(go.Need("Info/Requirement"));
        private readonly Label m_desc = go.Need<Label>("Info/Desc");

        public void setData(Pattern? pattern)
        {
            go.Active = pattern != null;
            if (pattern == null)
                return;
            m_desc.Text = pattern.desc;
            for (var i = 0; i < m_gems.Length; i++)
            {
                // A pattern with fewer gems than sprites yields 0 here, and showGem disables a
                // sprite that gets no icon.
                CompassScreens.showGem(m_gems[i], pattern.gems.ElementAtOrDefault(i));
                // Rows are refilled with other patterns, so the node must be switched on again as
                // well as off, and before the grid is laid out.
                m_gems[i].Node.Active = m_gems[i].Enabled;
            }

            m_gemTable.Reposition();
        }
    }
}
