using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

/// <summary>A widget's cached quads, in its own space.</summary>
public sealed class QuadList
{
    private readonly List<Run> _runs = [];
    private QuadVertex[] _corners = [];
    private int _count;

    /// <summary>Consecutive quads with one texture.</summary>
    private readonly record struct Run(Texture Texture, QuadStyle Style, int First, int End);

    /// <summary>Window pixels per screen unit, for rasterising text.</summary>
    public float PixelsPerUnit { get; internal set; } = 1;

    /// <summary>Reserves quads; the caller fills in position, uv and colour before the next call.</summary>
    public Span<QuadVertex> Add(Texture texture, int quads = 1, QuadStyle style = QuadStyle.Normal)
    {
        var first = _count;
        _count += quads * 4;
        if (_count > _corners.Length)
            Array.Resize(ref _corners, Math.Max(_count, _corners.Length * 2));
        if (_runs.Count > 0 && _runs[^1] is var last && last.Texture == texture && last.Style == style)
            _runs[^1] = last with { End = _count };
        else
            _runs.Add(new Run(texture, style, first, _count));
        return _corners.AsSpan(first, quads * 4);
    }

    internal void Clear()
    {
        _runs.Clear();
        _count = 0;
    }

    internal void Show(DrawList list, in Matrix4x4 place, float alpha)
    {
        foreach (var run in _runs)
            list.AddQuads(run.Texture, _corners.AsSpan(run.First, run.End - run.First), place, alpha, run.Style);
    }
}
