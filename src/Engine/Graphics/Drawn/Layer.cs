using System.Globalization;
using System.Numerics;
using Engine.Stage;
using Engine.Templates;

namespace Engine.Graphics.Drawn;

internal enum Corner { Round, Cut, Notch }

/// <summary>One layer of a vector sprite. All lengths are in screen units.</summary>
internal sealed class Layer
{
    /// <summary>"box" is filled, "line" runs along the inside of its edge, "icon" fills an outline.</summary>
    public string Kind { get; private init; } = "";

    /// <summary>The margins at the left, bottom, right and top.</summary>
    public Vector4 Inset { get; private set; }

    public float Radius { get; private set; }
    public Corner Corner { get; private set; }

    /// <summary>The blur radius of the edge.</summary>
    public float Blur { get; private set; }

    public float Width { get; private set; } = 1;
    public Gradient Fill { get; private set; } = Gradient.White;

    /// <summary>The colours run from left to right instead of down.</summary>
    public bool IsAcross { get; private set; }

    /// <summary>The colours run from the centre outwards.</summary>
    public bool IsRadial { get; private set; }

    /// <summary>Blends additively.</summary>
    public bool Adds { get; private set; }

    /// <summary>Is masked by the layers below.</summary>
    public bool StaysInside { get; private set; }

    /// <summary>
    /// Repeats the layer once for each digit in the sprite's name, moved by this distance in the direction that the digit
    /// has on a number pad: 5 stays, 8 goes up. 0 paints it once.
    /// </summary>
    public float Step { get; private set; }

    /// <summary>Outlines to choose from by the sprite's name.</summary>
    public List<string> Icons { get; private set; } = [];

    public bool HasSharpOutline => Blur == 0 && (Kind != "box" || Radius > 0);

    public static Layer Read(TemplateLine line, string path)
    {
        var layer = new Layer { Kind = line.Name };
        foreach (var part in line.Parts)
            if (!layer.TrySet(part.Name, part.Value))
                Log.Error($"{path}:{part.Line}: {part.Name}={part.Value} means nothing for a {line.Name}");
        return layer;
    }

    /// <summary>Returns the copies that <see cref="Step"/> asks for.</summary>
    public IEnumerable<Layer> Repeat(string spriteName) =>
        Step == 0 ? [this] : spriteName.Where(key => key is >= '1' and <= '9').Select(key => MovedTowards(key - '1'));

    private Layer MovedTowards(int cell)
    {
        var (x, y) = (Step * ((cell % 3) - 1), Step * ((cell / 3) - 1));
        var moved = (Layer)MemberwiseClone();
        moved.Inset += new Vector4(x, y, -x, -y);
        return moved;
    }

    private bool TrySet(string field, string value)
    {
        switch (field)
        {
            case "inset": return TryInset(value);
            case "radius": return TryNumber(value, v => (Radius, Corner) = (v, Corner.Round));
            case "cut": return TryNumber(value, v => (Radius, Corner) = (v, Corner.Cut));
            case "notch": return TryNumber(value, v => (Radius, Corner) = (v, Corner.Notch));
            case "blur": return TryNumber(value, v => Blur = v);
            case "width": return TryNumber(value, v => Width = v);
            case "step": return TryNumber(value, v => Step = v);
            case "name":
                Icons = TemplateSyntax.SplitItems(value);
                return Icons.Count > 0;
            case "fill":
                var isColor = Gradient.TryParse(value.Replace("..", " "), out var fill);
                Fill = fill;
                return isColor;
            case "style":
                IsAcross = value.Contains("across");
                IsRadial = value.Contains("radial");
                Adds = value.Contains("add");
                StaysInside = value.Contains("inside");
                return IsAcross || IsRadial || Adds || StaysInside;
            default: return false;
        }
    }

    /// <summary>One number for all sides, two for horizontal and vertical, or four.</summary>
    private bool TryInset(string value)
    {
        Span<float> n = stackalloc float[4];
        if (!TextForms.TryNumbers(value, n, out var count))
            return false;
        Inset = count switch
        {
            1 => new Vector4(n[0]),
            2 => new Vector4(n[0], n[1], n[0], n[1]),
            _ => new Vector4(n),
        };
        return true;
    }

    private static bool TryNumber(string value, Action<float> set)
    {
        if (!float.TryParse(value, CultureInfo.InvariantCulture, out var number))
            return false;
        set(number);
        return true;
    }
}
