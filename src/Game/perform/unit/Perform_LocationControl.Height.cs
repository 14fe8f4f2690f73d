/*
 * Sets two heights on the unit's game object control. For an item, routineItemDrop lowers the
 * position from the drop height to the rest height. For each unit, routineHeight then sets the
 * base position from the chased logic height, so it has to run after the position has been
 * updated. A dying wildling or object sinks below that height, and the depth returns to 0 once
 * shouldSink is false.
 */
using System.Numerics;
using Engine;

namespace brav.vrk.battle.perform.common;

public sealed partial class Perform_LocationControl
{
    private const float DROP_HEIGHT = 3;
    private const float REST_HEIGHT = 0.25f;
    private const float GRAVITY = 50;
    private const float SINK_SPEED = 1;
    private const float PROBE_ABOVE = 5;
    private const float PROBE_LENGTH = 8;

    private static readonly int floorLayer = 1 << Layers.Floor;

    private float m_ItemExPerformHeight;
    private float m_currentSpeed;
    private float m_sinkDepth;

    /// <summary>Puts the unit on the ground collider below it, or at height 0 if there is none.</summary>
    public void routinePerformFloorPos()
    {
        // The ray starts 5 above the unit and ends 3 below it, so ground somewhat higher than the
        // unit is found too.
        Vector3 from = pgoCtrl.getPosition2() + Vector3.UnitY * PROBE_ABOVE;
        Vector3? ground = Engine.Stage.Collider.Cast(from, from - Vector3.UnitY * PROBE_LENGTH, floorLayer);
        pgoCtrl.setBasePositionY(ground?.Y ?? 0);
    }

    private void resetHeight()
    {
        m_ItemExPerformHeight = DROP_HEIGHT;
        m_currentSpeed = m_sinkDepth = 0;
    }

    private void routineItemDrop(int time)
    {
        if (m_ItemExPerformHeight <= REST_HEIGHT || unit.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_ITEM_MOVE))
            return;
        float seconds = Thousandths.toFloat(time);
        // Uses the speed from before this step, so the speed is raised only afterwards. Two steps
        // of 100 ms fall 0.25 and then 0.75, which is the same 1.0 as one step of 200 ms.
        m_ItemExPerformHeight = Math.Max(m_ItemExPerformHeight - seconds * (GRAVITY / 2 * seconds + m_currentSpeed), REST_HEIGHT);
        m_currentSpeed += GRAVITY * seconds;
        pgoCtrl.setPositionY(m_ItemExPerformHeight);
    }

    private void routineHeight(int time)
    {
        m_sinkDepth = shouldSink() ? m_sinkDepth + SINK_SPEED * Thousandths.toFloat(time) : 0;
        pgoCtrl.setBasePositionY(m_performPosition.y.AsFloat() - m_sinkDepth);
    }

    private bool shouldSink() =>
        unitType is UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_OBJECT
        && unit.performActionControl is { isDying: true } action
        && !action.inDeadPerformDelay()
        && !unit.willChangeToZongZi();
}
