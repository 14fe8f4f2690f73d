using Engine;
using Engine.Widgets;

/// <summary>A tap shows something, or hides it.</summary>
public sealed partial class HelpTip : Component, ITouchHandler
{
    [Stored] public Node target = null!;

    /// <summary>What the tap does: show or hide.</summary>
    [Stored] public bool clickSetActive;

    void ITouchHandler.OnClick() => target.Active = clickSetActive;
}
