using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The keep-or-take panel: shows the rolled value beside the current one and lets the player choose.</summary>
public sealed class DoubleCheckPanel
{
    private readonly Node m_go;

    /// <param name="onChoose">Gets true when the player takes the new value.</param>
    public DoubleCheckPanel(Node go, Action<bool> onChoose)
    {
        m_go = go;
        current = go.Need("Attributes/Current");
        rolled = go.Need("Attributes/New");
        go.OnClick("ReturnButton", () => onChoose(false));
        go.OnClick("CommitButton", () => onChoose(true));
    }

    public Node current { get; }
    public Node rolled { get; }
    public bool isOpen => m_go.Active;

    public void setActive(bool active) => m_go.Active = active;

    /// <summary>Opens a panel whose two sides are plain texts.</summary>
    public void show(string currentText, string rolledText)
    {
        current.Need<Label>("Desc").Text = currentText;
        rolled.Need<Label>("Desc").Text = rolledText;
        setActive(true);
    }
}
