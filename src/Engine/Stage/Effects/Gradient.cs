/*
 * Blends between neighbouring colours by time; TryParse builds a gradient from text, and its
 * result is usable even on failure, since it is then White.
 */
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>A linear gradient over [0, 1], through evenly spaced colours. Written "#ffcc00 #ff000000".</summary>
public sealed class Gradient(params Color[] colors)
{
    public static Gradient White { get; } = new(Color.White);

    public Color At(float time)
    {
        if (colors.Length == 1)
            return colors[0];
        // Times beyond the ends take the end colours. With three colours, time 0.75 gives place
        // 1.5, halfway from the second to the third; at time 1 the index stays at 1 and the
        // fraction becomes 1.
        var place = Math.Clamp(time, 0, 1) * (colors.Length - 1);
        var index = Math.Min((int)place, colors.Length - 2);
        return Color.Lerp(colors[index], colors[index + 1], place - index);
    }

    public static bool TryParse(ReadOnlySpan<char> text, out Gradient gradient)
    {
        var read = new List<Color>();
        gradient = White;
        foreach (var range in text.Split(' '))
        {
            if (!Color.TryParse(text[range], out var color))
                return false;
            read.Add(color);
        }
        gradient = new Gradient([.. read]);
        return true;
    }
}
