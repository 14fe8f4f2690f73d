using System.Numerics;

namespace Engine.Widgets;

/// <summary>Scrolls the content of a clipping panel to a position, fast at first and slower towards the end.</summary>
public sealed class PanelSpring : Component, IFrameStep
{
    private const float ArrivalDistance = 0.1f;

    private Vector3 _target;
    private float _strength;

    /// <param name="target">The local position at which the panel's node comes to rest.</param>
    /// <param name="strength">The speed, as a multiple of the remaining distance per second.</param>
    public static void Start(Panel panel, Vector3 target, float strength)
    {
        var spring = panel.Node.GetOrAdd<PanelSpring>();
        spring._target = target;
        spring._strength = strength;
        spring.Enabled = true;
    }

    public static void Stop(Panel panel) => panel.Node.Get<PanelSpring>()?.Enabled = false;

    void IFrameStep.OnFrame()
    {
        var from = Node.LocalPosition;
        var to = Vector3.Lerp(_target, from, MathF.Exp(-_strength * World.Delta));
        if (Vector3.Distance(to, _target) < ArrivalDistance)
        {
            to = _target;
            Enabled = false;
        }
        Node.LocalPosition = to;
        Node.Need<Panel>().ClipOffset -= new Vector2(to.X - from.X, to.Y - from.Y);
    }
}
