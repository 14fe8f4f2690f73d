using System.Numerics;
using brav.setting;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.camera;

/// <summary>Follows the player's hero at a fixed angle, plays the moves that scripts queue, and applies its animator's shake.</summary>
public sealed partial class MainCameraController : Component, FCameraController, ILateFrameStep
{
    private const int NORMAL_LAYERS = 3863;
    private const int DEBUG_LAYERS = 256;
    private const int DISTANCE_FRAMES = 30;
    private const float BASE_DISTANCE_STEP = 0.4f;
    private const float ANIMATION_FADE = 0.5f;
    private const string SHAKE_PART = "CameraShakeOffset";

    private readonly Queue<CameraMoveParam> m_moveParams = [];
    private Handle m_activeHandle;
    private double? m_moveStartTime;
    private Vector3 m_lookAtPosition;
    private Vector3 m_steadyPosition;
    private float m_extraDistance;
    private float m_targetExtraDistance;
    private bool m_debugMove;
    private Camera m_camera;
    private Animator? m_animator;

    /// <summary>Yaw in degrees.</summary>
    [Stored] public float Alpha;

    /// <summary>Pitch in degrees.</summary>
    [Stored] public float Beta;

    [Stored] public Vector3 CameraExternalOffset;
    [Stored] public float Camera2TargetDistance;

    /// <summary>Added to the distance; it grows while a large boss is fought.</summary>
    [Stored] public float BaseCamera2TargetDistance;

    /// <summary>Shows only the layer of debug shapes.</summary>
    public bool debugMove;

    public Node? TracedObject { get; set; }

    /// <summary>Always on the ground.</summary>
    public Vector3 LookAtPosition
    {
        get => m_lookAtPosition;
        set => m_lookAtPosition = value with { Y = 0 };
    }

    public void SetEnable(bool active) => Enabled = active;

    public Handle getActiveHandle() => m_activeHandle;

    /// <summary>Claims the camera: all moves that were queued under earlier handles are dropped.</summary>
    public void updateActiveHandle() => m_activeHandle.serial++;

    /// <summary>Moves to a position, stays there and returns; the durations are in milliseconds.</summary>
    public void customMove(Handle handle, VInt2 positionXZ, uint moveDuration, uint stayDuration)
    {
        if (handle != m_activeHandle)
            return;
        var destination = new Vector3(positionXZ.x.AsFloat(), 0, positionXZ.y.AsFloat());
        m_moveParams.Enqueue(new(handle, m_lookAtPosition, destination, Thousandths.toFloat(moveDuration)));
        m_moveParams.Enqueue(new(handle, destination, destination, Thousandths.toFloat(stayDuration)));
        m_moveParams.Enqueue(new(handle, destination, m_lookAtPosition, Thousandths.toFloat(moveDuration)));
    }

    /// <summary>Moves towards a position for one frame; a speed of 0 jumps there.</summary>
    public void customMove(Handle handle, Vector3 startPosition, Vector3 destPosition, float speed)
    {
        if (handle == m_activeHandle)
            m_moveParams.Enqueue(new(handle, startPosition, destPosition, moveDuration: 0, speed));
    }

    public void setDistance(float distance) => m_targetExtraDistance = distance;

    /// <summary>Moves one step towards the distance; call it every frame.</summary>
    public void setBaseCamera2TargetDistance(float target) =>
        BaseCamera2TargetDistance += Math.Clamp(target - BaseCamera2TargetDistance, -BASE_DISTANCE_STEP, BASE_DISTANCE_STEP);

    public void setDebugMoveMode(bool enabled) => m_camera.LayerMask = enabled ? DEBUG_LAYERS : NORMAL_LAYERS;

    public void PlayAnimation(string animName) => m_animator?.CrossFade(animName, ANIMATION_FADE);

    public void Routine(int deltaTime)
    {
        if (TracedObject.IsAlive())
            LookAtPosition = TracedObject.WorldPosition;
        routineMoves();

        m_extraDistance += (m_targetExtraDistance - m_extraDistance) / DISTANCE_FRAMES;
        Node.LocalAngles = new Vector3(Beta, Alpha, 0);
        float distance = Camera2TargetDistance + BaseCamera2TargetDistance + m_extraDistance;
        Node.WorldPosition = m_steadyPosition = m_lookAtPosition + CameraExternalOffset - Node.Forward * distance;
    }

    public void OnLateFrame()
    {
        Node.WorldPosition = m_steadyPosition + (m_animator?.ReadShift(SHAKE_PART) ?? Vector3.Zero);
        GameDataCenter.getInstance().setCameraDegree();
        m_camera.Effects.Bloom = GameQualitySetting.Instance.bloomEnable;
        if (debugMove == m_debugMove)
            return;
        m_debugMove = debugMove;
        setDebugMoveMode(debugMove);
    }

    protected override void OnCreated()
    {
        m_camera = Node.Need<Camera>();
        m_animator = Node.Get<Animator>();
        m_steadyPosition = Node.WorldPosition;
    }

    private void routineMoves()
    {
        while (m_moveParams.TryPeek(out CameraMoveParam move))
        {
            if (move.cameraHandle == m_activeHandle)
            {
                m_moveStartTime ??= World.Now;
                var seconds = (float)(World.Now - m_moveStartTime.Value);
                LookAtPosition = move.step(seconds);
                if (!move.isFinished(seconds))
                    return;
            }
            m_moveStartTime = null;
            m_moveParams.Dequeue();
        }
    }
}
