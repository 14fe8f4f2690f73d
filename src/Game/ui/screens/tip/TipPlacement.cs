using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Clamps tips to the screen.</summary>
internal static class TipPlacement
{
    private static readonly Area s_screen = Area.Centred(Vector2.Zero, Screen.Size);

    /// <summary>Returns the bounds of a tip's visible widgets, in screen units.</summary>
    public static Area measure(Node tip) => Bounds.Of(tip, UIRootManager.getInstance().getUIRoot().Node, withInactive: false);

    public static bool fitsHorizontally(Area area) => area.MoveInto(s_screen).X == 0;

    /// <summary>Moves a node by the smallest offset that brings the area onto the screen.</summary>
    public static void moveOntoScreen(Node node, Area area) => node.LocalPosition += new Vector3(area.MoveInto(s_screen), 0);
}
