using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>A small question with Yes and No that a screen has in its own window.</summary>
public sealed class CostTip
{
    private readonly Node m_go;
    private readonly Label m_info;

    public Action<bool>? onClickButton;

    public CostTip(Node go)
    {
        m_go = go;
        m_info = go.Need<Label>("Info");
        go.OnClick("Button/Commit", () => choose(true));
        go.OnClick("Button/Cancel", () => choose(false));
    }

    /// <summary>An empty text leaves the one that was there.</summary>
    public void show(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            m_info.Text = text;
        setActive(true);
    }

    /// <param name="onClick">The callback gets the answers until it is replaced.</param>
    public void show(string? text, Action<bool> onClick)
    {
        show(text);
        onClickButton = onClick;
    }

    public void hide() => setActive(false);

    public void setActive(bool active) => m_go.Active = active;

    private void choose(bool result)
    {
        if (onClickButton == null)
            return;
        onClickButton(result);
        hide();
    }
}
