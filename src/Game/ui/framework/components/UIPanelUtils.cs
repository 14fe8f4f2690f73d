using System.Numerics;
using Engine;
using Engine.Stage;
using Engine.Widgets;

public static class UIPanelUtils
{
    /// <summary>Projects a point above a world position onto a panel; returns false if the camera doesn't see it.</summary>
    public static bool WorldToPanelPosition(
        Camera? camera, Panel panel, Vector3 worldPosition, float height, out Vector3 panelPosition)
    {
        panelPosition = Vector3.Zero;
        if (!camera.IsAlive())
            return false;
        var point = camera.View.ToViewport(worldPosition + new Vector3(0, height, 0));
        if (point.Z < 0 || point.X is < 0 or > 1 || point.Y is < 0 or > 1)
            return false;
        panelPosition = ViewportToPanelPosition(panel, point);
        return true;
    }

    /// <summary>Also converts points beyond the edges of the view.</summary>
    public static Vector3 ViewportToPanelPosition(Panel panel, Vector3 point) =>
        new((point.X - 0.5f) * panel.Width, (point.Y - 0.5f) * panel.Height, 0);
}
