using System.Numerics;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.taoismCompass.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.taoismCompass;

/// <summary>Turns the middle ring under the finger, and sends each quarter turn as an action. Angles run counter-clockwise.</summary>
public sealed class UITaoismCompass : Component
{
    private const float MAX_ANGLE_SPEED = 5; // degrees for each drag event
    private const int QUARTER = 90;
    private const int QUARTERS = 4;
    private const float PAUSE_SECONDS = 0.5f;
    private const float SNAP_SECONDS = 0.2f;

    private Node m_compass;
    private TouchArea m_colider;

    /// <summary>The quarter that matches the hero's data.</summary>
    private int m_ratio;

    private Vector2 m_startPosition;
    private bool isDragging;
    private TaskRun? waitCo;
    private TaskRun? attachCo;

    /// <summary>In [0, 360). Rounded, so that a quarter survives the way through a quaternion.</summary>
    private float ringAngle
    {
        get => MathF.Round(Angles.FromRotation(m_compass.LocalRotation).Z + 360, 2) % 360;
        set => m_compass.LocalRotation = Angles.ToRotation(new Vector3(0, 0, value));
    }

    private Vector2 touchPoint => Touches.Current is { } touch ? Node.ToLocal(touch.WorldPoint).AsVector2() : m_startPosition;

    protected override void OnCreated()
    {
        m_compass = Node.Need("Info/Circle/Inner");
        m_colider = m_compass.Need<TouchArea>();
        // The gems lie above the ring and take its touches.
        List<TouchArea> handles = [];
        m_compass.GetAllBelow(handles);
        Node.Need("Info/Circle/Outter").GetAllBelow(handles);
        foreach (Listener listener in handles.Append(m_colider).Select(static area => Listener.Of(area.Node)))
        {
            listener.DragStarted = _ => onDragStart();
            listener.Dragged = (_, _) => onDrag();
            listener.DragEnded = _ => onDragEnd();
        }
    }

    private void onDragStart()
    {
        attachCo?.Stop();
        waitCo?.Stop();
        attachCo = null;
        waitCo = null;
        isDragging = false;
        m_startPosition = touchPoint;
        if (ringAngle % QUARTER == 0)
            m_ratio = (int)ringAngle / QUARTER;
    }

    private void onDrag()
    {
        if (!m_colider.Enabled || attachCo != null || waitCo != null)
            return;
        if (!isDragging)
            sendStartTurnEvent();
        var (from, to) = (m_startPosition, touchPoint);
        float change = float.RadiansToDegrees(MathF.Atan2((from.X * to.Y) - (from.Y * to.X), Vector2.Dot(from, to)));
        if (change == 0)
            return;
        m_startPosition = to;

        // Whole quarters away from the hero's data. Across the wrap at 360 degrees, a turn by 1 reads as -2 and one by -1 as 2.
        int step = (int)((ringAngle / QUARTER) - m_ratio) switch { 1 or -2 => 1, 2 or -1 => -1, _ => 0 };
        if (step == 0)
        {
            ringAngle += Math.Clamp(change, -MAX_ANGLE_SPEED, MAX_ANGLE_SPEED);
            return;
        }

        sendTurnEvent(step);
        waitCo = Run(wait());
    }

    private void onDragEnd()
    {
        if (!m_colider.Enabled || waitCo != null)
            return;
        var angle = (int)ringAngle;
        attachCo = Run(attach(angle, (angle + (QUARTER / 2)) / QUARTER * QUARTER));
    }

    private IEnumerator<Wait> wait()
    {
        yield return Wait.Seconds(PAUSE_SECONDS);
        waitCo = null;
    }

    /// <summary>Snaps the ring to the nearest quarter.</summary>
    private IEnumerator<Wait> attach(int from, int target)
    {
        yield return Wait.Seconds(PAUSE_SECONDS);
        for (float elapsed = 0; elapsed < SNAP_SECONDS; elapsed += (float)World.Delta)
        {
            ringAngle = float.Lerp(from, target, elapsed / SNAP_SECONDS);
            yield return Wait.NextFrame;
        }

        attachCo = null;
        sendTurnEvent((((target / QUARTER) - m_ratio) % QUARTERS) switch { 1 or -3 => 1, 3 or -1 => -1, _ => 0 });
    }

    private void sendStartTurnEvent()
    {
        isDragging = true;
        if (LocalPlayer.hero is { } hero)
            EventModule.raise<StartTurnTaoismCompassEvent>(e => e.context.handle = hero.handle);
    }

    /// <summary>Ends a drag. If the hero can't act, the ring turns back.</summary>
    /// <param name="step">1 for a quarter turn to the left, -1 to the right, 0 if the ring is back where it was.</param>
    private void sendTurnEvent(int step)
    {
        isDragging = false;
        if (step != 0 && (Cmd_Frame.sendTurnCompass(isLeft: step > 0) || Toast.refuse(CommonStringTable.ErrorCantAct, ToastLocation.Mid)))
            m_ratio = (m_ratio + step + QUARTERS) % QUARTERS;
        else if (LocalPlayer.hero is { } hero)
            EventModule.raise<TurnTaoismCompassEvent>(e => (e.context.handle, e.context.hasTurn) = (hero.handle, false));
        ringAngle = m_ratio * QUARTER;
    }
}
