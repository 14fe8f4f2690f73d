using brav.vrk.battle.perform.postprocess;

namespace brav.vrk.battle.perform.common;

public sealed partial class Perform_GameObjectControl
{
    private const string DEAD_EFFECT = "Effects/Prefab/Common/PT_Dead_Effects";
    private const string LEVEL_UP_EFFECT = "Effects/Prefab/Common/level_up";
    private const string CURSED_ITEM_EFFECT = "Effects/Prefab/Common/JS_1_purple";
    private const int LEVEL_UP_TIME = 3000;
    private const float MAX_GAS_COUNT = 300;
    private const float GAS_SCALE_STEP = 0.05f;
    private const float VISION_FADE_OUT = 3600;

    private readonly List<ParticleItem> m_particleItemList = [];
    private readonly List<ParticleItem> m_levelUpParticleItemList = [];
    private ParticleItem? m_deadParticleItem;
    private ParticleItem? m_itemFlashParticle;
    private VignetteDigger? m_vignetteDigger;
    private ushort m_heroLevel;
    private int m_levelUpTime;
    private bool m_checkAltar;

    /// <summary>Keeps an effect until the unit closes, or until it dies if it is a bullet.</summary>
    public void addParticleItem(ParticleItem item) => m_particleItemList.Add(item);

    public ParticleItem? findParticleItem(string name) =>
        m_particleItemList.findFirst(name, static (item, name) => item.isNamed(name));

    public void clearParticleItem() => battle.perform_particleControl?.removeParticles(m_particleItemList);

    public void clearLevelUpParticleItem() => battle.perform_particleControl?.removeParticles(m_levelUpParticleItemList);

    /// <summary>Plays the model's marker effect of that type and hides its other markers.</summary>
    public void showMarker(UIParticle.Type type)
    {
        if (m_gameObject != null)
            UIParticle.playParticle(m_gameObject, type);
    }

    /// <summary>Shows an effect at the unit. Returns null if the unit isn't shown.</summary>
    public ParticleItem? showEffect(string path, in ParticlePlacement placement = default) =>
        m_gameObject == null ? null : battle.perform_particleControl?.addParticleToTarget(path, m_gameObject, placement);

    private static string? getItemFlashParticlePath(Item item, ItemInfo info)
    {
        if ((ITEM_TYPE)item.type == ITEM_TYPE.IT_EQUIP && item.body.equip.curseType != 0)
            return CURSED_ITEM_EFFECT;
        return EffectGroupInfoReader.getInstance().getItem(info.effectGroup)?.effectList.ElementAtOrDefault(item.getQuality() - 1);
    }

    private void showItemFlash(Item item, ItemInfo info)
    {
        if (getItemFlashParticlePath(item, info) is { Length: > 0 } path)
            m_itemFlashParticle = showEffect(path, new() { followPos = true, followRot = true });
    }

    private void resetEffects()
    {
        clearEffects();
        m_vignetteDigger = null;
        m_heroLevel = 0;
        m_levelUpTime = 0;
        m_checkAltar = false;
    }

    private void clearEffects()
    {
        clearParticleItem();
        clearLevelUpParticleItem();
        battle.perform_particleControl?.removeParticle(m_deadParticleItem);
        battle.perform_particleControl?.removeParticle(m_itemFlashParticle);
        m_deadParticleItem = m_itemFlashParticle = null;
    }

    private void specificVfx(int deltaTime)
    {
        switch (unitType)
        {
            case UNIT_TYPE.HT_HERO:
                if (isPlayerSelf())
                    updateVisionRange();
                updateMagicGasScale();
                updateLevelUp(deltaTime);
                break;
            case UNIT_TYPE.HT_WILDLING when m_deadParticleItem == null && unit.isDead():
                if (unit.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL)?.getLeftTime() >= 1)
                    m_deadParticleItem = showEffect(DEAD_EFFECT);
                break;
            case UNIT_TYPE.HT_BULLET when unit.isDead():
                clearParticleItem();
                break;
        }
    }

    private void updateVisionRange()
    {
        var range = (int)unit.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.VISION_RANGE);
        float radius = unit.ability.getAbilityValue(ABILITY_TYPE.AT_EAGLE_EYE, range, null, autoReduce: false, null);
        m_vignetteDigger ??= m_gameObject!.Add(new VignetteDigger { cfg_radius = radius, cfg_fadeIn = 0, cfg_fadeOut = VISION_FADE_OUT });
        m_vignetteDigger.updateRadius(radius);
    }

    private void updateMagicGasScale()
    {
        float share = Math.Clamp(unit.asHero().magicGas.gas / MAX_GAS_COUNT, 0, 1);
        float scale = float.Lerp(1, GlobalConfigReader.getInstance().hero_mg_max_size, share);
        if (Math.Abs(scale - m_mgScale) < GAS_SCALE_STEP)
            return;
        m_mgScale = scale;
        m_scaleDirty = true;
    }

    private void updateLevelUp(int deltaTime)
    {
        m_levelUpTime = Math.Max(0, m_levelUpTime - deltaTime);
        ushort level = unit.attribute.getLevel();
        if (level == m_heroLevel)
        {
            if (m_levelUpTime == 0)
                clearLevelUpParticleItem();
            return;
        }
        if (m_heroLevel != 0 && showEffect(LEVEL_UP_EFFECT, new() { followPos = true }) is { } effect)
            m_levelUpParticleItemList.Add(effect);
        m_heroLevel = level;
        m_levelUpTime = LEVEL_UP_TIME;
    }

    /// <summary>Marks the altars that the player's hero has already used.</summary>
    private void checkAltars()
    {
        if (m_checkAltar || !unit.isHero() || !isPlayerSelf())
            return;
        m_checkAltar = true;
        foreach (BattleUnit altar in battle.unitPool)
        {
            bool isAltar = (UNIT_TYPE)altar.type is UNIT_TYPE.HT_ALTAR_SOUL or UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS;
            if (isAltar && altar.access?.canUse(unit.handle) == false)
                altar.pgoControl?.showMarker(UIParticle.Type.DEAD);
        }
    }
}
