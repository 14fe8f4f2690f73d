using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

/// <summary>Adds a panel's contents to a draw list, the lowest first.</summary>
internal static class PanelPainter
{
    public static void Draw(Panel panel, DrawList list, float pixelsPerUnit)
    {
        var alpha = panel.FinalAlpha;
        if (alpha <= 0)
            return;
        var contents = panel.Contents;
        contents.Update();
        list.Clip = ClipOf(panel);
        var items = contents.Items;
        Fade(items, alpha);
        var isInFigure = false;
        for (var i = 0; i < contents.DrawnCount; i++)
        {
            ref readonly var item = ref items[contents.DrawnAt(i)];
            if (item.Alpha <= 0)
                continue;
            if (item.Widget is { } widget)
            {
                if (widget.Alpha > 0)
                    widget.Show(list, item.Alpha, pixelsPerUnit);
                isInFigure = false;
                continue;
            }
            // The parts of a model are depth-tested against each other, but lie in front of all widgets so far.
            if (item.Figure!.IsBody && !isInFigure)
                list.ClearDepth();
            isInFigure |= item.Figure.IsBody;
            item.Figure.Draw(list);
        }
    }

    private static void Fade(Span<PanelContents.Item> items, float panelAlpha)
    {
        foreach (ref var item in items)
            item.Alpha = item.Above < 0 ? panelAlpha : items[item.Above].Alpha * items[item.Above].Widget!.Alpha;
    }

    /// <summary>Returns a panel's clip region in world space, intersected with those of the panels above.</summary>
    private static ClipRegion ClipOf(Panel panel)
    {
        var clip = panel.Node.Parent is { } parent && Panel.Above(parent) is { } outer ? ClipOf(outer) : ClipRegion.None;
        if (!panel.Clips)
            return clip;
        var region = panel.Region.Through(panel.Node.WorldMatrix);
        var unit = region.Size / Vector2.Max(panel.ViewSize, Vector2.One);
        return clip.Intersect(new ClipRegion(region.Center, region.Size / 2, panel.Softness * unit));
    }
}
