namespace Engine.Widgets;

/// <summary>The node that all screens hang under: scales what lies below it from units of the screen to the world.</summary>
public sealed class ScreenRoot : Component
{
    /// <summary>In units of the screen.</summary>
    public int ActiveHeight => Screen.Height;

    protected override void OnCreated() => Screen.Fit(Node);
}
