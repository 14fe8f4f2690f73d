namespace Engine.Widgets;

/// <summary>The parent of all screens. It scales its children from screen units to world units.</summary>
public sealed class ScreenRoot : Component
{
    /// <summary>In units of the screen.</summary>
    public int ActiveHeight => Screen.Height;

    protected override void OnCreated() => Screen.Fit(Node);
}
