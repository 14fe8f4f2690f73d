namespace brav.vrk.battle.perform.action;

/// <summary>The visual of a logic action, apart from its animation, which the logic chooses.</summary>
public abstract class Perform_Action(BattleUnit owner)
{
    protected BattleUnit m_owner { get; } = owner;

    protected Battle battle => m_owner.getBattle();

    protected UNIT_TYPE unitType => (UNIT_TYPE)m_owner.type;

    protected bool isAltar => unitType is UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS or UNIT_TYPE.HT_ALTAR_SOUL or UNIT_TYPE.HT_ALTAR_CURSE;

    protected bool isTreasure => isEvent(RANDOM_EVENT_TYPE.RET_TREATURE);

    protected bool isTreasureOrExit => isTreasure || isEvent(RANDOM_EVENT_TYPE.RET_EXIT);

    /// <summary>Returns null for the actions that show nothing but their animation.</summary>
    public static Perform_Action? create(UNIT_ACTION_TYPE type, BattleUnit unit) => type switch
    {
        UNIT_ACTION_TYPE.UAT_IDLE => new Perform_IdleAction(unit),
        UNIT_ACTION_TYPE.UAT_DEAD or UNIT_ACTION_TYPE.UAT_REPEL_DEAD => new Perform_DeadAction(unit),
        UNIT_ACTION_TYPE.UAT_SPELL => new Perform_SpellAction(unit),
        UNIT_ACTION_TYPE.UAT_FROZEN => new Perform_FrozenAction(unit),
        UNIT_ACTION_TYPE.UAT_FALL_DOWN => new Perform_FallDownAction(unit),
        UNIT_ACTION_TYPE.UAT_LANDING => new Perform_LandingAction(unit),
        UNIT_ACTION_TYPE.UAT_SLEEP => new Perform_SleepAction(unit),
        _ => null,
    };

    public abstract void onStart();

    /// <summary>Runs in every rendered frame after the one in which the visual started.</summary>
    public virtual void onRoutine(int deltaTime) { }

    /// <summary>Runs when another action follows, but not when the unit closes.</summary>
    public virtual void onStop() { }

    /// <summary>Releases the visual's resources. Runs after <see cref="onStop"/>, and also when the unit closes.</summary>
    public virtual void release() { }

    protected void showMarker(UIParticle.Type type) => m_owner.pgoControl?.showMarker(type);

    private bool isEvent(RANDOM_EVENT_TYPE type) =>
        unitType == UNIT_TYPE.HT_EVENT && (RANDOM_EVENT_TYPE)m_owner.asEvent().eventType == type;
}
