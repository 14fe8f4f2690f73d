namespace Engine.Widgets;

/// <summary>The parent of all screens. It scales its children from screen units to world units.</summary>
public sealed class ScreenRoot : Component
{
    protected override void OnCreated() => Screen.Fit(Node);
}
