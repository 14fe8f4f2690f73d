/*
 * Shows either the claim button or the level-up view, depending on whether the player owns a
 * bottle. refresh makes that choice and, with a bottle, evaluates the status, fills the cards and
 * the cost and loads the model. Both requests share the lock m_isSending, which showResult
 * releases. A confirmed level is kept in m_raisedLevel, because the item may still carry the old
 * one.
 */
using brav.audio;
using brav.vrk.battle.perform.utils;
using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mokuai;

/// <summary>The magic bottle's tab: the player claims a bottle here and then levels it up.</summary>
internal sealed class MopingLevelUpComponent : LevelUpComponent
{
    private readonly Node m_takeTran;
    private readonly Node m_infoTran;
    private readonly Node m_mopingTran;
    private readonly Node m_modelTran;
    private readonly LevelupCostComponent m_costComponent;

    /// <summary>The level that the server has confirmed last.</summary>
    private uint m_raisedLevel;

    /// <summary>The level whose model is loaded.</summary>
    private uint m_level;

    public MopingLevelUpComponent(Node go) : base(go, GuideFlag.MOPING_GUIDE_LEVELUP)
    {
        m_takeTran = go.Need("Take");
        m_infoTran = go.Need("Info");
        m_mopingTran = go.Need("Moping");
        m_modelTran = go.Need("Moping/Model");
        m_costComponent = new(go.Need("Info/Castbg"), onCommit);
        tutorialGuide = new(go.Need("TutorialGuide"));
        go.OnClick("Take/Button", onClaim);
    }

    public TutorialNote tutorialGuide { get; }

    public void refresh()
    {
        Item? owned = MokuaiUIUtils.magicBottle;
        m_takeTran.Active = owned == null;
        m_infoTran.Active = m_modelTran.Active = owned != null;
        if (owned != null)
            showLevelUp(getLevelInfo(getLevel(owned)), LocalPlayer.hero!);
    }

    public void showResult(bool hasLevelledUp)
    {
        m_isSending.release();
        // Must precede refresh, which reads the level through getLevel and would otherwise show
        // the old one again.
        if (hasLevelledUp)
            m_raisedLevel = m_requestedLevel;
        refresh();
        if (!hasLevelledUp)
            return;
        UIParticle.playParticle(m_mopingTran, UIParticle.Type.ACTIVE);
        UISfxModule.getInstance().playByName("takeAchievementReward");
    }

    protected override void showImp()
    {
        UIParticle.playParticle(m_mopingTran, UIParticle.Type.IDLE);
        tutorialGuide.hide();
        // On opening, the item's own level counts again.
        m_raisedLevel = 0;
        refresh();
    }

    protected override string getDetailStrImp(uint level)
    {
        MagicBottleInfo info = getLevelInfo(level);
        return MokuaiStringTable.MopingDetail.format(info.maxCapacity, info.ConversionRate);
    }

    private static MagicBottleInfo getLevelInfo(uint level)
    {
        MagicBottleInfo? info = MagicBottleReader.getInstance().getItem(level);
        debuger.assert(info != null, $"error MagicBottleInfo, level: {level}");
        return info;
    }

    private static LU_StatusData buildStatusData(MagicBottleInfo current, BattleUnit hero)
    {
        // Has to come before the lookup of the next level, which would fail its assertion for an
        // entry past the last one.
        if (current.id >= MagicBottleReader.getInstance().getMaxLevel())
            return LU_StatusData.max;
        // The hero's level is checked against the next level's entry, but the price is taken from
        // the current one. Going from 3 to 4 needs the unlockLevel of entry 4 and the costs of
        // entry 3.
        int unlockLevel = getLevelInfo(current.id + 1).unlockLevel;
        return hero.attribute.getLevel() < unlockLevel
            ? LU_StatusData.locked(unlockLevel)
            : LU_StatusData.forCost(current.costs[0], hero);
    }

    /// <summary>
    /// Takes the higher of the two levels. If the item still says 3 after 4 was confirmed, this
    /// gives 4; once the item says 4 too, both agree.
    /// </summary>
    private uint getLevel(Item bottle) => Math.Max(bottle.body.magicBottle.level, m_raisedLevel);

    private void showLevelUp(MagicBottleInfo info, BattleUnit hero)
    {
        m_statusData = buildStatusData(info, hero);
        setLevelInfo(info.id);
        // A locked level shows the reason in place of the price, so the cost is left out even
        // though the entry may have one.
        if (m_statusData.status == LU_Status.LOCK)
            m_costComponent.setData(null, m_statusData.msg, m_statusData);
        else if (info.costs is [var cost, ..])
            m_costComponent.setData(cost, $"{cost.costItemCount}", m_statusData);
        else
            m_costComponent.setData(null, "", m_statusData); // The last level needs no price.
        showModel(info, hero.getBattle());
    }

    private void showModel(MagicBottleInfo info, Battle battle)
    {
        // Refreshing at the same level keeps the model. The child count matters too: if nothing
        // could be loaded last time, the next refresh tries again.
        if (m_level == info.id && m_modelTran.ChildCount > 0)
            return;
        m_level = info.id;
        m_modelTran.DestroyChildren();
        if (battle.resourceControl.load(info.modelPath) is not { } model)
            return;
        GameObjectUtils.attach(m_modelTran, model);
        model.SetLayerBelow(Layers.Widgets);
    }

    private void onClaim()
    {
        // Only the lock is checked, as checkStatus goes by a level-up status that isn't evaluated
        // without a bottle.
        if (!m_isSending.isHeld)
            m_isSending.send(new TakeMagicBottleCommand());
    }

    private void onCommit()
    {
        if (!checkStatus() || MokuaiUIUtils.magicBottle is not { } item)
            return;
        // Uses getLevel rather than the item's level, so that a second level-up right after the
        // first asks for the new price and requests the right level.
        uint level = getLevel(item);
        MokuaiUIUtils.confirmCost(getLevelInfo(level).costs[0], MokuaiStringTable.MopingLevelupCommit, () =>
        {
            m_requestedLevel = level + 1;
            m_isSending.send(new MagicBottleLevelUpCommand());
        });
    }
}
