using Slot = ProtoC.TaoismCompassControl.ABILITY_TYPE;

namespace brav.vrk.battle.logic.attribute;

/// <summary>The five ability slots of a hero's compass.</summary>
public sealed class TaoismCompassControlUpdater(BattleUnit owner) : BaseAttributeUpdater(owner)
{
    private readonly TaoismCompassAbilityUpdater[] m_taoismCompassUpdaters =
    [
        new TaoismCompassOuterUpdater(owner, Slot.AT_LEFT_TOP),
        new TaoismCompassOuterUpdater(owner, Slot.AT_RIGHT_TOP),
        new TaoismCompassOuterUpdater(owner, Slot.AT_RIGHT_BOTTOM),
        new TaoismCompassOuterUpdater(owner, Slot.AT_LEFT_BOTTOM),
        new TaoismCompassInnerUpdater(owner),
    ];

    public override void open()
    {
        openChildren(m_taoismCompassUpdaters);
        base.open();
    }

    public override bool checkValidImp(BattleAttribute attr) => m_owner.isHero();

    public TaoismCompassAbilityUpdater getTaoismCompassUpdaterByAbilityType(Slot slot) => m_taoismCompassUpdaters[(int)slot];

    public void setupAbility(Slot slot) => getTaoismCompassUpdaterByAbilityType(slot).setupAbility();

    public void setupInnerAbility() => setupAbility(Slot.AT_INNER);

    public void initAbility(Slot slot) => getTaoismCompassUpdaterByAbilityType(slot).initAbility();
}

/// <summary>Grants the buff of the pattern that one slot of the compass holds.</summary>
public abstract class TaoismCompassAbilityUpdater(BattleUnit owner, Slot slot) : BaseAttributeUpdater(owner)
{
    private const int HERO_LEVELS_PER_BUFF_LEVEL = 5;

    private byte m_grantedLevel;

    /// <summary>The pattern that the slot holds; 0 for none.</summary>
    protected uint m_abilityID;

    private byte buffLevel => (byte)((m_owner.attribute.level / HERO_LEVELS_PER_BUFF_LEVEL) + 1);

    /// <summary>Reads the pattern again after the gems have changed.</summary>
    public virtual void setupAbility() => readPattern();

    /// <summary>Reads the pattern after a load or a change of floors, without granting one-time buffs again.</summary>
    public virtual void initAbility() => readPattern();

    public override void init()
    {
        base.init();
        // A client that loads a save uses the hero's present level, so a running one has to follow it too.
        if (m_grantedLevel != buffLevel)
            setDuty();
    }

    public override void refresh()
    {
        resetData();
        m_grantedLevel = buffLevel;
        if (getBuffID() is not 0 and var buffID)
            appendBuff((int)buffID, m_grantedLevel, getAbilityName(), layerCount: 1);
    }

    protected abstract uint getBuffID();

    protected abstract string getAbilityName();

    private void readPattern()
    {
        m_abilityID = (uint)m_owner.asHero().taoismCompass.getAbilityByPos(slot);
        setDuty();
    }
}

public sealed class TaoismCompassOuterUpdater(BattleUnit owner, Slot corner) : TaoismCompassAbilityUpdater(owner, corner)
{
    private TaoismCompassOuterInfo? pattern =>
        m_abilityID == 0 ? null : TaoismCompassOuterReader.getInstance().getInfo(m_abilityID, m_owner.getBattle());

    protected override uint getBuffID() => pattern?.buffID ?? 0;

    protected override string getAbilityName() => pattern?.name.getText() ?? "";
}

/// <summary>The inner ring's slot. A pattern with a sub-buff grants its buff once, and takes the sub-buff away when it breaks.</summary>
public sealed class TaoismCompassInnerUpdater(BattleUnit owner) : TaoismCompassAbilityUpdater(owner, Slot.AT_INNER)
{
    private const int ALWAYS = -1;

    /// <summary>How many more recomputes add the buff.</summary>
    private int m_layer = ALWAYS;

    private TaoismCompassInnerInfo? pattern =>
        m_abilityID == 0 ? null : TaoismCompassInnerReader.getInstance().getInfo(m_abilityID, m_owner.getBattle());

    private bool isOneTime => pattern is { subBuffID: not 0 };

    public int getLayer() => m_layer;

    public override void setupAbility()
    {
        if (pattern is { } old)
        {
            m_owner.getBattle().log?.addLog(BATTLE_LOG_TYPE.BLT_LOG, "remove taoismCompass inner buff:{0}", old.buffID);
            if (isOneTime)
                m_owner.buff.removeBuff(old.subBuffID);
        }

        base.setupAbility();
        m_layer = isOneTime ? 1 : ALWAYS;
    }

    public override void initAbility()
    {
        base.initAbility();
        m_layer = isOneTime ? 0 : ALWAYS;
    }

    public override void addBuff(int buffID, byte buffLevel, string reason, byte layerCount)
    {
        TaoismCompassInnerUpdaterData data = getInnerData(reason);
        data.setBuff(buffID, buffLevel, layerCount);
        m_data.Add(data);
    }

    public override void onFinish()
    {
        if (m_layer > 0)
            m_layer--;
    }

    protected override uint getBuffID() => pattern?.buffID ?? 0;

    protected override string getAbilityName() => pattern?.name.getText() ?? "";

    private TaoismCompassInnerUpdaterData getInnerData(string reason)
    {
        var data = ClassObjectPool<TaoismCompassInnerUpdaterData>.getInstance().get();
        data.reset();
        data.setReason(reason);
        data.m_updater = this;
        return data;
    }
}

/// <summary>The inner slot's buff, which isn't added any more once the slot has used up its grants.</summary>
public sealed class TaoismCompassInnerUpdaterData : AttributeUpdaterData
{
    public TaoismCompassInnerUpdater? m_updater;

    public override void release()
    {
        m_updater = null;
        ClassObjectPool<TaoismCompassInnerUpdaterData>.getInstance().release(this);
    }

    protected override void doAddBuff(BattleUnit unit, UpdaterDataBuff added, bool forceLayer)
    {
        if (m_updater?.getLayer() != 0)
            base.doAddBuff(unit, added, forceLayer);
    }
}
