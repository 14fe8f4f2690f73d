using System.Numerics;

namespace Engine.Widgets;

/// <summary>Moves its node between two positions, in the parent's or in world space.</summary>
public sealed partial class TweenPosition : Tween
{
    [Stored] public Vector3 From { get; set; }
    [Stored] public Vector3 To { get; set; }
    [Stored] public bool InWorld { get; set; }

    /// <summary>Moves a node from its current position.</summary>
    public static TweenPosition Start(Node node, Vector3 to, float seconds)
    {
        var tween = node.GetOrAdd<TweenPosition>();
        tween.From = tween.InWorld ? node.WorldPosition : node.LocalPosition;
        tween.To = to;
        return TweenStart.Run(tween, seconds);
    }

    protected override void Apply(float factor)
    {
        var position = From * (1 - factor) + To * factor;
        if (InWorld)
            Node.WorldPosition = position;
        else
            Node.LocalPosition = position;
    }
}

public sealed partial class TweenScale : Tween
{
    [Stored] public Vector3 From { get; set; } = Vector3.One;
    [Stored] public Vector3 To { get; set; } = Vector3.One;

    /// <summary>Scales a node from its current scale.</summary>
    public static TweenScale Start(Node node, Vector3 to, float seconds)
    {
        var tween = node.GetOrAdd<TweenScale>();
        tween.From = node.LocalScale;
        tween.To = to;
        return TweenStart.Run(tween, seconds);
    }

    protected override void Apply(float factor) => Node.LocalScale = From * (1 - factor) + To * factor;
}

/// <summary>Rotates its node; the angles are in degrees and may exceed 360.</summary>
public sealed partial class TweenRotation : Tween
{
    [Stored] public Vector3 From { get; set; }
    [Stored] public Vector3 To { get; set; }

    protected override void Apply(float factor) => Node.LocalAngles = From * (1 - factor) + To * factor;
}

/// <summary>Fades the widget or the panel on its node.</summary>
public sealed partial class TweenAlpha : Tween
{
    [Stored] public float From { get; set; } = 1;
    [Stored] public float To { get; set; } = 1;

    /// <summary>Fades a node from its present alpha.</summary>
    public static TweenAlpha Start(Node node, float to, float seconds)
    {
        var tween = node.GetOrAdd<TweenAlpha>();
        tween.From = node.Get<Widget>()?.Alpha ?? node.Get<Panel>()?.Alpha ?? 1;
        tween.To = to;
        return TweenStart.Run(tween, seconds);
    }

    protected override void Apply(float factor)
    {
        var alpha = Math.Clamp(From + (To - From) * factor, 0, 1);
        if (Node.Get<Widget>() is { } widget)
            widget.Alpha = alpha;
        else if (Node.Get<Panel>() is { } panel)
            panel.Alpha = alpha;
    }
}

internal static class TweenStart
{
    public static T Run<T>(T tween, float seconds) where T : Tween
    {
        tween.Duration = seconds;
        tween.Reset();
        tween.PlayForward();
        return tween;
    }
}
