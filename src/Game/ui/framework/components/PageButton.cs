using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>A pager: an arrow to each side and "2/5" between them.</summary>
public sealed class PageButton
{
    /// <summary>Gets the new page when an arrow was tapped.</summary>
    public Action<int>? onChangePageHandle;

    private readonly Node m_go;
    private readonly Sprite m_left;
    private readonly Sprite m_right;
    private readonly Label m_pageNum;
    private int m_currPageNum = -1;
    private int m_maxPageNum = -1;

    public PageButton(Node go)
    {
        m_go = go;
        m_left = go.Need<Sprite>("Shift/Left");
        m_right = go.Need<Sprite>("Shift/Right");
        m_pageNum = go.Need<Label>("Num");
        m_left.Node.OnClick("", () => turn(-1));
        m_right.Node.OnClick("", () => turn(1));
    }

    /// <summary>Shows itself only when there is more than one page.</summary>
    /// <param name="currPageNum">From 1; below that the page stays.</param>
    public void setData(int maxPageNum, int currPageNum)
    {
        m_go.Active = maxPageNum > 1;
        if (maxPageNum <= 1)
        {
            m_currPageNum = currPageNum;
            return;
        }
        m_maxPageNum = maxPageNum;
        if (currPageNum >= 1)
            showPage(currPageNum);
    }

    public int getCurPageNum() => m_currPageNum;

    /// <summary>Moves the arrows outside two positions, for a screen that lays out what lies between them.</summary>
    public void setShiftPosition(Vector3 left, Vector3 right)
    {
        m_left.Node.LocalPosition = left - new Vector3(m_left.Width * 2, 0, 0);
        m_right.Node.LocalPosition = right + new Vector3(m_right.Width * 2, 0, 0);
    }

    private void turn(int step)
    {
        var target = m_currPageNum + step;
        if (target < 1 || target > m_maxPageNum)
            return;
        showPage(target);
        onChangePageHandle?.Invoke(target);
    }

    private void showPage(int page)
    {
        m_currPageNum = page;
        m_pageNum.Text = $"{page}/{m_maxPageNum}";
        m_left.Node.Active = page > 1;
        m_right.Node.Active = page < m_maxPageNum;
    }
}
