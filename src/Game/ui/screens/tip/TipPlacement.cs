using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Keeps tips on the screen, wherever their callers ask for them.</summary>
internal static class TipPlacement
{
    private static readonly Area s_screen = Area.Centred(Vector2.Zero, Screen.Size);

    /// <summary>Returns what the visible widgets of a tip cover, in units of the screen.</summary>
    public static Area measure(Node tip) => Bounds.Of(tip, UIRootManager.getInstance().getUIRoot().Node, withInactive: false);

    public static bool fitsHorizontally(Area area) => area.MoveInto(s_screen).X == 0;

    /// <summary>Moves a node by the shortest way that brings an area below it onto the screen.</summary>
    public static void moveOntoScreen(Node node, Area area) => node.LocalPosition += new Vector3(area.MoveInto(s_screen), 0);
}
