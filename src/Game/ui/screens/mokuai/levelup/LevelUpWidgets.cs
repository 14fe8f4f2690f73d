/*
 * Holds the small parts from which the level-up tabs are built: a guarded button, two cost
 * displays, a countdown and a tutorial note. They decide nothing about the level-up themselves.
 * The tab evaluates an LU_StatusData and passes it or its outcome in, and the parts turn it into
 * captions, colours and a button state. Taps go back to the tab through the callback given to the
 * constructor.
 */
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>A button with a changing caption, which ignores taps while it looks disabled.</summary>
internal sealed class LevelupButton
{
    private readonly Button m_button;
    private readonly Label m_label;

    public LevelupButton(Node go, Action onClick)
    {
        m_button = go.Need<Button>();
        m_label = go.Need<Label>("Label");
        go.OnClick("", () =>
        {
            // Look is read at the time of the tap, so the last setData decides whether the tap
            // counts.
            if (m_button.Look != ButtonLook.Disabled)
                onClick();
        });
    }

    public void setData(string? caption, bool isEnabled)
    {
        m_label.Text = caption;
        m_button.showEnabled(isEnabled);
    }
}

/// <summary>The cost of a level-up and its button.</summary>
internal sealed class LevelupCostComponent(Node go, Action onClick)
{
    private readonly Sprite m_icon = go.Need<Sprite>("CostDetail/Icon");
    private readonly Label m_num = go.Need<Label>("CostDetail/Num");
    private readonly LevelupButton m_button = new(go.Need("LevelupButton"), onClick);

    /// <param name="cost">Only its icon is shown; null for none.</param>
    public void setData(CostDetail? cost, string? text, LU_StatusData status)
    {
        // The icon is switched both ways, because the same component is filled again for other
        // levels and may have had no cost before.
        m_icon.Node.Active = cost != null;
        if (cost != null)
            m_icon.showCostIcon(cost);
        m_num.Text = text;
        m_button.setData(status.getBtnStr(), status.isOK);
    }
}

/// <summary>The cost, the duration and the button of an upgrade that takes time.</summary>
internal sealed class LevelupTiquComponent(Node go, Action onClick)
{
    private readonly Label m_time = go.Need<Label>("Time");
    private readonly Sprite m_icon = go.Need<Sprite>("Icon");
    private readonly Label m_num = go.Need<Label>("Num");
    private readonly LevelupButton m_button = new(go.Need("LevelupButton"), onClick);

    public void setActive(bool active) => go.Active = active;

    /// <summary>
    /// For a status of OK or POOR. POOR still shows the price, but in the other colour and with the
    /// button disabled.
    /// </summary>
    public void showCommit(string duration, CostDetail cost, LU_StatusData status)
    {
        // Runs first because it turns the icon and the number on, which an earlier showLock may
        // have turned off.
        show(duration, status, hasCost: true);
        m_icon.showCostIcon(cost);
        string color = status.isOK ? MokuaiStringTable.CostEnoughColor : MokuaiStringTable.CostNotEnoughColor;
        m_num.Text = MokuaiStringTable.LevelUpCostStr.format(color, cost.costItemCount);
    }

    /// <summary>
    /// Also serves the highest level, with an empty reason; the caption then comes from the status.
    /// </summary>
    public void showLock(string reason, LU_StatusData status) => show(reason, status, hasCost: false);

    private void show(string text, LU_StatusData status, bool hasCost)
    {
        m_time.Text = text;
        m_icon.Node.Active = m_num.Node.Active = hasCost;
        m_button.setData(status.getBtnStr(), status.isOK);
    }
}

/// <summary>The countdown of a running upgrade, and the button that finishes it for a price.</summary>
internal sealed class LevelupTiquPay2FinishComponent(Node go, Action onClick)
{
    private readonly Label m_time = go.Need<Label>("Time");
    private readonly Slider m_bar = go.Need<Slider>("BarBg/Sprite");
    private readonly Sprite m_icon = go.Need<Sprite>("FinishButton/Sprite");
    private readonly LevelupButton m_button = new(go.Need("FinishButton"), onClick);

    public void setActive(bool active) => go.Active = active;

    /// <summary>
    /// The progress goes to the bar as it is, from 0 at the start to 1 at the end. With 150 of 600
    /// seconds left the caller passes 1 - 150 / 600 = 0.75.
    /// </summary>
    public void setData(string timeLeft, float progress, CostDetail price, bool isEnabled)
    {
        m_time.Text = timeLeft;
        m_bar.Value = progress;
        m_icon.showCostIcon(price);
        // The caption is the price itself, not the text from getBtnStr.
        m_button.setData($"{price.costItemCount}", isEnabled);
    }
}

/// <summary>A note of the tutorial that goes away when it is tapped.</summary>
internal sealed class TutorialNote
{
    private readonly Node m_go;
    private Action? m_onTap;

    public TutorialNote(Node go) => m_go = go.OnClick("", () =>
    {
        // Hides before the callback runs, so that the callback can show the note again without
        // having it closed straight away.
        hide();
        m_onTap?.Invoke();
    });

    public void show(Action onTap)
    {
        m_go.Active = true;
        m_onTap = onTap;
    }

    public void hide() => m_go.Active = false;
}
