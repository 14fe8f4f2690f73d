using System.Numerics;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.camera;

/// <summary>How a showroom camera frames its object: the viewing point in the object's own space, and a shift of the camera.</summary>
public readonly record struct CamParams(Vector3 CameraExternalOffset, float Alpha, float Beta, float Camera2TargetDistance);

/// <summary>Frames one object for a screen, from a fixed point in the object's own space.</summary>
public abstract partial class ShowroomCameraController : Component, FCameraController, ILateFrameStep
{
    private readonly Stack<CamParams> m_CamParamsStack = [];
    private Node? m_TraceObject;
    private bool m_IsCameraLocked;

    [Stored] private int m_PresetIndex = -1;

    [Stored] public Vector3 CameraExternalOffset;

    // The x, y and z of the viewing point; they are not angles.
    [Stored] public float Alpha;
    [Stored] public float Beta;
    [Stored] public float Gama;

    /// <summary>Setting it is ignored while the camera is locked.</summary>
    public Node? TracedObject
    {
        get => m_TraceObject;
        set => m_TraceObject = m_IsCameraLocked ? m_TraceObject : value;
    }

    public void SetEnable(bool active) => Enabled = active;

    public void LockCamera(bool isLock) => m_IsCameraLocked = isLock;

    public int GetPresetIndex() => m_PresetIndex != -1 ? m_PresetIndex : throw new InvalidOperationException("m_PresetIndex not set value");

    public void PlayAnimation(string animName) => Node.Get<Animator>()?.Play(animName);

    public CamParams GetCurParams() => new(CameraExternalOffset, Alpha, Beta, Gama);

    public void SetParams(in CamParams framing) => (CameraExternalOffset, Alpha, Beta, Gama) = framing;

    public void PushParams() => m_CamParamsStack.Push(GetCurParams());

    /// <summary>Applies a framing and pushes it.</summary>
    public void PushParams(in CamParams framing)
    {
        SetParams(framing);
        PushParams();
    }

    public CamParams PopParams() => m_CamParamsStack.TryPop(out CamParams framing) ? framing : throw new InvalidOperationException("null to pop now");

    public CamParams PopParamsToCamera()
    {
        CamParams framing = PopParams();
        SetParams(framing);
        return framing;
    }

    /// <summary>Showroom cameras move in the late step instead.</summary>
    public void Routine(int deltaTime) { }

    public void OnLateFrame()
    {
        if (m_TraceObject.IsAlive())
            frame(m_TraceObject, new Vector3(Alpha, Beta, Gama));
        GameDataCenter.getInstance().setCameraDegree();
    }

    protected override void OnCreated() => PushParams();

    protected virtual void frame(Node target, Vector3 viewingPoint)
    {
        Node.Forward = target.WorldPosition - target.ToWorld(viewingPoint);
        Node.WorldPosition = target.ToWorld(viewingPoint + CameraExternalOffset);
    }
}

public sealed partial class AltarCameraController : ShowroomCameraController;

public sealed partial class SoulAltarCameraController : ShowroomCameraController;

public sealed partial class ForgeCameraController : ShowroomCameraController;

public sealed partial class MokuaiCameraController : ShowroomCameraController;

/// <summary>
/// Looks at the hero's ground point raised by the offset's y; the offset's x shifts the picture sideways. The picture always has the
/// shape of the interface, so the field of view needs no correction. The node "Stage" below the camera is put under the hero's feet.
/// </summary>
public sealed partial class HeroCameraController : ShowroomCameraController
{
    private Node? m_stage;

    protected override void frame(Node target, Vector3 viewingPoint)
    {
        Node.Forward = target.WorldPosition with { Y = CameraExternalOffset.Y } - target.ToWorld(viewingPoint);
        Node.WorldPosition = target.ToWorld(viewingPoint with { X = viewingPoint.X - CameraExternalOffset.X });
        m_stage ??= Node.Need("Stage");
        m_stage.WorldPosition = target.WorldPosition;
        m_stage.WorldRotation = target.WorldRotation;
        m_stage.LocalScale = target.WorldScale;
    }
}
