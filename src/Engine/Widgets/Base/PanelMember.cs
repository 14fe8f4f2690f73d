namespace Engine.Widgets;

/// <summary>The base of widgets and touch areas, which a panel orders by depth.</summary>
public abstract class PanelMember : Component
{
    private Panel? _panel;
    private int _panelEpoch;

    /// <summary>The nearest panel above, or on the same node.</summary>
    public Panel? Panel
    {
        get
        {
            if (_panelEpoch != Panel.Epoch || _panel == null)
            {
                _panel = Panel.Above(Node);
                _panelEpoch = Panel.Epoch;
            }
            return _panel;
        }
    }

    /// <summary>Called by the panel that lists this member and must be notified when it goes.</summary>
    internal void JoinContents(Panel panel)
    {
        _panel = panel;
        _panelEpoch = Panel.Epoch;
    }

    protected void MarkOrder()
    {
        if (IsOn)
            Panel?.Contents.MarkStale();
    }

    protected override void OnEnabled() => Panel?.Contents.MarkStale();
    protected override void OnDisabled() => _panel?.Contents.MarkStale();

    protected override void OnReparented()
    {
        _panel?.Contents.MarkStale();
        _panel = null;
        MarkOrder();
    }
}
