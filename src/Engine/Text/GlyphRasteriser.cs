using System.Numerics;

namespace Engine.Text;

/// <summary>A point of a glyph's outline; one that isn't on the curve is a control point.</summary>
internal struct OutlinePoint
{
    public Vector2 Position;
    public byte Flags;
    public bool OnCurve;
}

/// <summary>
/// Rasterises outlines into pixel coverage. Every edge adds its signed area to the
/// pixels it crosses; the running sum of a row is then the coverage.
/// </summary>
internal sealed class GlyphRasteriser
{
    private OutlinePoint[] _points = new OutlinePoint[256];
    private float[] _areas = new float[64 * 64];
    private int _width;
    private int _height;
    private int _stride;

    public Span<OutlinePoint> RentPoints(int count)
    {
        if (count > _points.Length)
            _points = new OutlinePoint[Math.Max(count, 2 * _points.Length)];
        return _points.AsSpan(0, count);
    }

    public void Begin(int width, int height)
    {
        (_width, _height) = (width, height);
        _stride = width + 2;        // an edge at the right border spills into the next two pixels
        var size = _stride * height;
        if (size > _areas.Length)
            _areas = new float[Math.Max(size, 2 * _areas.Length)];
        _areas.AsSpan(0, size).Clear();
    }

    /// <summary>Writes the coverage of the outlines added since <see cref="Begin"/>, top row first.</summary>
    public void Finish(Span<byte> pixels, int stride)
    {
        for (var y = 0; y < _height; y++)
        {
            var sum = 0f;
            var row = pixels.Slice(y * stride, _width);
            for (var x = 0; x < row.Length; x++)
            {
                sum += _areas[y * _stride + x];
                row[x] = (byte)(Math.Min(Math.Abs(sum), 1) * 255 + 0.5f);
            }
        }
    }

    public void AddContour(ReadOnlySpan<OutlinePoint> points)
    {
        if (points.Length < 2)
            return;
        // Between two control points the curve passes through their midpoint.
        var last = points[^1];
        var start = last.OnCurve ? last.Position
            : points[0].OnCurve ? points[0].Position
            : (last.Position + points[0].Position) / 2;
        var from = start;
        Vector2? bend = null;
        foreach (ref readonly var point in points)
        {
            if (point.OnCurve)
            {
                Join(from, bend, point.Position);
                from = point.Position;
                bend = null;
                continue;
            }
            if (bend is { } previous)
            {
                var middle = (previous + point.Position) / 2;
                Join(from, bend, middle);
                from = middle;
            }
            bend = point.Position;
        }
        Join(from, bend, start);
    }

    private void Join(Vector2 from, Vector2? bend, Vector2 to)
    {
        if (bend is not { } control)
        {
            AddEdge(from, to);
            return;
        }
        var deviation = (from - 2 * control + to).Length();
        var steps = Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(deviation * 2.5f)), 1, 24);
        var previous = from;
        for (var i = 1; i <= steps; i++)
        {
            var t = i / (float)steps;
            var next = Vector2.Lerp(Vector2.Lerp(from, control, t), Vector2.Lerp(control, to, t), t);
            AddEdge(previous, next);
            previous = next;
        }
    }

    private void AddEdge(Vector2 a, Vector2 b)
    {
        if (a.Y == b.Y)
            return;
        var direction = 1f;
        if (a.Y > b.Y)
        {
            direction = -1;
            (a, b) = (b, a);
        }
        var slope = (b.X - a.X) / (b.Y - a.Y);
        var top = Math.Max(a.Y, 0);
        var x = a.X + (top - a.Y) * slope;
        var lastRow = Math.Min(_height, (int)MathF.Ceiling(b.Y));
        for (var row = (int)top; row < lastRow; row++)
        {
            var height = Math.Min(row + 1, b.Y) - Math.Max(row, top);
            var next = x + slope * height;
            AddSpan(row * _stride, Math.Clamp(x, 0, _width), Math.Clamp(next, 0, _width), height * direction);
            x = next;
        }
    }

    /// <summary>Adds an edge that crosses one row from x0 to x1 and covers <paramref name="area"/> of its height.</summary>
    private void AddSpan(int row, float x0, float x1, float area)
    {
        if (x0 > x1)
            (x0, x1) = (x1, x0);
        var first = (int)x0;
        var end = (int)MathF.Ceiling(x1);
        if (end <= first + 1)
        {
            var middle = (x0 + x1) / 2 - first;
            _areas[row + first] += area * (1 - middle);
            _areas[row + first + 1] += area * middle;
            return;
        }
        var perPixel = area / (x1 - x0);
        var rest = 0f;
        for (var x = first; x < end; x++)
        {
            var left = Math.Max(x0, x) - x;
            var right = Math.Min(x1, x + 1) - x;
            var crossed = (right - left) * perPixel;
            var inside = crossed * (1 - (left + right) / 2);
            _areas[row + x] += rest + inside;
            rest = crossed - inside;
        }
        _areas[row + end] += rest;
    }
}
