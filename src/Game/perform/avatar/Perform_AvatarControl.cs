using brav.vrk.battle.logic.e;
using brav.vrk.battle.perform.utils;
using Engine;

namespace brav.vrk.battle.perform.common;

/// <summary>
/// Assembles a unit's figure from its skeleton and up to seven parts. There are two layers of parts: the normal look, and an
/// overlay (the demon form) that hides the normal one while it has content.
/// </summary>
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed partial class Perform_AvatarControl(BattleUnit owner) : UnitPerformControl(owner)
{
    public const byte BASE_LAYER = 0;
    public const byte SUPER_LAYER = 1;

    private const int SLOT_COUNT = (int)AvatarSlotType.AST_CNT;

    private readonly RendererData[] m_rendererDataArr = [new(), new()];

    public enum AvatarSlotType : byte
    {
        AST_HELMET,
        AST_ARMOUR,
        AST_R_HAND,
        AST_L_HAND,
        AST_HEAD,
        AST_BODY,
        AST_DORSUM,
        AST_CNT,
    }

    public static bool hasAvatar(UNIT_TYPE type) => type
        is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_CORPSE
        or UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_TRAP or UNIT_TYPE.HT_PET or UNIT_TYPE.HT_ZONGZI;

    /// <summary>Returns the head that a hero's player chose when creating it.</summary>
    public static string getHairStylePath(BattleUnit hero) =>
        HairStylePresetInfoReader.getInstance().getItem(hero.asHero().charDetailData.preData.hair)?.assetPath ?? "";

    public override bool isEnabled() => hasAvatar(unitType) && base.isEnabled();

    public override bool checkStart() => unit.pgoControl?.isStarted() == true && unit.performAnimationControl?.isStarted() == true;

    /// <summary>Requests a whole look for one layer.</summary>
    public void loadCombineInfoAsync(ModelCombineInfo look, byte layer)
    {
        if (isCharColorEnable())
            addTask(PerformTask.get().setUpdateConfigColor(unit));
        for (AvatarSlotType slot = 0; slot < AvatarSlotType.AST_CNT; slot++)
        {
            string path = look.parts?.ElementAtOrDefault((int)slot) ?? "";
            if (path.Length == 0 && slot == AvatarSlotType.AST_HEAD && layer == BASE_LAYER && unit.isHero())
                path = getHairStylePath(unit);
            changeAsync(slot, path, layer);
        }
    }

    /// <summary>Requests the part of one slot, unless it was requested last; an empty path leaves the slot empty.</summary>
    public void changeAsync(AvatarSlotType slot, string path, byte layer)
    {
        ref string? requested = ref m_rendererDataArr[layer].requestedPaths[(int)slot];
        if (requested == path)
            return;
        requested = path;
        detachAsync((byte)slot, layer);
        if (path.Length > 0)
            addTask(PerformTask.get().setLoadAvatarPart(unit, (byte)slot, path, layer));
    }

    public void unloadCombineInfo(byte layer)
    {
        Array.Clear(m_rendererDataArr[layer].requestedPaths);
        for (byte slot = 0; slot < SLOT_COUNT; slot++)
            detachAsync(slot, layer);
    }

    public void unloadAllCombineInfo()
    {
        unloadCombineInfo(BASE_LAYER);
        unloadCombineInfo(SUPER_LAYER);
    }

    /// <summary>Returns the path that was last requested for a slot; empty for none.</summary>
    public string getPartAssetPath(byte slot, byte layer) => m_rendererDataArr[layer].requestedPaths[slot] ?? "";

    /// <summary>Fits a loaded part onto the skeleton.</summary>
    public void attachPart(byte slot, byte layer, Node part)
    {
        if (!m_skeleton.IsAlive())
        {
            part.Destroy();
            return;
        }
        FittedPart fitted = m_rendererDataArr[layer].slots[slot];
        fitted.fit(part, m_skeleton, getMeshPoint((AvatarSlotType)slot) ?? m_skeleton);
        if (isCharColorEnable())
            updateColor((AvatarSlotType)slot, fitted);
        onPartsChanged();
    }

    public void detach(byte slot, byte layer)
    {
        FittedPart fitted = m_rendererDataArr[layer].slots[slot];
        if (!fitted.hasContent)
            return;
        foreach (FittedPart.RendererEx entry in fitted.renderers)
            unit.materialControl?.handleRemoveRenderer(entry.renderer);
        fitted.destroy();
        onPartsChanged();
    }

    public override void lateRoutine(int deltaTime) => updateVisibility();

    public override void close()
    {
        foreach (RendererData layer in m_rendererDataArr)
            layer.clear();
        m_skeleton = null;
        m_skeletonRenderers.Clear();
    }

    private void detachAsync(byte slot, byte layer) => addTask(PerformTask.get().setUnloadAvatarPart(unit, slot, layer));

    private void addTask(PerformTask task) => unit.pbuControl!.addTask(task);

    private void onPartsChanged()
    {
        unit.materialControl?.setDirty();
        unit.performAnimationControl?.setDirty();
        updateVisibility();
    }

    [RegisterEvent(typeof(ChangeModelEvent))]
    public sealed class onChangeModelEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            if (e is not ChangeModelEvent { owner.avatarControl: { } avatar } change)
                return;
            if (!change.positive)
                avatar.unloadCombineInfo(SUPER_LAYER);
            else if (change.demonInfo != null)
                avatar.loadCombineInfoAsync(change.demonInfo.modelCombineInfo, change.layer);
        }
    }

    /// <summary>The slots of one layer.</summary>
    private sealed class RendererData
    {
        public readonly FittedPart[] slots = [.. Enumerable.Range(0, SLOT_COUNT).Select(static _ => new FittedPart())];

        /// <summary>Null for a slot that hasn't been requested, which differs from one that was requested empty.</summary>
        public readonly string?[] requestedPaths = new string?[SLOT_COUNT];

        public bool hasContent => Array.Exists(slots, static part => part.hasContent);

        public bool has(AvatarSlotType slot) => slots[(int)slot].hasContent;

        public void clear()
        {
            Array.Clear(requestedPaths);
            foreach (FittedPart part in slots)
                part.destroy();
        }
    }
}
