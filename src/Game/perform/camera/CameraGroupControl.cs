using System.Numerics;
using brav.setting;
using brav.vrk.battle.perform.camera;
using brav.vrk.battle.perform.postprocess;
using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace brav.vrk.battle.perform.common;

/// <summary>The cameras of a battle, in the order of their template.</summary>
public enum CameraType
{
    Main,
    Hero,
    CompassAltar,
    SoulAltar,
    Forge,
    Mokuai,
    Count,
}

/// <summary>Owns the battle camera and the showroom cameras, of which exactly one is active.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed class CameraGroupControl(Battle owner) : BattleControlBase(owner)
{
    private const string TEMPLATE = "Prefab/Camera/CameraGroup";
    private const int NO_PLAYER = -1;

    private readonly List<Camera> m_RealCameras = [];
    private Node? cameraGroup;
    private CameraType m_curType;
    private Node? m_CurTarget;
    private int m_localPlayerID = NO_PLAYER;
    private bool m_inited;

    /// <summary>Extra distance of the main camera in world units, set by scripts.</summary>
    public float manual_distance;

    private FCameraController? currentController => getCamera(m_curType)?.Node.Get<FCameraController>();

    /// <summary>Starts late, so that the camera moves after the units have.</summary>
    public override bool checkStart() => getOwner().unitPool.isStarted();

    public override void openFromBuff() => init();

    public Camera? getCamera(CameraType type) => (int)type < m_RealCameras.Count ? m_RealCameras[(int)type] : null;

    public void selectCamera(CameraType type)
    {
        init();
        getCamera(m_curType)?.Node.Active = false;
        m_curType = type;
        getCamera(type)?.Node.Active = true;
    }

    public bool isCamera(CameraType type) => type == m_curType && type != CameraType.Count;

    /// <summary>Returns null while another camera is shown.</summary>
    public MainCameraController? getMainCameraController() => currentController as MainCameraController;

    public void LookAtPosition(Vector3 position) => getMainCameraController()?.LookAtPosition = position;

    /// <summary>Sets the node that the current camera follows; null applies the previous one again.</summary>
    public void locateTransform(Node? target)
    {
        m_CurTarget = target ?? m_CurTarget;
        currentController?.TracedObject = m_CurTarget;
    }

    public void setActive(bool active) => currentController?.SetEnable(active);

    public void setMaskColor(CameraType type, Color color, MaskColorChannel channel) => getVignette(type)?.setMaskColor(color, channel);

    public Color getMaskColor(CameraType type, MaskColorChannel channel) => getVignette(type)?.getMaskColor(channel) ?? Color.Black;

    public override void routinePerform(int deltaTime)
    {
        if (getCamera(m_curType) is not { } camera)
            return;
        camera.Effects.HighRange = GameQualitySetting.Instance.useHDR;
        if (getMainCameraController() is { } main)
        {
            followLocalPlayer(main);
            main.setDistance(manual_distance);
        }
        if (m_curType == CameraType.Hero)
            showOnlyTarget(camera);
        currentController?.Routine(deltaTime);
    }

    public override void close()
    {
        m_inited = false;
        m_CurTarget = null;
        m_curType = CameraType.Count;
        m_RealCameras.Clear();
        cameraGroup?.Destroy();
    }

    private void init()
    {
        if (m_inited || !getOwner().isPresented())
            return;
        m_inited = true;
        cameraGroup = getOwner().resourceControl.load(TEMPLATE);
        cameraGroup?.GetAllBelow(m_RealCameras);
        foreach (Camera camera in m_RealCameras)
            camera.Node.Active = false;
    }

    /// <summary>Takes the portrait in front of the camera's own backdrop, so that nothing near the hero gets into it.</summary>
    private void showOnlyTarget(Camera camera)
    {
        camera.Subjects.Clear();
        camera.Subjects.Add(camera.Node);
        if (!m_CurTarget.IsAlive())
            return;
        camera.Subjects.Add(m_CurTarget);
        getOwner().perform_particleControl?.getEffectsOf(m_CurTarget, camera.Subjects);
    }

    private VignetteModifier? getVignette(CameraType type) => getCamera(type)?.Node.Get<VignetteModifier>();

    private void followLocalPlayer(MainCameraController main)
    {
        Battle battle = getOwner();
        // A hero that leaves and enters again has a new node.
        if (m_localPlayerID == battle.localPlayerID && main.TracedObject.IsAlive())
            return;
        Handle hero = battle.playerControl.findUnitHandeByUserID(battle.localPlayerID);
        if (battle.unitPool.findActiveObject(hero)?.pgoControl?.getGameObject() is not { } visual)
            return;
        locateTransform(visual);
        m_localPlayerID = battle.localPlayerID;
    }
}
