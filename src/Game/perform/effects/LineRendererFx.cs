/*
 * Keeps the first two points of a line on two nodes, updated in each late step. Enabling it looks
 * for the line on its own node if none is stored, and puts both points at the origin so that no
 * stretch from an earlier use shows before the next update.
 */
using System.Numerics;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.particleFX;

/// <summary>Stretches a line between two nodes.</summary>
public sealed partial class LineRendererFx : Component, ILateFrameStep
{
    [Stored] private Line? m_lineRenderer;
    [Stored] private Node? m_headTransform;
    [Stored] private Node? m_tailTransform;

    public void OnLateFrame()
    {
        if (m_headTransform != null && m_tailTransform != null)
            setEnds(m_headTransform.WorldPosition, m_tailTransform.WorldPosition);
    }

    protected override void OnEnabled()
    {
        m_lineRenderer ??= Node.Get<Line>();
        setEnds(Vector3.Zero, Vector3.Zero);
    }

    private void setEnds(Vector3 head, Vector3 tail)
    {
        if (m_lineRenderer == null)
            return;
        m_lineRenderer[0] = head;
        m_lineRenderer[1] = tail;
    }
}
