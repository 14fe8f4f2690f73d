using System.Numerics;
using Engine;

namespace brav.vrk.battle.perform.particleFX;

/// <summary>Animates a node of an effect over a span of engine time that begins when it is enabled.</summary>
public abstract partial class VFXComponent : Component, IFrameStep
{
    [Stored] public float delay;
    [Stored] public float duration = 1;
    [Stored] public bool loop;

    private double startTime;
    private double finishTime;

    public void OnFrame()
    {
        if (World.Now < startTime)
            return;
        if (World.Now <= finishTime)
            onUpdate(duration > 0 ? (float)((World.Now - startTime) / duration) : 1);
        else if (loop)
            onStart();
    }

    protected override void OnEnabled() => onStart();

    protected virtual void onStart()
    {
        startTime = World.Now + delay;
        finishTime = startTime + duration;
    }

    /// <param name="t">From 0 to 1.</param>
    protected abstract void onUpdate(float t);
}

/// <summary>Hides its children until the delay has passed for the first time.</summary>
public sealed partial class VFXDelayPlay : VFXComponent
{
    private bool stopped;

    protected override void OnCreated()
    {
        duration = 1;
        setStopped(true);
    }

    protected override void onUpdate(float t)
    {
        if (stopped)
            setStopped(false);
    }

    private void setStopped(bool value)
    {
        stopped = value;
        for (var i = 0; i < Node.ChildCount; i++)
            Node.Children[i].Active = !value;
    }
}

public sealed partial class VFXRotate : VFXComponent
{
    // The start and end angle about each axis, in degrees.
    [Stored] public Vector2 X;
    [Stored] public Vector2 Y;
    [Stored] public Vector2 Z;

    protected override void onUpdate(float t) => Node.LocalAngles = Vector3.Lerp(new(X.X, Y.X, Z.X), new(X.Y, Y.Y, Z.Y), t);
}

public sealed partial class VFXScale : VFXComponent
{
    [Stored] public Vector3 StartScale = Vector3.One;
    [Stored] public Vector3 Scale = Vector3.One;
    [Stored] public Curve XCurve = Curve.Linear;
    [Stored] public Curve YCurve = Curve.Linear;
    [Stored] public Curve ZCurve = Curve.Linear;

    protected override void onUpdate(float t) =>
        Node.LocalScale = StartScale + (Scale - StartScale) * new Vector3(XCurve.At(t), YCurve.At(t), ZCurve.At(t));
}

public sealed partial class VFXTranslate : VFXComponent
{
    [Stored] public Vector3 Offset;

    private Vector3 m_startPosition;

    protected override void OnEnabled()
    {
        m_startPosition = Node.LocalPosition;
        base.OnEnabled();
    }

    /// <summary>Effects are pooled, so without this every use would start where the previous one ended.</summary>
    protected override void OnDisabled() => Node.LocalPosition = m_startPosition;

    protected override void onUpdate(float t) => Node.LocalPosition = m_startPosition + Offset * t;
}
