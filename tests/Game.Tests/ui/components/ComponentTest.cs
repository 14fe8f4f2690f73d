using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>Components on a screen of their own, and a finger to operate them.</summary>
public abstract class ComponentTest : ScreenTest
{
    protected readonly Node screen;

    protected ComponentTest()
    {
        screen = new Node("Screen");
        screen.Add<ScreenRoot>();
        screen.Add<Panel>();
    }

    /// <summary>Puts what a template describes on the screen.</summary>
    protected Node make(string template, Node? parent = null)
    {
        addTemplate("Sample", template);
        AssetStore.Templates.Clear();
        return AssetStore.Load<Node>("Sample")!.Clone(parent ?? screen);
    }

    /// <summary>Where a node lies on the screen, in whole units.</summary>
    protected static Vector2 placeOf(Node node) =>
        Vector2.Round(Screen.FromWorld(node.Get<Widget>()?.WorldCenter ?? node.WorldPosition));
}
