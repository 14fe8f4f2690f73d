using System.Numerics;
using brav.vrk.battle.perform.utils;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.common;

public sealed partial class Perform_GameObjectControl
{
    /// <summary>Hides a boss's remains until its death animation is over.</summary>
    public const float HIDDEN_SCALE = 0.001f;

    private const string ERROR_ITEM = "Error Item";

    /// <summary>The table row whose model is shown: a unit, an item, or the boss that left these remains.</summary>
    public uint modelInfoID;

    public bool isResLoaded { get; private set; }

    /// <summary>Switches to the model and parts of another kind of unit.</summary>
    public void changeModel(UnitInfo info)
    {
        modelInfoID = info.id;
        unit.avatarControl?.unloadAllCombineInfo();
        loadModel(info.modelPath, info.defaultSoundFxInfoID);
        loadParts(info);
        setBaseScale(info);
    }

    /// <summary>Shows the model that an energy fountain has at the extractor's current level.</summary>
    public void updateLevelModel()
    {
        if (unitType != UNIT_TYPE.HT_ENERGY_FOUNTAIN || getLevelModelPath() is not { Length: > 0 } path)
            return;
        loadModel(path, defaultSoundFxInfoID: 0);
        setBaseScale(unit.getInfo());
    }

    /// <summary>Replaces the current model with a loaded one.</summary>
    public void updateGameObject(Node model, uint defaultSoundFxInfoID)
    {
        m_gameObject!.GetChild(0)?.Destroy();
        GameObjectUtils.attach(m_gameObject, model);
        unit.avatarControl?.updateSkeleton(model);
        if (unit.performAnimationControl is { } animation)
        {
            animation.reset();
            animation.initAnimator(model);
            if (defaultSoundFxInfoID != 0)
                animation.collectDefaultUnitSfxInfo(defaultSoundFxInfoID);
        }
        unit.performActionControl?.reset();
        isResLoaded = true;
    }

    private void createGameObject()
    {
        UnitInfo? info = unit.getInfo();
        isResLoaded = false;
        modelInfoID = info?.id ?? 0;
        setBaseScale(info);
        switch (unitType)
        {
            case UNIT_TYPE.HT_ITEM:
                createItem(unit.asItem().item);
                break;
            case UNIT_TYPE.HT_ENERGY_FOUNTAIN:
                createPlaceholder(getLevelModelPath(), info);
                break;
            case UNIT_TYPE.HT_BULLET when info is { modelPath.Length: > 0 }:
                takePooledModel(info.modelPath);
                break;
            case UNIT_TYPE.HT_ZONGZI:
                createRemains();
                break;
            default:
                createPlaceholder(info?.modelPath, info);
                loadParts(info);
                break;
        }
        updateScale(m_gameObject!);
    }

    /// <summary>Bullet models are pooled, because bullets are short-lived and never change their model.</summary>
    private void takePooledModel(string path)
    {
        m_gameObject = battle.resourcePoolControl.get(path);
        m_gameObject.Active = true;
        isResLoaded = true;
    }

    private void releaseGameObject()
    {
        if (m_gameObject.IsAlive() && m_gameObject.Get<SceneObjectResourcePoolItem>() is { } pooled)
        {
            battle.perform_particleControl?.stopFollowing(m_gameObject);
            pooled.putAway();
        }
        else
        {
            m_gameObject?.Destroy();
        }
        m_gameObject = null;
    }

    private void createItem(Item? item)
    {
        modelInfoID = item?.id ?? 0;
        if (item == null || ItemReader.getInstance().getItem(item.id) is not { assetPath.Length: > 0 } info)
        {
            m_gameObject = new Node(ERROR_ITEM);
            return;
        }
        m_gameObject = battle.resourceControl.loadAsync(info.assetPath).getProxy();
        m_gameObject.LocalAngles = new Vector3(0, Chance.Next() * 360, 0);
        showItemFlash(item, info);
    }

    private void createRemains()
    {
        modelInfoID = unit.asCarcass().bossDeadInfo.modelInfoID;
        UnitInfo? boss = UnitReader.getInstance().getItem(modelInfoID);
        createPlaceholder(boss?.modelPath, boss);
        setBaseScale(boss);
        setScale(HIDDEN_SCALE);
    }

    private void createPlaceholder(string? modelPath, UnitInfo? info)
    {
        m_gameObject = new Node(modelPath ?? "");
        loadModel(modelPath, info?.defaultSoundFxInfoID ?? 0);
    }

    private void loadModel(string? path, uint defaultSoundFxInfoID)
    {
        if (string.IsNullOrEmpty(path))
            isResLoaded = true;
        else
            unit.pbuControl!.addTask(PerformTask.get().setLoadModel(unit, path, defaultSoundFxInfoID));
    }

    private void loadParts(UnitInfo? info)
    {
        if (info?.modelCombineInfo is { parts.Count: > 0 } look)
            unit.avatarControl?.loadCombineInfoAsync(look, Perform_AvatarControl.BASE_LAYER);
    }

    private void setBaseScale(UnitInfo? info)
    {
        m_baseScale = info is { modelScale: > 0 } ? Thousandths.toFloat(info.modelScale) : 1;
        m_scaleDirty = true;
    }

    private string? getLevelModelPath() =>
        battle.getControl<BattleExtractorControl>() is { } extractor
            ? ExtractorInfoReader.getInstance().getItem((uint)extractor.getLevel())?.modelPath
            : null;
}
