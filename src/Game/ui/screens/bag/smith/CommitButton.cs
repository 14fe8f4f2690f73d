using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// The main button of an operation. While the price can't be paid it only looks disabled, so that a tap can be answered
/// with the reason.
/// </summary>
public class CommitButton(Node go)
{
    private readonly UIButtonCommit m_button = go.Need<UIButtonCommit>();

    public bool isAffordable { get; private set; }

    public void setActive(bool active) => m_button.Node.Active = active;

    /// <summary>A button that isn't enabled takes no taps at all.</summary>
    public void setEnabled(bool enabled)
    {
        m_button.IsEnabled = enabled;
        setAffordable(isAffordable);
    }

    public void setAffordable(bool affordable)
    {
        isAffordable = affordable;
        if (!affordable || !m_button.IsEnabled)
            m_button.SetLook(ButtonLook.Disabled);
        else if (m_button.Look != ButtonLook.Pressed)
            m_button.SetLook(ButtonLook.Normal);
    }
}
