/*
 * Lists the readability faults of one open window as sentences. faults gathers the visible labels,
 * measures each with placeOf, and compares every pair with overlap; it yields lazily, so the
 * window must stay open until the result is read.
 */
using System.Numerics;
using brav.ui;
using Engine.Widgets;

/// <summary>Finds what a player would stumble over on a screen: texts that are cut, tiny, off the screen or over each other.</summary>
internal static class ScreenLook
{
    private const float SMALLEST = 16;
    private const float OVERLAP = 3;

    public static IEnumerable<string> faults(UIBaseData window)
    {
        var labels = new List<Label>();
        window.Node.GetAllBelow(labels, withInactive: false);
        labels.RemoveAll(label => label.Text.Length == 0 || label.FinalAlpha == 0);
        var places = labels.Select(placeOf).ToList();
        for (var i = 0; i < labels.Count; i++)
        {
            var (label, place) = (labels[i], places[i]);
            if (label.IsCut)
                yield return $"{name(label)} is cut";
            // Text drawn small on purpose passes: font size 12 shown at 12 is fine, while size 20
            // shown at 15 falls below 16 and is reported.
            if (label.ShownSize < Math.Min(SMALLEST, label.FontSize))
                yield return $"{name(label)} shrinks to {label.ShownSize}";
            // Joining the label's area to the screen's makes it larger only if the label sticks
            // out somewhere.
            if (Area.Centred(Vector2.Zero, Screen.Size).With(place).Size != Screen.Size)
                yield return $"{name(label)} leaves the screen";
            // Comparing only with earlier labels reports each pair once.
            for (var j = 0; j < i; j++)
                if (overlap(place, places[j]))
                    yield return $"{name(label)} lies over {name(labels[j])}";
        }
    }

    private static string name(Label label) => $"{label.Node} \"{label.Text}\"";

    /// <summary>What the letters cover, in units of the screen.</summary>
    private static Area placeOf(Label label)
    {
        var lines = new List<Area>();
        label.AreasOf(0, int.MaxValue, lines);
        var all = Area.Empty;
        foreach (var line in lines)
            all = all.With(line);
        return all.Through(label.Node.WorldMatrix * Matrix4x4.CreateScale(Screen.UnitsPerWorldUnit));
    }

    private static bool overlap(Area a, Area b)
    {
        // The extent is negative on an axis where the areas are apart. Both axes must share more
        // than 3 units, so labels that merely touch pass.
        var shared = Vector2.Min(a.Max, b.Max) - Vector2.Max(a.Min, b.Min);
        return shared.X > OVERLAP && shared.Y > OVERLAP;
    }
}
