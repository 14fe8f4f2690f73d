using System.Text;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// The base of every tip panel: a column of rows, which are all hidden until they get a text. A panel collects a row's
/// lines in the builder and moves them into its label. A row named "divider…" is shown with the row that follows it.
/// </summary>
public abstract class BaseTips<TData> : IUITips
{
    private const float BOTTOM_MARGIN = 35;
    private const float FOOTER_GAP = 8;

    protected readonly StringBuilder m_builder = new();
    protected readonly Node m_go;
    protected readonly Sprite m_bg;
    protected readonly Table m_info;
    protected BattleUnit? m_unit;

    private readonly Node m_bottomLine_go;
    private readonly Node[] m_rows;
    private readonly List<Arrangement> m_layouts = [];
    private Action<float>? fixPosition;

    protected BaseTips(Node go)
    {
        // Scrolling panels nest their content one level deeper.
        var content = go.Need(go.Find("Anchor/Info") != null ? "Anchor" : "Anchor/Scroll View");
        m_go = go;
        m_bg = content.Need<Sprite>("bg");
        m_info = content.Need<Table>("Info");
        m_bottomLine_go = m_info.Node.Need("bottomline");
        m_bottomLine_go.SiblingIndex = m_info.Node.ChildCount - 1; // the frame template declares it before the rows are added
        m_rows = [.. m_info.Node.Children.Where(row => row.Name is not ("topline" or "bottomline"))];
        m_info.Node.GetAllBelow(m_layouts, withInactive: true);
        m_layouts.Reverse(); // inner tables first, because the outer ones need their sizes
    }

    public Action<Node>? onClick
    {
        set => Listener.Of(m_bg.Node).Clicked = value;
    }

    public void show(BattleUnit? unit, object? data)
    {
        if (data == null)
            hide();
        else
            showImp(unit, (TData)data);
    }

    public void hide() => m_go.Active = false;

    public void setFixPosition(Action<float>? fixPos) => fixPosition = fixPos;

    public bool isActive() => m_go.Active;

    /// <summary>Fills and shows the rows that apply to the data.</summary>
    protected abstract void setData(TData data);

    /// <summary>Hides all rows. Override it to also hide what is optional inside a row or outside the column.</summary>
    protected virtual void resetActive()
    {
        foreach (var row in m_rows)
            row.Active = false;
    }

    protected virtual void Reposition()
    {
        foreach (var layout in m_layouts)
            layout.Reposition();
    }

    protected virtual void afterReposition(TData data) { }

    /// <summary>Moves the builder's lines into a label and shows it. Returns false and does nothing if there are none.</summary>
    protected bool buildText(Label label)
    {
        if (m_builder.Length == 0)
            return false;
        label.Text = m_builder.ToString(0, m_builder.Length - (m_builder[^1] == '\n' ? 1 : 0));
        m_builder.Clear();
        reveal(label.Node);
        return true;
    }

    /// <summary>Sets a label's text and shows it, even if the text is empty.</summary>
    protected void setLine(Label label, string? text)
    {
        m_builder.addLine(text);
        buildText(label);
    }

    protected void setLineUnlessEmpty(Label label, string? text)
    {
        m_builder.addLineUnlessEmpty(text);
        buildText(label);
    }

    /// <summary>Activates a node, the row that contains it and that row's divider.</summary>
    protected void reveal(Node node)
    {
        node.Active = true;
        var row = Array.FindIndex(m_rows, row => row == node || node.IsBelow(row));
        if (row >= 0)
            m_rows[row].Active = true;
        if (row > 0 && m_rows[row - 1].Name.StartsWith("divider", StringComparison.Ordinal))
            m_rows[row - 1].Active = true;
    }

    /// <summary>Places an active footer below the column and moves the bottom line below it. Call it after the layout.</summary>
    protected void appendFooter(Node footer)
    {
        if (!footer.Active)
            return;
        var top = m_bottomLine_go.LocalPosition.Y - FOOTER_GAP;
        footer.LocalPosition = footer.LocalPosition with { Y = m_info.Node.LocalPosition.Y + top };
        m_bottomLine_go.LocalPosition = m_bottomLine_go.LocalPosition with { Y = top - Bounds.Of(footer).Height };
    }

    /// <summary>Shows or hides the faint hint that ends some tips.</summary>
    protected static void showHint(Widget hint, bool isShown)
    {
        hint.Alpha = isShown ? 0.5f : 0;
        hint.Node.Active = isShown;
    }

    private void showImp(BattleUnit? unit, TData data)
    {
        m_unit = unit;
        m_go.Active = true;
        m_builder.Clear();
        resetActive();
        setData(data);
        Reposition();
        fixPosition?.Invoke(m_bottomLine_go.LocalPosition.Y - BOTTOM_MARGIN);
        afterReposition(data);
    }
}
