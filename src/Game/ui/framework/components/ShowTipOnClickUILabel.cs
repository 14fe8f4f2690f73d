using Engine;
using Engine.Widgets;

/// <summary>Opens the web address that the label on its node has at the place that was tapped.</summary>
public sealed class ShowTipOnClickUILabel : Component, ITouchHandler
{
    private Label mLabel = null!;

    protected override void OnCreated() => mLabel = Node.Need<Label>();

    void ITouchHandler.OnClick()
    {
        if (mLabel.AddressAt(Touches.LastWorldPoint) is { } address)
            Browser.Open(address);
    }
}
