using brav.vrk.battle.perform.utils;
using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace brav.vrk.battle.perform.common;

/// <summary>
/// Owns the materials of a unit's model: sets parameters on all of them, and swaps them for an overlay (frozen, petrified,
/// stealthed, shadow) on request. Of several requests the oldest is shown.
/// </summary>
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed class Perform_MaterialControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private const int RenderQueue = 2500;

    private static readonly List<Renderer> sm_walkset = [];

    private readonly List<MaterialData> m_materialData = [];
    private readonly List<MaterialChangeRequest> m_changeRequests = [];
    private MaterialChangeRequest? m_currRequest;
    private bool m_hasOverlay;
    private bool m_isGhostShading;
    private bool m_bullet_time_mode;
    private bool m_dirty;

    public override bool isEnabled() => base.isEnabled() && (unitType == UNIT_TYPE.HT_OBJECT || Perform_AvatarControl.hasAvatar(unitType));

    public override bool checkStart() => unit.camp.isStarted();

    public MaterialChangeRequest getChangeRequest() => ClassObjectPool<MaterialChangeRequest>.getInstance().get();

    public void addChangeRequest(MaterialChangeRequest request)
    {
        if (!shouldRefuseChange())
            m_changeRequests.Add(request);
    }

    /// <summary>Returns a listed request to its pool; anything else is ignored.</summary>
    public void rmvChangeRequest(MaterialChangeRequest? request)
    {
        if (request != null && !shouldRefuseChange() && m_changeRequests.Remove(request))
            releaseRequest(request);
    }

    public void clearChangeRequests()
    {
        foreach (MaterialChangeRequest request in m_changeRequests)
            releaseRequest(request);
        m_changeRequests.Clear();
    }

    /// <summary>Sets a property on the unit's own materials; an overlay hides the change while it is shown.</summary>
    public void changeFloat(MaterialProperty property, float value)
    {
        foreach (MaterialData data in m_materialData)
            data.material.Set(property, value);
    }

    /// <inheritdoc cref="changeFloat"/>
    public void changeColor(MaterialProperty property, Color color)
    {
        foreach (MaterialData data in m_materialData)
            data.material.Set(property, color);
    }

    /// <summary>Marks the materials to be collected again in the next logic step.</summary>
    public void setDirty() => m_dirty = true;

    /// <summary>Forgets a renderer that is about to be destroyed.</summary>
    public void handleRemoveRenderer(Renderer renderer)
    {
        for (int i = m_materialData.Count - 1; i >= 0; i--)
        {
            if (m_materialData[i].renderer == renderer)
                m_materialData.RemoveAt(i);
        }
    }

    public override void lateRoutine(int deltaTime)
    {
        if (unit.pgoControl?.getGameObject() is not { } model)
            return;
        if (m_dirty)
            updateMaterials(model);
        if (shouldChangeGhost())
            changeToGhost();
        routineMaterialRequest();
        routineBulletTime();
    }

    public override void close()
    {
        clearChangeRequests();
        m_materialData.Clear();
        m_hasOverlay = m_bullet_time_mode = false;
    }

    protected override void init()
    {
        m_isGhostShading = false;
        clearChangeRequests();
        if (unitType == UNIT_TYPE.HT_SHADOW)
            changeToGhost();
    }

    private bool shouldRefuseChange() => m_isGhostShading;

    /// <summary>Returns true for a monster that has begun to fight on the players' side.</summary>
    private bool shouldChangeGhost() =>
        !m_isGhostShading && unitType == UNIT_TYPE.HT_WILDLING && unit.camp is { type: (byte)CAMP_TYPE.CT_PLAYER, notChangeMaterial: 0 };

    private void changeToGhost()
    {
        clearChangeRequests();
        addChangeRequest(MaterialChangeRequest.createShadow(getChangeRequest()));
        m_isGhostShading = true;
    }

    private void releaseRequest(MaterialChangeRequest request)
    {
        // The pool may hand the same object out for another look before the next step compares it.
        if (request == m_currRequest)
            m_currRequest = null;
        ClassObjectPool<MaterialChangeRequest>.getInstance().release(request);
    }

    private void updateMaterials(Node model)
    {
        restore();
        m_materialData.Clear();
        model.GetAllBelow(sm_walkset);
        foreach (Renderer renderer in sm_walkset)
        {
            if (GameObjectUtils.isParticleNode(renderer.Node))
                continue;
            renderer.Material.Queue = RenderQueue;
            m_materialData.Add(new MaterialData(renderer, renderer.Material));
        }
        sm_walkset.Clear();
        m_dirty = false;
    }

    private void routineMaterialRequest()
    {
        if (m_changeRequests.Count == 0)
            restore();
        else if (m_changeRequests[0] != m_currRequest)
            applyChangeRequest(m_changeRequests[0]);
    }

    private void applyChangeRequest(MaterialChangeRequest request)
    {
        m_currRequest = request;
        m_hasOverlay = true;
        foreach (MaterialData data in m_materialData)
        {
            if (battle.resourceControl.loadMaterial(request.matAssetPath) is not { } overlay)
                return;
            foreach (ShaderParam parameter in request.parameters)
                overlay.Set(MaterialProperty.Find(parameter.propertyName), parameter.fValue);
            if (request.copyMaterialProperties)
                VRK_SHADER_UNIFORM.copyProperties(data.renderer.Material, overlay);
            data.renderer.Material = overlay;
        }
    }

    private void restore()
    {
        if (!m_hasOverlay)
            return;
        foreach (MaterialData data in m_materialData)
            data.renderer.Material = data.material;
        m_hasOverlay = false;
        m_currRequest = null;
    }

    private void routineBulletTime()
    {
        bool isInBulletTime = unit.skill is { bulletTimes: not 0 };
        if (isInBulletTime != m_bullet_time_mode)
            enableBulletTimeEffect(isInBulletTime);
    }

    private void enableBulletTimeEffect(bool enable)
    {
        m_bullet_time_mode = enable;
        changeFloat(VRK_SHADER_UNIFORM.Gray, enable ? 1 : 0);
    }

    /// <summary>A renderer and the material of its normal look.</summary>
    private readonly record struct MaterialData(Renderer renderer, Material material);
}
