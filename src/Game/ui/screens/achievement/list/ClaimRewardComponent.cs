/*
 * Runs the claim button of a row and keeps the id that it claims. The row sets visibility, id and
 * experience for each entry, while the active state and its error text last until the next
 * setButtonState.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.achievement;

/// <summary>A row's claim button. While it is inactive, a tap shows the reason as a toast.</summary>
public sealed class ClaimRewardComponent
{
    private static readonly Color UNSELECT = new Rgba(36, 37, 41);

    private readonly Button m_button;
    private readonly Color m_activeColor;
    private readonly Label m_achExpLabel;
    private bool m_buttonActive = true;
    private string m_errorText = "";
    private uint m_claimAchID;

    public ClaimRewardComponent(Node node, Action onClickClaim)
    {
        m_button = node.Get<Button>()!;
        // Read before setButtonState can change it, as this is the colour that an active button
        // returns to.
        m_activeColor = m_button.NormalColor;
        m_achExpLabel = node.Need<Label>("Label/Count");
        Listener.Of(node).Clicked = _ =>
        {
            // An inactive button still receives taps, since only its colour and this flag change.
            // The error text is a string table key, looked up at the tap.
            if (m_buttonActive)
                onClickClaim();
            else
                Toast.middle(StringTable.getText(m_errorText));
        };
    }

    public void setActive(bool isActive) => m_button.Node.Active = isActive;

    public void setButtonState(bool isActive, string errorText)
    {
        m_buttonActive = isActive;
        m_errorText = errorText;
        m_button.NormalColor = isActive ? m_activeColor : UNSELECT;
    }

    public uint getClaimingAchID() => m_claimAchID;

    public void setClaimingAchID(uint id) => m_claimAchID = id;

    /// <param name="count">0 hides the experience.</param>
    public void setAchExpCount(int count)
    {
        m_achExpLabel.Node.Active = count > 0;
        m_achExpLabel.Text = $"+{count}";
    }
}
