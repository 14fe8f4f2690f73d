namespace brav.vrk.battle.perform.action;

/// <summary>Follows the action on a unit's foot channel and runs the visual that belongs to it.</summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed class Perform_ActionControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private const int DEAD_PERFORM_TIME = 4500;

    /// <summary>One visual for each action type, made on first use and reused.</summary>
    private readonly Perform_Action?[] m_visuals = new Perform_Action?[(int)UNIT_ACTION_TYPE.UAT_COUNT];

    private Perform_Action? m_curr_perform;
    private Handle m_lastActionHandle = Handle.INVALID;
    private UNIT_ACTION_TYPE m_lastActionType;

    /// <summary>False while the unit drops onto the floor's entrance.</summary>
    public bool isLanded = true;

    /// <summary>The unit is in one of its death actions.</summary>
    public bool isDying => (UNIT_ACTION_TYPE?)wholeAction?.type is UNIT_ACTION_TYPE.UAT_DEAD or UNIT_ACTION_TYPE.UAT_REPEL_DEAD;

    private BattleAction? wholeAction => unit.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL);

    public override bool isEnabled() => base.isEnabled() && unitType
        is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_CORPSE
        or UNIT_TYPE.HT_OBJECT or UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_TWO_SIDE_MECHANISM or UNIT_TYPE.HT_PET
        or UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS or UNIT_TYPE.HT_ALTAR_SOUL or UNIT_TYPE.HT_ALTAR_CURSE;

    /// <summary>Returns true while the unit's death is still being shown.</summary>
    public bool inDeadPerformDelay() => isDying && wholeAction!.getTime() < DEAD_PERFORM_TIME;

    public UNIT_ACTION_TYPE getLastActionType() => m_lastActionType;

    /// <summary>Stops the current visual and starts the one of an action type.</summary>
    public void setLastActionType(UNIT_ACTION_TYPE type)
    {
        performStopAction();
        m_lastActionType = type;
        performStartAction(type);
    }

    /// <summary>Stops the current visual, so that the next frame starts it again on a new model.</summary>
    public void reset()
    {
        performStopAction();
        m_lastActionType = UNIT_ACTION_TYPE.UAT_NONE;
        m_lastActionHandle = Handle.INVALID;
    }

    public override void routinePerform(int deltaTime)
    {
        BattleAction? action = unit.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT);
        Handle handle = action?.handle ?? Handle.INVALID;
        UNIT_ACTION_TYPE type = (UNIT_ACTION_TYPE?)action?.type ?? UNIT_ACTION_TYPE.UAT_NONE;

        // A shadow's type follows its hero's, so only a changed handle means a new action.
        if (handle == m_lastActionHandle && (type == m_lastActionType || unitType == UNIT_TYPE.HT_SHADOW))
        {
            m_curr_perform?.onRoutine(deltaTime);
            return;
        }
        m_lastActionHandle = handle;
        setLastActionType(type);
    }

    public override void close() => releaseVisual();

    protected override void init()
    {
        m_lastActionType = UNIT_ACTION_TYPE.UAT_NONE;
        m_lastActionHandle = Handle.INVALID;
        isLanded = true;
    }

    private void performStartAction(UNIT_ACTION_TYPE type)
    {
        if (type >= UNIT_ACTION_TYPE.UAT_COUNT)
            return;
        m_curr_perform = m_visuals[(int)type] ??= Perform_Action.create(type, unit);
        m_curr_perform?.onStart();
    }

    private void performStopAction()
    {
        m_curr_perform?.onStop();
        releaseVisual();
    }

    private void releaseVisual()
    {
        m_curr_perform?.release();
        m_curr_perform = null;
    }
}
