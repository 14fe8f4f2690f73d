using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>Shows a row of data with one of the list's row objects.</summary>
/// <param name="wrapIndex">The index of the row object.</param>
/// <param name="realIndex">The row of data, from 0.</param>
public delegate void WrapItemInitializeCallBack(int wrapIndex, int realIndex);

/// <summary>
/// A list of any length that needs only the few row objects of its template. While it scrolls, those that leave the
/// window come in again at the other end with new data.
/// </summary>
public sealed partial class VRKUIWrapScrollList : Component
{
    [Stored] public ScrollView scrollView = null!;
    [Stored] public Grid grid = null!;
    [Stored] public WrapGrid wrapContent = null!;

    public WrapItemInitializeCallBack? onWrapItemInitialize;

    private readonly List<Node> m_items = [];
    private Node? wrapTransform;
    private Vector2 widgetSize;
    private Vector3 m_restPosition;

    /// <summary>Shows a number of rows, scrolled to the start; hidden lists are filled as well.</summary>
    public void resetSize(int size)
    {
        setUp();
        grid.Sorting = Sorting.ByName;
        wrapContent.Enabled = false;
        wrapContent.Filled = null;
        var wraps = m_items.Count < size;
        for (var i = 0; i < m_items.Count; i++)
            m_items[i].Active = wraps || i < size;
        resetPanel();
        if (wraps)
        {
            wrapContent.Enabled = true;
            wrapContent.HighestRow = size - 1;
            wrapContent.Filled = fillRow;
            wrapContent.Reset();
            return;
        }
        grid.Reposition();
        for (var i = 0; i < size; i++)
            onWrapItemInitialize?.Invoke(i, i);
    }

    /// <summary>Shows a number of rows at the current scroll position, or the end if the list is shorter now.</summary>
    public void resetSizeStayPosition(int size)
    {
        setUp();
        var offset = scrollView.Panel?.ClipOffset ?? Vector2.Zero;
        resetSize(size);
        if (offset == Vector2.Zero)
            return;
        Move(-offset);
        scrollView.Restrict(instantly: true);
    }

    /// <summary>Scrolls the content by an offset, in small steps.</summary>
    public void Move(Vector2 offset)
    {
        setUp();
        var steps = scrollView.Movement switch
        {
            Movement.Horizontal => (int)widgetSize.X,
            Movement.Vertical => (int)widgetSize.Y,
            _ => 0,
        };
        for (var i = 0; i < steps; i++)
            scrollView.MoveBy(offset / steps);
    }

    /// <summary>Scrolls by whole rows: to the left or down, and the other way for a number below zero.</summary>
    public void Move(int rows)
    {
        setUp();
        var step = scrollView.Movement switch
        {
            Movement.Horizontal => new Vector2(-widgetSize.X, 0),
            Movement.Vertical => new Vector2(0, -widgetSize.Y),
            _ => Vector2.Zero,
        };
        for (var i = 0; i < Math.Abs(rows); i++)
            scrollView.MoveBy(step * Math.Sign(rows));
    }

    protected override void OnCreated() => setUp();

    /// <summary>Screens size their lists before they show them, so this can't wait for the first activation.</summary>
    private void setUp()
    {
        if (wrapTransform != null)
            return;
        wrapTransform = wrapContent.Node;
        scrollView ??= wrapTransform.GetAbove<ScrollView>()!; // a template can leave it out
        m_items.AddRange(wrapTransform.Children);
        if (m_items.Count > 0)
            widgetSize = Bounds.Of(m_items[0]).Size;
        m_restPosition = scrollView.Node.LocalPosition;
    }

    private void fillRow(Node row, int wrapIndex, int realIndex) => onWrapItemInitialize?.Invoke(wrapIndex, realIndex);

    private void resetPanel()
    {
        scrollView.Node.LocalPosition = m_restPosition;
        scrollView.ForgetBounds();
        scrollView.Halt();
        if (scrollView.Panel is { } panel)
            panel.ClipOffset = Vector2.Zero;
        scrollView.Restricts = true;
    }
}
