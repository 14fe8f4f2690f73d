using System.Numerics;
using brav.vrk.battle.logic.skill.e;

namespace brav.vrk.battle.perform.common;

/// <summary>Moves and turns a unit smoothly between logic frames by chasing its logic position and direction.</summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class Perform_LocationControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private const int MAX_FRAMES_BEHIND = 100;
    private const int SNAP_PERCENT = 97;
    private const int SNAP_DISTANCE = 10_000;

    private static readonly VInt3 UNSET = VInt3.MaxValue_XZ;

    /// <summary>The shown position; its y is the chased logic height.</summary>
    private VInt3 m_performPosition = UNSET;
    private VInt3 m_performChasingPosition = UNSET;
    private VInt3 m_performDirection = UNSET;

    /// <summary>The logic frame that the shown position has reached.</summary>
    private uint m_logicFrameCount;

    /// <summary>The logic frame in which the chased position last changed.</summary>
    private uint m_logicEndFrame;

    /// <summary>Milliseconds spent on the chase since <see cref="m_logicFrameCount"/>.</summary>
    private int m_performPassTime;

    private Perform_GameObjectControl pgoCtrl => unit.pgoControl!;

    private int frameDelta => (int)battle.frame.m_frameDelta;

    private VInt3 logicTarget => unit.location.position with { y = unit.location.height };

    /// <summary>Returns the direction after turning by the share of a logic frame that has passed.</summary>
    public static Vector3 getClosePerformForward(VInt3 from, VInt3 to, int performTime, int logicTime, out float angle)
    {
        // Yaws instead of an arc cosine, which gives NaN when rounding takes a dot product above 1.
        float start = MathF.Atan2(from.x.AsFloat(), from.z.AsFloat());
        float turn = MathF.IEEERemainder(MathF.Atan2(to.x.AsFloat(), to.z.AsFloat()) - start, MathF.Tau);
        angle = float.RadiansToDegrees(Math.Abs(turn));
        (float sin, float cos) = MathF.SinCos(start + turn * Math.Min(1, (float)performTime / logicTime));
        return new Vector3(sin, 0, cos);
    }

    /// <summary>Returns the logic position until the first frame has been shown.</summary>
    public VInt3 getPerformPosition() => m_performPosition == UNSET ? logicTarget : m_performPosition;

    /// <summary>Returns the logic direction until the first frame has been shown.</summary>
    public VInt3 getPerformDirection() => m_performDirection == UNSET ? unit.location.forward : m_performDirection;

    public override bool checkStart() => unit.pgoControl?.isStarted() == true;

    public override void routinePerform(int deltaTime)
    {
        int time = deltaTime * (int)battle.frame.frameSpeed;
        routinePerformPosition(time);
        if (unitType == UNIT_TYPE.HT_ITEM)
            routineItemDrop(time);
        else
            routinePerformDirection(time);
        routineHeight(time);
        onDebugRouinePerform(deltaTime);
    }

    public override void close()
    {
        reset();
        m_forwardCube?.Destroy();
    }

    protected override void init() => reset();

    private void reset()
    {
        m_performPosition = m_performChasingPosition = m_performDirection = UNSET;
        resetHeight();
    }

    private void routinePerformPosition(int time)
    {
        if (m_performPassTime >= frameDelta)
        {
            m_performPassTime -= frameDelta;
            m_logicFrameCount++;
        }

        VInt3 target = logicTarget;
        if (m_performPosition == UNSET || unit.location.position == UNSET)
            snapTo(target);
        else if (m_performPosition != target)
            chase(target, time);
        else if (m_logicFrameCount != battle.frame.currentFrame)
            catchUp();
    }

    private void chase(VInt3 target, int time)
    {
        if (m_performChasingPosition != target)
        {
            m_logicEndFrame = battle.frame.currentFrame;
            m_performChasingPosition = target;
        }

        // Each step adds a hundredth of the remaining time, so a unit that is behind catches up.
        int limit = getPerfromTimeLimit();
        int step = time + (limit - m_performPassTime) / 100;
        m_performPassTime += step;
        logMove("perfrom position passTime={0} timeLimit={1}", m_performPassTime, limit);

        VInt3 way = target - m_performPosition;
        if (limit == 0 || m_performPassTime * 100 / limit > SNAP_PERCENT || way.AsEngineVector3().Length() > SNAP_DISTANCE)
        {
            logStep("reach logic position={0} deltaDistance=\t{1}\t{2}({3})\tspeed={4}", way, step, time);
            snapTo(target);
            return;
        }

        VInt3 move = way * step / (step + limit - m_performPassTime);
        logStep("perfrom position={0} deltaDistance=\t{1}\t{2}({3})\tspeed={4}", move, step, time);
        show(m_performPosition + move);
    }

    /// <summary>Returns the milliseconds left for reaching the target, or 0 if it is too far behind to glide.</summary>
    private int getPerfromTimeLimit()
    {
        uint frames = unchecked(m_logicEndFrame - m_logicFrameCount);
        return frames < MAX_FRAMES_BEHIND ? (int)frames * frameDelta : 0;
    }

    private void snapTo(VInt3 target)
    {
        m_performChasingPosition = target;
        catchUp();
        show(target);
    }

    private void catchUp()
    {
        m_performPassTime = 0;
        m_logicFrameCount = battle.frame.currentFrame;
    }

    private void show(VInt3 position)
    {
        m_performPosition = position;
        pgoCtrl.setPositionXZ(position);
    }

    private void routinePerformDirection(int time)
    {
        VInt3 forward = unit.location.forward;
        if (m_performDirection == UNSET)
        {
            m_performDirection = forward;
            pgoCtrl.setForward(forward);
            return;
        }
        if (forward == m_performDirection || forward.IsZero() || unit.attribute.getRotateSpeed() == VInt.Zero)
            return;

        Vector3 next = getClosePerformForward(m_performDirection, forward, time, frameDelta, out float angle);
        if (angle == 0)
            return;
        pgoCtrl.setForward(next);
        m_performDirection = VInt3.FromEngineVector3_carefully(next);
    }

    /// <summary>Returns null in the validator and while fast-forwarding after a join.</summary>
    private static Perform_LocationControl? findShown(BattleUnit unit) =>
        unit.getBattle().frame.getFrameMode() is FrameSynchr.FRAME_MODE.FM_VALIDATE or FrameSynchr.FRAME_MODE.FM_BUILD
            ? null
            : unit.performLocationControl;

    [RegisterEvent(typeof(ForceSyncPositionEvent))]
    public sealed class onForceSyncPositionEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            if (findShown(((ForceSyncPositionEvent)e).unit) is { } control)
                control.snapTo(control.logicTarget);
        }
    }

    [RegisterEvent(typeof(ForceSyncForwardEvent))]
    public sealed class onForceSyncForwardEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            if (findShown(((ForceSyncForwardEvent)e).unit) is { } control)
                control.pgoCtrl.setForward(control.unit.location.forward);
        }
    }
}
