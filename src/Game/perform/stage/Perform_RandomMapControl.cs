using System.Numerics;
using brav.audio;
using brav.setting;
using brav.vrk.battle.perform.postprocess;
using Engine;
using Engine.Graphics;
using Engine.Stage;
using sdk;

namespace brav.vrk.battle.perform.common;

/// <summary>Builds the visible floor from the map's tiles, and gives the scene its light, fog and music.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed class Perform_RandomMapControl(Battle owner) : BattlePerformControl(owner)
{
    private const string STAGE_FOLDER = "Prefab/Stage/";
    private const string MAIN_LIGHT = "MainDirectionalLight";

    /// <summary>Each stage lies a little above the one before, so that overlapping floors don't flicker.</summary>
    private const float STAGE_RISE = 0.001f;

    private readonly List<AsyncObject> m_stageList = [];
    private readonly List<Material> m_sceneMaterials = [];
    private Node? m_stageRoot;
    private bool m_configStages;
    private bool m_bullet_time_mode;
    private Light? m_directionalLight;
    private float m_directionalIntensity;

    public bool isResLoaded => isStagesReady();

    public bool UseTeamVoice => AgoraVoiceConfig.Enable && (battle.floor.isTeamRaid() || battle.floor.isTeamRoom());

    public bool isStagesReady() => m_stageList.Count > 0 && m_stageList.TrueForAll(static stage => stage.isLoaded());

    /// <summary>Returns the share of the stages that have loaded.</summary>
    public float getLoadingProgress() => m_stageList.Count(static stage => stage.isLoaded()) / Math.Max(m_stageList.Count, 1f);

    /// <summary>Returns null for a stage that doesn't exist or hasn't loaded.</summary>
    public Node? getStage(int index) => m_stageList.ElementAtOrDefault(index)?.getProxy().GetChild(0);

    public void setLightIntensityMultiplier(float multiplier) => m_directionalLight?.Intensity = m_directionalIntensity * multiplier;

    public void playBgm()
    {
        string? bgm = battle.floor.getFloorInfo()?.bgm;
        var music = BgmModule.getInstance();
        if (string.IsNullOrEmpty(bgm))
            music.stop();
        else
            music.playIfNew(bgm);
    }

    public override void routinePerform(int deltaTime)
    {
        if (!battle.mapControl.isInited)
            return;
        m_stageRoot ??= loadStages();
        if (!m_configStages)
        {
            if (!isStagesReady())
                return;
            collectMaterials(m_stageRoot);
            setSceneDetail();
            m_configStages = true;
        }
        bool isBulletTime = battle.skillPool.getBulletTimes() > 0;
        if (isBulletTime != m_bullet_time_mode)
            enableBulletTimeEffect(isBulletTime);
    }

    public override int stop()
    {
        m_stageRoot?.Destroy();
        m_stageList.Clear();
        m_sceneMaterials.Clear();
        m_bullet_time_mode = false;
        return base.stop();
    }

    protected override void init()
    {
        battle.cameraGroupControl.selectCamera(CameraType.Main);
        playBgm();
    }

    private static void setFog(Color color)
    {
        ref Fog fog = ref Mood.Lighting.Fog;
        float[] initial = FogSetting.Instance.fogInitValue;
        fog.Color = color;
        fog.IsOn = GameQualitySetting.Instance.fogEnable;
        if (fog.Mode == FogMode.Linear)
            (fog.Start, fog.End) = (initial[0], initial[0] + initial[1]);
        else
            fog.Density = initial[0];
    }

    private Node loadStages()
    {
        var root = new Node("StageRoot");
        foreach ((Tile tile, MapInfo info) in battle.mapControl.getMapTileList())
        {
            AsyncObject stage = battle.resourceControl.loadAsync(STAGE_FOLDER + info.assetPath);
            Node proxy = stage.getProxy();
            proxy.SetParent(root);
            proxy.LocalPosition = new Vector3((tile.x + 0.5f) * tile.size, m_stageList.Count * STAGE_RISE, (tile.y + 0.5f) * tile.size);
            proxy.LocalAngles = new Vector3(0, info.rotAngle, 0);
            m_stageList.Add(stage);
        }
        return root;
    }

    /// <summary>The meshes aren't merged, because the graphics device instances equal ones and culls those out of view.</summary>
    private void collectMaterials(Node root)
    {
        List<MeshRenderer> renderers = [];
        root.GetAllBelow(renderers);
        m_sceneMaterials.AddRange(renderers.Select(static renderer => renderer.Material));
    }

    private void setSceneDetail()
    {
        if (battle.mapControl.getFloorInfo()?.landform is not { } landform
            || !Color.TryParse(landform.sceneBackgroundColor, out Color background)
            || !Color.TryParse(landform.directionLightColor, out Color light)
            || !Color.TryParse(landform.fogColor, out Color fog))
            return;

        setCameraBackGroud(background);
        m_directionalIntensity = landform.directionLightIntensity / 100f;
        m_directionalLight = World.FindTagged(MAIN_LIGHT)?.Get<Light>();
        m_directionalLight?.Color = light;
        setLightIntensityMultiplier(1);
        setFog(fog);
        VignetteModifier.Enabled = landform.shadowMask && battle.frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_REPLAY;
    }

    private void setCameraBackGroud(Color color) => battle.cameraGroupControl.getCamera(CameraType.Main)?.Background = color;

    private void enableBulletTimeEffect(bool enable)
    {
        m_bullet_time_mode = enable;
        foreach (Material material in m_sceneMaterials)
            material.Set(VRK_SHADER_UNIFORM.Gray, enable ? 1 : 0);
    }
}
