using System.Globalization;
using System.Numerics;

namespace Engine.Widgets;

/// <summary>A position across a target: a fraction of its width or height, plus an offset.</summary>
public readonly record struct Edge(float Share, float Offset = 0)
{
    /// <summary>Parses "fraction" or "fraction,offset".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Edge edge)
    {
        var comma = text.IndexOf(',');
        var offset = 0f;
        var read = float.TryParse(comma < 0 ? text : text[..comma], NumberStyles.Float, CultureInfo.InvariantCulture, out var share)
            && (comma < 0 || float.TryParse(text[(comma + 1)..], NumberStyles.Float, CultureInfo.InvariantCulture, out offset));
        edge = new Edge(share, offset);
        return read;
    }
}

/// <summary>
/// Ties edges of the widget on this node to other widgets or panels. Two opposite edges set its size, one alone its
/// position; the others are free. There is nothing to update: sizes and positions are right whenever they are read.
/// </summary>
public sealed partial class Anchors : Component, IPlacer
{
    private Node? _target, _leftTarget, _rightTarget, _bottomTarget, _topTarget;
    private Edge? _left, _right, _bottom, _top;

    /// <summary>The node whose widget or panel the edges are anchored to, unless they have their own target; the parent by default.</summary>
    [Stored] public Node? Target { get => _target; set => Set(ref _target, value); }

    [Stored] public Node? LeftTarget { get => _leftTarget; set => Set(ref _leftTarget, value); }
    [Stored] public Node? RightTarget { get => _rightTarget; set => Set(ref _rightTarget, value); }
    [Stored] public Node? BottomTarget { get => _bottomTarget; set => Set(ref _bottomTarget, value); }
    [Stored] public Node? TopTarget { get => _topTarget; set => Set(ref _topTarget, value); }

    [Stored] public Edge? Left { get => _left; set => Set(ref _left, value); }
    [Stored] public Edge? Right { get => _right; set => Set(ref _right, value); }
    [Stored] public Edge? Bottom { get => _bottom; set => Set(ref _bottom, value); }
    [Stored] public Edge? Top { get => _top; set => Set(ref _top, value); }

    /// <summary>Releases all edges; the widget stays where it is.</summary>
    public void Clear()
    {
        Node.UpdatePlace();
        Left = Right = Bottom = Top = null;
        Target = LeftTarget = RightTarget = BottomTarget = TopTarget = null;
    }

    /// <summary>Stretches the widget over a target, inset by a margin.</summary>
    public void Fill(Node target, float margin = 0)
    {
        Target = target;
        Left = Bottom = new Edge(0, margin);
        Right = Top = new Edge(1, -margin);
    }

    void IPlacer.Place()
    {
        if (Node.Get<Widget>() is not { } widget)
            return;
        var scale = Node.LocalScale;
        var left = Locate(_left, _leftTarget, 0);
        var right = Locate(_right, _rightTarget, 0);
        if (left != null && right != null && scale.X != 0)
            widget.Width = (right.Value - left.Value) / scale.X;
        var bottom = Locate(_bottom, _bottomTarget, 1);
        var top = Locate(_top, _topTarget, 1);
        if (bottom != null && top != null && scale.Y != 0)
            widget.Height = (top.Value - bottom.Value) / scale.Y;

        var area = widget.Area;
        var position = Node.LocalPosition;
        if (left != null)
            position.X = left.Value - area.Min.X * scale.X;
        else if (right != null)
            position.X = right.Value - area.Max.X * scale.X;
        if (bottom != null)
            position.Y = bottom.Value - area.Min.Y * scale.Y;
        else if (top != null)
            position.Y = top.Value - area.Max.Y * scale.Y;
        Node.LocalPosition = position;
    }

    protected override void OnCreated() => Node.Placer = this;

    protected override void OnDestroyed()
    {
        if (Node.Placer == this)
            Node.Placer = null;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (Node != null)
            Node.Placer = this;
    }

    /// <summary>Where an edge must lie in the space of the parent, or null when it is free.</summary>
    private float? Locate(Edge? edge, Node? ownTarget, int axis)
    {
        var target = ownTarget ?? _target ?? Node.Parent;
        if (edge is not { } place || !target.IsAlive())
            return null;
        // From now on the target notifies this node when it moves or is resized.
        target.AddFollower(Node);
        var area = target.Get<Widget>()?.Area ?? target.Get<Panel>()?.Region ?? new Area(Vector2.Zero, Vector2.Zero);
        if (target != Node.Parent)
            area = area.Through(target.WorldMatrix * ToParent());
        return area.Min[axis] + (area.Max[axis] - area.Min[axis]) * place.Share + place.Offset;
    }

    private Matrix4x4 ToParent()
    {
        if (Node.Parent == null)
            return Matrix4x4.Identity;
        Matrix4x4.Invert(Node.Parent.WorldMatrix, out var inverse);
        return inverse;
    }
}
