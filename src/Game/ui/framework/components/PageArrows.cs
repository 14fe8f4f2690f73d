using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>Two arrows that turn pages, for a template without <c>@Page</c>. Each is shown while there is a page on its side.</summary>
public sealed class PageArrows
{
    private readonly Node m_previous;
    private readonly Node m_next;

    /// <param name="onTurn">Gets the page that was asked for, and has to pass it to <see cref="show"/>.</param>
    public PageArrows(Node root, string previousPath, string nextPath, Action<int> onTurn)
    {
        m_previous = root.OnClick(previousPath, () => onTurn(page - 1));
        m_next = root.OnClick(nextPath, () => onTurn(page + 1));
    }

    /// <summary>Counted from 0.</summary>
    public int page { get; private set; }

    /// <summary>At least 1.</summary>
    public int pageCount { get; private set; } = 1;

    /// <summary>Moves to a page, or to the nearest one that exists.</summary>
    public void show(int wantedPage, int count)
    {
        pageCount = Math.Max(count, 1);
        page = Math.Clamp(wantedPage, 0, pageCount - 1);
        m_previous.Active = page > 0;
        m_next.Active = page < pageCount - 1;
    }
}
