using Engine.Widgets;

namespace game.ui.uidata.chat;

/// <summary>An input that shows a text of its owner while it has no focus, cut to the label's height with an ellipsis.</summary>
public sealed class VRKChatInput : TextInput
{
    private const string ELLIPSIS = "...[-]";

    private string m_labelText = "";

    public void UpdateLabel(string text)
    {
        m_labelText = text;
        ShowText();
    }

    public void FixLabel()
    {
        if (Label is not { } label)
            return;
        var count = label.CountThatFits(m_labelText, label.Height);
        label.Text = count > 0 && count < m_labelText.Length ? m_labelText[..(count - 1)] + ELLIPSIS : m_labelText[..count];
    }

    public override void OnSelect(bool isSelected)
    {
        base.OnSelect(isSelected);
        if (!isSelected)
            FixLabel();
    }
}
