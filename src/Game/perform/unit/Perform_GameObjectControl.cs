using System.Numerics;
using brav.vrk.battle.perform.etc;
using brav.vrk.battle.perform.utils;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.common;

/// <summary>Owns the node that stands for a unit in the scene, and places and scales it every frame.</summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class Perform_GameObjectControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private Node? m_gameObject;

    /// <summary>X and Z follow the logic; Y is the lift above the ground while landing or dropping.</summary>
    private Vector3 m_position;
    private float m_floorY;
    private float m_baseY;
    private bool m_firstSetTransform = true;

    private float m_baseScale = 1;
    private float m_uniScale = 1;
    private float m_mgScale = 1;
    private Vector3 m_axisScale = Vector3.One;
    private bool m_scaleDirty;

    // What the HUD shows of this unit.
    public bool isShowTopHp;
    public bool isShowHUD;
    public bool isShowBattleInfo;
    public bool isShowSkillPrepare;

    /// <summary>Returns null while the unit is closed. The loaded model is the node's only child.</summary>
    public Node? getGameObject() => m_gameObject;

    public Vector3 getPosition2() => m_gameObject?.WorldPosition ?? m_position;

    public float getBaseHeight() => m_baseY + m_floorY;

    public void setPositionY(float y) => m_position.Y = y;

    public void setBasePositionY(float y) => m_floorY = y;

    public void setPositionXZ(VInt3 position) => (m_position.X, m_position.Z) = (position.x.AsFloat(), position.z.AsFloat());

    /// <summary>The vertical part of the direction is ignored, so the unit never tilts.</summary>
    public void setForward(Vector3 forward) => m_gameObject?.Forward = forward with { Y = 0 };

    public void setForward(VInt3 forward) => setForward(forward.AsEngineVector3());

    public VInt3 getForward() => VInt3.FromEngineVector3_carefully(m_gameObject?.Forward ?? Vector3.UnitZ);

    public void setLocalEulerAngles(Vector3 angles) => m_gameObject?.LocalAngles = angles;

    public float getScale() => m_uniScale;

    public void setScale(float uniScale)
    {
        m_uniScale = uniScale;
        m_scaleDirty = true;
        unit.addLog("set scale {0}", uniScale);
    }

    public void setAxisScale(float x, float y, float z)
    {
        m_axisScale = new Vector3(x, y, z);
        m_scaleDirty = true;
    }

    public bool isScalable() =>
        unitType is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_PET;

    /// <summary>Scales a rigid part of the model. Parts that hold a skinned mesh are left alone.</summary>
    public void setPartialTransformScale(string partName, float scale)
    {
        if (isScalable() && GameObjectUtils.getChild(m_gameObject, partName) is { } part && part.GetBelow<SkinnedRenderer>() == null)
            part.LocalScale = new Vector3(scale);
    }

    public void setGameObjectActive(bool active) => m_gameObject?.Active = active;

    public bool isPlayerSelf() => battle.playerControl.getLocalPlayerBattleUnit()?.handle == unit.handle;

    /// <summary>Returns true for the player's own hero and for what it has created.</summary>
    public bool shouldPerformCamera() => unit.shouldSaveDB() || unit.camp?.getCreater(recursively: false)?.shouldSaveDB() == true;

    public override void routinePerform(int deltaTime)
    {
        if (!m_gameObject.IsAlive())
            return;
        setTransformPosition();
        specificVfx(deltaTime);
        updateScale(m_gameObject);
        checkAltars();
    }

    public void setTransformPosition()
    {
        // A unit that hasn't entered the map yet has no position.
        if (m_gameObject == null || (m_firstSetTransform && unit.location.position == VInt3.MaxValue_XZ))
            return;
        if (m_firstSetTransform)
            placeFirstTime(m_gameObject);
        else if (!unit.isHero() || !unit.isDead() || !isPlayerSelf()) // The camera stays where the player's hero fell.
            place(m_gameObject);
    }

    public override void close()
    {
        unit.clearExpression();
        clearEffects();
        releaseGameObject();
    }

    protected override void init()
    {
        isShowTopHp = unit.isBoss();
        isShowHUD = isShowBattleInfo = isShowSkillPrepare = true;
        m_firstSetTransform = true;
        m_position = Vector3.Zero;
        m_floorY = 0;
        m_baseY = UnitPerformDataReader.getInstance().getPerformHeight(unit.id);
        m_baseScale = m_uniScale = m_mgScale = 1;
        m_axisScale = Vector3.One;
        unit.clearExpression();
        resetEffects();
        createGameObject();
    }

    private void placeFirstTime(Node gameObject)
    {
        setPositionXZ(unit.location.position);
        setForward(unit.location.forward);
        gameObject.WorldPosition = m_position;
        unit.performLocationControl?.routinePerformFloorPos();
        place(gameObject);
        // Otherwise effects would leave a trail from the origin.
        ParticleUtils.ClearEmiitedParticles(gameObject);
        // A fast-forward moves units without showing it, so they are placed anew when it is over.
        m_firstSetTransform = battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD;
    }

    private void place(Node gameObject) => gameObject.WorldPosition = m_position + new Vector3(0, getBaseHeight(), 0);

    private void updateScale(Node gameObject)
    {
        if (!m_scaleDirty)
            return;
        float scale = m_uniScale * m_baseScale * m_mgScale;
        gameObject.LocalScale = m_axisScale * scale;
        m_scaleDirty = false;
        unit.addLog("change scale {0}", scale);
    }
}
