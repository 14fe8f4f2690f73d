using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>The base of tests of single components on an otherwise empty screen.</summary>
public abstract class ComponentTest : ScreenTest
{
    protected readonly Node screen;

    protected ComponentTest()
    {
        screen = new Node("Screen");
        screen.Add<ScreenRoot>();
        screen.Add<Panel>();
    }

    /// <summary>Builds a template text and adds it to the screen.</summary>
    protected Node make(string template, Node? parent = null)
    {
        addTemplate("Sample", template);
        AssetStore.Templates.Clear();
        return AssetStore.Load<Node>("Sample")!.Clone(parent ?? screen);
    }

    /// <summary>The rounded screen position of a node.</summary>
    protected static Vector2 placeOf(Node node) =>
        Vector2.Round(Screen.FromWorld(node.Get<Widget>()?.WorldCenter ?? node.WorldPosition));
}
