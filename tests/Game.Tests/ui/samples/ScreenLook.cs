using System.Numerics;
using brav.localization;
using brav.ui;
using Engine;
using Engine.Stage;
using Engine.Widgets;

/// <summary>
/// Finds layout faults on a screen: texts that are cut, too small, hidden, off the screen or on top of each
/// other, sprites that draw nothing, handlers that no touch can reach, and captions that don't press their button.
/// </summary>
internal sealed class ScreenLook
{
    private const float SMALLEST = 16;
    private const float OVERLAP = 3;

    private readonly Node m_root;

    /// <summary>The visible widgets in the order of the tree.</summary>
    private readonly List<Widget> m_widgets;

    private ScreenLook(Node root)
    {
        m_root = root;
        m_widgets = [.. m_root.allBelow<Widget>(withInactive: false).Where(widget => widget.Enabled && widget.FinalAlpha > 0)];
    }

    public static IEnumerable<string> faults(UIBaseData window)
    {
        var look = new ScreenLook(window.Node);
        return [.. look.textFaults(), .. look.spriteFaults(), .. look.touchFaults(), .. look.captionFaults()];
    }

    private IEnumerable<string> textFaults()
    {
        var seen = new List<(Label label, Area place)>();
        foreach (var label in m_widgets.OfType<Label>().Where(label => label.Text.Length > 0))
        {
            var place = placeOf(label);
            if (label.IsCut)
                yield return $"{name(label)} is cut";
            if (label.ShownSize < Math.Min(SMALLEST, label.FontSize))
                yield return $"{name(label)} shrinks to {label.ShownSize}";
            if (label.Panel is not { InWorld: false } panel || !panel.Shows(Screen.ToWorld(place.Center)))
                continue;
            if (coverOf(label, place) is { } cover)
            {
                // A popup follows what it covers in the tree; a background precedes it.
                if (cover.Panel == panel && m_widgets.IndexOf(cover) < m_widgets.IndexOf(label))
                    yield return $"{name(label)} lies behind {cover.Node}";
                continue;
            }
            if (!panel.Clips && Area.Centred(Vector2.Zero, Screen.Size).With(place).Size != Screen.Size)
                yield return $"{name(label)} leaves the screen";
            foreach (var other in seen.Where(other => overlap(place, other.place)))
                yield return $"{name(label)} lies over {name(other.label)}";
            seen.Add((label, place));
        }
    }

    private IEnumerable<string> spriteFaults() =>
        from sprite in m_widgets.OfType<Sprite>()
        where sprite.SpriteName.Length > 0 && sprite.Picture == null
        select $"{sprite.Node}: the atlas has no sprite \"{sprite.SpriteName}\"";

    private IEnumerable<string> touchFaults() =>
        from listener in m_root.allBelow<Listener>(withInactive: true)
        where listener.Clicked != null || listener.Pressed != null
        where listener.Node.Get<TouchArea>() == null && listener.Node.Get<Collider>() == null
        select $"{listener.Node} has a touch handler but no touch area";

    /// <summary>Only texts that the template gives are captions; what code fills in may be a value beside the button.</summary>
    private IEnumerable<string> captionFaults() =>
        from caption in m_widgets.OfType<Label>()
        where caption.Text.Length > 0 && caption.Node.Get<LangTextUIComponent>() != null
        let button = buttonAround(caption)
        where button != null
        let area = onScreen(button.Area, button.Node)
        let overhang = area.With(placeOf(caption)).Size - area.Size
        where Math.Max(overhang.X, overhang.Y) > OVERLAP
        select $"{name(caption)} lies outside the touch area of {button.Node}";

    private static TouchArea? buttonAround(Label caption)
    {
        var node = caption.Node;
        while (node != null && !reactsToTouches(node))
            node = node.Parent;
        return node?.Get<TouchArea>() is { } area && area.Panel == caption.Panel ? area : null;
    }

    private static bool reactsToTouches(Node node) =>
        node.Get<Toggle>() != null || node.Get<Listener>() is { Clicked: not null } or { Pressed: not null };

    /// <summary>A touchable sprite, or one of the label's own ancestors, that is drawn over the label.</summary>
    private Sprite? coverOf(Label label, Area place) => m_widgets.OfType<Sprite>().FirstOrDefault(sprite =>
        sprite.SpriteName.Length > 0
        && (sprite.Node.Get<TouchArea>() != null || label.Node.IsBelow(sprite.Node))
        && isDrawnOver(sprite, label)
        && onScreen(sprite.Area, sprite.Node).Contains(place.Center)
        && sprite.Panel!.Shows(Screen.ToWorld(place.Center)));

    private bool isDrawnOver(Widget upper, Widget lower) =>
        (upper.Panel?.Depth ?? 0, upper.Depth, m_widgets.IndexOf(upper)).CompareTo((lower.Panel?.Depth ?? 0, lower.Depth, m_widgets.IndexOf(lower))) > 0;

    private static string name(Label label) => $"{label.Node} \"{label.Text}\"";

    /// <summary>The bounds of the label's glyphs in screen units.</summary>
    private static Area placeOf(Label label)
    {
        var lines = new List<Area>();
        label.AreasOf(0, int.MaxValue, lines);
        return onScreen(lines.Aggregate(Area.Empty, (all, line) => all.With(line)), label.Node);
    }

    private static Area onScreen(Area area, Node node) => area.Through(node.WorldMatrix * Matrix4x4.CreateScale(Screen.UnitsPerWorldUnit));

    private static bool overlap(Area a, Area b)
    {
        var shared = Vector2.Min(a.Max, b.Max) - Vector2.Max(a.Min, b.Min);
        return shared.X > OVERLAP && shared.Y > OVERLAP;
    }
}
