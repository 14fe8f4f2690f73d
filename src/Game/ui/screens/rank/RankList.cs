using System.Numerics;
using Engine;

namespace game.ui.uidata.rank;

/// <summary>A scrolling ranking that can jump to a place.</summary>
public abstract class RankList
{
    protected const string ROWS = "Scroll View/Grid";

    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly Node? m_empty;
    private int m_data_len;

    protected RankList(Node root)
    {
        m_wrapScrollList = root.Need<VRKUIWrapScrollList>();
        m_wrapScrollList.onWrapItemInitialize = drawRow;
        m_empty = root.Find("Empty");
    }

    /// <summary>Scrolls a place, counted from 1, to the top; for a place on the last page, scrolls to the end.</summary>
    public void moveTo(int rank)
    {
        var view = m_wrapScrollList.scrollView;
        var pitch = m_wrapScrollList.wrapContent.RowSize;
        var end = m_data_len * pitch - view.Panel!.Region.Height;
        if (end <= 0)
            return;
        m_wrapScrollList.resetSize(m_data_len);
        view.MoveBy(new Vector2(0, Math.Min((rank - 1) * pitch, end)));
    }

    /// <summary>Shows a number of rows, scrolled to the top.</summary>
    protected void showRows(int count)
    {
        m_data_len = count;
        m_empty?.Active = count == 0;
        m_wrapScrollList.resetSize(count);
    }

    protected abstract void drawRow(int viewIndex, int dataIndex);
}
