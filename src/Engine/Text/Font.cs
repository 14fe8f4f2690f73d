using System.Buffers;
using System.Text;

namespace Engine.Text;

/// <summary>Names a glyph of a <see cref="Font"/>: which of its faces has it, and which glyph it is there.</summary>
public readonly record struct GlyphId(int Face, int Index)
{
    /// <summary>An invisible character without width, such as a line break.</summary>
    public static GlyphId Nothing { get; } = new(-1, 0);
}

/// <summary>
/// A typeface with fallback faces: a character comes from the first one that has it. All metrics are fractions
/// of the font size, so that a width is <c>Advance(glyph) * size</c>; none of them needs a window.
/// </summary>
public sealed class Font
{
    private static readonly Lazy<Font> s_default = new(() => new Font(BuiltIn("WenQuanYiMicroHei.ttf"), BuiltIn("NotoSans-Regular.ttf")));

    private readonly FontFace[] _faces;

    public Font(params FontFace[] faces)
    {
        ArgumentOutOfRangeException.ThrowIfZero(faces.Length);
        _faces = faces;
        Ascent = faces[0].Ascent;
        Descent = faces[0].Descent;
        LineHeight = Ascent + Descent + faces[0].LineGap;
    }

    /// <summary>The typeface that comes with the program: Chinese, Japanese, Korean and Latin.</summary>
    public static Font Default => s_default.Value;

    public float Ascent { get; }
    public float Descent { get; }

    /// <summary>From one baseline to the next.</summary>
    public float LineHeight { get; }

    public bool Has(int codepoint)
    {
        foreach (var face in _faces)
        {
            if (face.GlyphOf(codepoint) != 0)
                return true;
        }
        return false;
    }

    /// <summary>Returns a character's glyph, or an empty box if no face has it.</summary>
    public GlyphId Find(int codepoint)
    {
        // Texts from Windows end their lines with "\r\n", and one of the faces has a blank for the first.
        if (codepoint == '\r')
            return GlyphId.Nothing;
        for (var i = 0; i < _faces.Length; i++)
        {
            var glyph = _faces[i].GlyphOf(codepoint);
            if (glyph != 0)
                return new GlyphId(i, glyph);
        }
        return IsInvisible(codepoint) ? GlyphId.Nothing : default;
    }

    public float Advance(GlyphId glyph) => glyph.Face < 0 ? 0 : _faces[glyph.Face].AdvanceOf(glyph.Index);

    public float Advance(int codepoint) => Advance(Find(codepoint));

    /// <summary>The width of a text set in one line.</summary>
    public float Measure(ReadOnlySpan<char> text)
    {
        var width = 0f;
        while (!text.IsEmpty)
            width += Advance(TakeCharacter(ref text));
        return width;
    }

    /// <summary>Takes the first character off a text; half a surrogate pair counts as U+FFFD.</summary>
    public static int TakeCharacter(ref ReadOnlySpan<char> text)
    {
        var first = text[0];
        if (!char.IsSurrogate(first))
        {
            text = text[1..];
            return first;
        }
        var status = Rune.DecodeFromUtf16(text, out var rune, out var length);
        text = text[Math.Max(length, 1)..];
        return status == OperationStatus.Done ? rune.Value : Rune.ReplacementChar.Value;
    }

    internal FontFace FaceOf(GlyphId glyph) => _faces[glyph.Face];

    private static bool IsInvisible(int codepoint) =>
        codepoint is < 0x20 or (>= 0x7F and < 0xA0) or (>= 0x200B and <= 0x200F) or (>= 0x2028 and <= 0x202E)
            or (>= 0x2060 and <= 0x206F) or (>= 0xFE00 and <= 0xFE0F) or 0xFEFF;

    private static FontFace BuiltIn(string file)
    {
        using var stream = typeof(Font).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException("The program was built without its fonts.", file);
        var data = new byte[stream.Length];
        stream.ReadExactly(data);
        return new FontFace(data);
    }
}
