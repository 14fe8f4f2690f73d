using Engine;
using Engine.Widgets;

/// <summary>Activates or deactivates another node when this one is tapped.</summary>
public sealed partial class HelpTip : Component, ITouchHandler
{
    [Stored] public Node target = null!;

    /// <summary>True shows the target, false hides it.</summary>
    [Stored] public bool clickSetActive;

    void ITouchHandler.OnClick() => target.Active = clickSetActive;
}
