/*
 * Reads a TrueType font straight from its bytes. The constructor finds the tables, scales the
 * metrics to fractions of the font size and expands the character map, so that GlyphOf and
 * AdvanceOf are mere lookups. Outlines are decoded anew on each Trace, which either recurses into
 * the parts of a composite glyph or decodes points and passes them to the GlyphRasteriser, whose
 * Begin the caller must have called. Positions named "at" are absolute offsets into the data, read
 * as big-endian.
 */
using System.Buffers.Binary;
using System.Numerics;

namespace Engine.Text;

/// <summary>One TrueType font: its character map, advances and outlines.</summary>
public sealed class FontFace
{
    /// <summary>
    /// Stops a composite glyph that contains itself from recursing without end; depths 0 to 6 are
    /// drawn.
    /// </summary>
    private const int MaxCompositeDepth = 6;

    /// <summary>
    /// Kept without copying and read again for each outline, so the caller must not change the
    /// array afterwards.
    /// </summary>
    private readonly byte[] _data;
    /// <summary>
    /// Indexed by codepoint, with 0 for a missing character. The rarer codepoints above 0xFFFF go
    /// into the dictionary to keep this array small.
    /// </summary>
    private readonly ushort[] _glyphs = new ushort[0x10000];
    private readonly Dictionary<int, ushort> _glyphsAboveFfff = [];
    private readonly float[] _advances;
    private readonly int _glyf;
    private readonly int _loca;
    private readonly bool _longLoca;

    /// <exception cref="InvalidDataException">The data is not a TrueType font.</exception>
    public FontFace(byte[] data)
    {
        _data = data;
        try
        {
            var head = Table("head");
            _longLoca = Signed(head + 50) != 0;
            _loca = Table("loca");
            _glyf = Table("glyf");
            // GlyphCount and Scale must be set before the last two reads: ReadAdvances uses both,
            // and the character map drops glyphs that aren't below GlyphCount.
            GlyphCount = Short(Table("maxp") + 4);
            float unitsPerEm = Short(head + 18);
            Scale = 1 / unitsPerEm;
            var hhea = Table("hhea");
            Ascent = Signed(hhea + 4) * Scale;
            // The font stores the descender as negative below the baseline. With 2000 units per
            // em, -500 becomes 0.25.
            Descent = -Signed(hhea + 6) * Scale;
            LineGap = Signed(hhea + 8) * Scale;
            _advances = ReadAdvances(Table("hmtx"), Short(hhea + 34));
            ReadCharacterMap(Table("cmap"));
        }
        catch (Exception e) when (e is ArgumentException or IndexOutOfRangeException)
        {
            // Reads beyond the data end up here. The InvalidDataException for a missing table
            // passes by with its own message.
            throw new InvalidDataException("The font is damaged.", e);
        }
    }

    public int GlyphCount { get; }

    /// <summary>The height above the baseline, as a fraction of the font size.</summary>
    public float Ascent { get; }

    /// <summary>The depth below the baseline, as a fraction of the font size.</summary>
    public float Descent { get; }

    /// <summary>The gap between two lines, as a fraction of the font size.</summary>
    public float LineGap { get; }

    /// <summary>The size of one font unit, as a fraction of the font size.</summary>
    internal float Scale { get; }

    /// <summary>The glyph of a character; 0 when the font lacks it.</summary>
    public int GlyphOf(int codepoint)
    {
        // As unsigned, a negative codepoint is huge, misses the array and gets 0 from the
        // dictionary.
        if ((uint)codepoint < (uint)_glyphs.Length)
            return _glyphs[codepoint];
        return _glyphsAboveFfff.GetValueOrDefault(codepoint);
    }

    /// <summary>Returns a glyph's advance, as a fraction of the font size.</summary>
    public float AdvanceOf(int glyph) => _advances[glyph];

    /// <summary>The box around a glyph's outline in font units; false when it has no outline.</summary>
    internal bool TryGetBounds(int glyph, out Vector2 min, out Vector2 max)
    {
        min = max = default;
        if (!TryFindOutline(glyph, out var at))
            return false;
        min = new Vector2(Signed(at + 2), Signed(at + 4));
        max = new Vector2(Signed(at + 6), Signed(at + 8));
        // A box without width or height counts as no outline, so GlyphAtlas reserves no space for
        // it.
        return max.X > min.X && max.Y > min.Y;
    }

    /// <summary>Draws a glyph's outline, transformed by <paramref name="transform"/>.</summary>
    internal void Trace(int glyph, in Matrix3x2 transform, GlyphRasteriser into) => Trace(glyph, transform, into, 0);

    private void Trace(int glyph, in Matrix3x2 transform, GlyphRasteriser into, int depth)
    {
        if (depth > MaxCompositeDepth || !TryFindOutline(glyph, out var at))
            return;
        // A negative number marks a composite glyph. Either way the data starts 10 bytes on,
        // behind this number and the four bounds.
        var contours = Signed(at);
        if (contours < 0)
            TraceParts(at + 10, transform, into, depth);
        else
            TraceContours(at + 10, contours, transform, into);
    }

    /// <summary>
    /// Records of varying length follow each other directly, so at must advance by exactly what the
    /// flags announce, even for values that go unused.
    /// </summary>
    private void TraceParts(int at, in Matrix3x2 transform, GlyphRasteriser into, int depth)
    {
        const int WordOffsets = 0x1, OffsetsArePoints = 0x2, OneScale = 0x8, More = 0x20, TwoScales = 0x40, FullMatrix = 0x80;
        int flags;
        do
        {
            flags = Short(at);
            var glyph = Short(at + 2);
            at += 4;
            var offset = (flags & WordOffsets) != 0
                ? new Vector2(Signed(at), Signed(at + 2))
                : new Vector2((sbyte)_data[at], (sbyte)_data[at + 1]);
            at += (flags & WordOffsets) != 0 ? 4 : 2;
            var part = Matrix3x2.Identity;
            if ((flags & OneScale) != 0)
            {
                part.M11 = part.M22 = Fraction(at);
                at += 2;
            }
            else if ((flags & TwoScales) != 0)
            {
                (part.M11, part.M22) = (Fraction(at), Fraction(at + 2));
                at += 4;
            }
            else if ((flags & FullMatrix) != 0)
            {
                (part.M11, part.M12, part.M21, part.M22) = (Fraction(at), Fraction(at + 2), Fraction(at + 4), Fraction(at + 6));
                at += 8;
            }
            if ((flags & OffsetsArePoints) == 0)
                (part.M31, part.M32) = (offset.X, offset.Y);
            // The part's own matrix comes first in the product, so it applies before the transform
            // of the enclosing glyph.
            Trace(glyph, part * transform, into, depth + 1);
        }
        while ((flags & More) != 0);
    }

    private void TraceContours(int at, int contours, in Matrix3x2 transform, GlyphRasteriser into)
    {
        const int OnCurve = 1, ShortX = 2, ShortY = 4, Repeat = 8, SameX = 16, SameY = 32;
        if (contours == 0)
            return;
        var ends = at;
        // The last contour's end is the index of the last point, hence the 1 added.
        var count = Short(ends + 2 * (contours - 1)) + 1;
        at = ends + 2 * contours;
        // Skips the glyph's instructions, which are preceded by their length.
        at += 2 + Short(at);

        // The rasteriser reuses this buffer, so old values are overwritten below, and the points
        // must be handed on before another glyph is traced.
        var points = into.RentPoints(count);
        for (var i = 0; i < count;)
        {
            var flags = _data[at++];
            // The repeat byte counts further points: a 3 gives the flags to 4 points in all. The
            // inner loop also stops at count, so a long run can't leave the buffer.
            var times = (flags & Repeat) != 0 ? _data[at++] + 1 : 1;
            for (; times > 0 && i < count; times--)
                points[i++].Flags = flags;
        }
        var value = 0;
        // The x values of all points come before the first y, hence two passes. Each is a
        // difference from the previous point, so 10, 5, -3 means 10, 15, 12.
        for (var i = 0; i < count; i++)
            points[i].Position.X = value += Step(points[i].Flags, ShortX, SameX, ref at);
        value = 0;
        for (var i = 0; i < count; i++)
            points[i].Position.Y = value += Step(points[i].Flags, ShortY, SameY, ref at);
        for (var i = 0; i < count; i++)
        {
            points[i].Position = Vector2.Transform(points[i].Position, transform);
            points[i].OnCurve = (points[i].Flags & OnCurve) != 0;
        }

        var first = 0;
        for (var i = 0; i < contours; i++)
        {
            // Ends are inclusive: 3 and 7 give the ranges 0..4 and 4..8.
            var end = Short(ends + 2 * i) + 1;
            into.AddContour(points[first..end]);
            first = end;
        }
    }

    /// <summary>
    /// For a one-byte step the "same" flag is the sign: byte 5 gives 5 with it and -5 without.
    /// Otherwise it means no change and takes no bytes, and without it a signed two-byte step
    /// follows.
    /// </summary>
    private int Step(int flags, int isShort, int same, ref int at)
    {
        if ((flags & isShort) != 0)
            return (flags & same) != 0 ? _data[at++] : -_data[at++];
        if ((flags & same) != 0)
            return 0;
        at += 2;
        return Signed(at - 2);
    }

    private bool TryFindOutline(int glyph, out int at)
    {
        at = 0;
        if ((uint)glyph >= (uint)GlyphCount)
            return false;
        // Short entries hold half the offset. The following entry marks the end, so two equal ones
        // mean a glyph without outline, such as a space.
        var from = _longLoca ? Int(_loca + 4 * glyph) : 2 * Short(_loca + 2 * glyph);
        var to = _longLoca ? Int(_loca + 4 * glyph + 4) : 2 * Short(_loca + 2 * glyph + 2);
        at = _glyf + from;
        return to > from;
    }

    private float[] ReadAdvances(int at, int count)
    {
        var advances = new float[GlyphCount];
        // The table may list fewer advances than there are glyphs, and the rest share the last
        // one: with 3 entries, glyph 7 uses entry 2.
        for (var i = 0; i < advances.Length; i++)
            advances[i] = Short(at + 4 * Math.Min(i, count - 1)) * Scale;
        return advances;
    }

    private void ReadCharacterMap(int cmap)
    {
        for (var i = 0; i < Short(cmap + 2); i++)
        {
            var at = cmap + Int(cmap + 4 + 8 * i + 4);
            var isUnicode = Short(cmap + 4 + 8 * i) is 0 or 3;
            // Subtables are read in order into the same map, so a later one overwrites characters
            // it shares with an earlier one.
            if (isUnicode && Short(at) == 4)
                ReadSegments(at);
            else if (isUnicode && Short(at) == 12)
                ReadGroups(at);
        }
    }

    private void ReadSegments(int at)
    {
        // Twice the number of segments, which is the byte length of each of the four arrays; i is
        // therefore a byte offset. The 2 added for starts skips a padding word.
        var doubled = Short(at + 6);
        var ends = at + 14;
        var starts = ends + doubled + 2;
        var deltas = starts + doubled;
        var offsets = deltas + doubled;
        for (var i = 0; i < doubled; i += 2)
        {
            // Leaves out 0xFFFF, which the closing segment uses as its end mark.
            var last = Math.Min(Short(ends + i), 0xFFFE);
            for (int first = Short(starts + i), c = first; c <= last; c++)
            {
                var offset = Short(offsets + i);
                // A nonzero offset counts from its own position in the array, so i is added as
                // well. Within the segment each character takes 2 bytes.
                var glyph = offset == 0 ? c : Short(offsets + i + offset + 2 * (c - first));
                // A 0 from the glyph array means missing and must not get the delta. The sum wraps
                // at 65536: character 65 with delta 65500 gives glyph 29.
                if (glyph != 0)
                    _glyphs[c] = Known((glyph + Short(deltas + i)) & 0xFFFF);
            }
        }
    }

    private void ReadGroups(int at)
    {
        for (var i = 0; i < Int(at + 12); i++)
        {
            var group = at + 16 + 12 * i;
            var first = Int(group);
            // Capped at the last Unicode codepoint, which bounds the loop whatever end the group
            // states.
            var last = Math.Min(Int(group + 4), 0x10FFFF);
            for (var c = first; c <= last; c++)
            {
                var glyph = Known(Int(group + 8) + c - first);
                if (c < _glyphs.Length)
                    _glyphs[c] = glyph;
                else
                    _glyphsAboveFfff[c] = glyph;
            }
        }
    }

    /// <summary>
    /// Turns glyph numbers outside the font into 0, so that results of GlyphOf can index the
    /// advances.
    /// </summary>
    private ushort Known(int glyph) => (uint)glyph < (uint)GlyphCount ? (ushort)glyph : (ushort)0;

    /// <summary>
    /// Searches the table directory, which starts at byte 12 with 16 bytes per entry, and returns
    /// the table's position from the start of the data.
    /// </summary>
    private int Table(string tag)
    {
        for (var i = 0; i < Short(4); i++)
        {
            var at = 12 + 16 * i;
            if (tag[0] == _data[at] && tag[1] == _data[at + 1] && tag[2] == _data[at + 2] && tag[3] == _data[at + 3])
                return Int(at + 8);
        }
        throw new InvalidDataException($"The font has no table '{tag}'.");
    }

    private int Short(int at) => BinaryPrimitives.ReadUInt16BigEndian(_data.AsSpan(at));
    private int Signed(int at) => BinaryPrimitives.ReadInt16BigEndian(_data.AsSpan(at));
    private int Int(int at) => BinaryPrimitives.ReadInt32BigEndian(_data.AsSpan(at));
    /// <summary>
    /// Fixed point with 14 fractional bits: 16384 is 1 and 24576 is 1.5.
    /// </summary>
    private float Fraction(int at) => Signed(at) / 16384f;
}
