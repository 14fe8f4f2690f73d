namespace brav.vrk.account;

/// <summary>
/// Evaluates the conditions in tables. A subclass overrides the kinds that it can check; asking for any other
/// kind is an error in the tables.
/// </summary>
public abstract partial class ConditionCheckControl
{
    public bool checkCondition(ConditionDetail condition)
    {
        // Kinds without a check ignore the validate flag.
        if (condition.conditionType is < 0 or > (int)DRAWING_CONDITION_TYPE.DCT_SEASON_CARD)
            return false;
        var kind = (DRAWING_CONDITION_TYPE)condition.conditionType;
        if (kind is DRAWING_CONDITION_TYPE.DCT_NONE or DRAWING_CONDITION_TYPE.DCT_GUILD_LEVEL)
            return kind == DRAWING_CONDITION_TYPE.DCT_NONE;
        return check(kind, condition) == condition.validate;
    }

    /// <summary>Returns true if all conditions hold.</summary>
    public bool checkCondition(List<ConditionDetail> conditions)
    {
        foreach (ConditionDetail condition in conditions)
            if (!checkCondition(condition))
                return false;
        return true;
    }

    public bool checkConditionGroup(uint id)
    {
        ConditionGroupInfo? group = ConditionGroupInfoReader.getInstance().getItem(id);
        debuger.assert(group != null, $"no condition group {id}");
        return checkConditionGroup(group);
    }

    public bool checkConditionGroup(ConditionGroupInfo group) => (CONDITION_LOGIC_OP)group.logicOp switch
    {
        CONDITION_LOGIC_OP.CLO_AND => checkCondition(group.conditions),
        CONDITION_LOGIC_OP.CLO_OR => group.conditions.Count == 0 || holdsAny(group.conditions),
        _ => false,
    };

    protected virtual bool checkKillBoss(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkLevel(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkFinishTutorial(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkFinishAchievement(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkReachFloor(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkKillAll(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkKillUnit(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkUseInFirstFloor(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkNowFatherValue(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkLastWeekFatherValue(ConditionDetail condition) => throw notProvided(condition);

    protected virtual bool checkIsBackPlayer(ConditionDetail condition) => throw notProvided(condition);

    /// <summary>Checks a daily time window: 2210 means from 10:00 to 22:00.</summary>
    protected virtual bool checkTimeLimit(ConditionDetail condition)
    {
        int second = time.now() - time.beginOfDay(time.now());
        (int end, int start) = Math.DivRem(condition.conditionValue, 100);
        return start * time.SECS_PER_HOUR <= second && second <= end * time.SECS_PER_HOUR;
    }

    protected virtual bool checkSeasonCard(ConditionDetail condition) => throw notProvided(condition);

    private static NotImplementedException notProvided(ConditionDetail condition) =>
        new($"condition {(DRAWING_CONDITION_TYPE)condition.conditionType} can't be checked here");

    private bool holdsAny(List<ConditionDetail> conditions)
    {
        foreach (ConditionDetail condition in conditions)
            if (checkCondition(condition))
                return true;
        return false;
    }

    private bool check(DRAWING_CONDITION_TYPE kind, ConditionDetail condition) => kind switch
    {
        DRAWING_CONDITION_TYPE.DCT_KILLBOSS => checkKillBoss(condition),
        DRAWING_CONDITION_TYPE.DCT_LEVEL => checkLevel(condition),
        DRAWING_CONDITION_TYPE.DCT_FINISH_TUTORIAL => checkFinishTutorial(condition),
        DRAWING_CONDITION_TYPE.DCT_REACH_FLOOR => checkReachFloor(condition),
        DRAWING_CONDITION_TYPE.DCT_KILLALL => checkKillAll(condition),
        DRAWING_CONDITION_TYPE.DCT_FINISH_ACHIEVEMENT => checkFinishAchievement(condition),
        DRAWING_CONDITION_TYPE.DCT_KILL_UNIT => checkKillUnit(condition),
        DRAWING_CONDITION_TYPE.DCT_USE_IN_FIRSTFLOOR => checkUseInFirstFloor(condition),
        DRAWING_CONDITION_TYPE.DCT_TIME_LIMIT => checkTimeLimit(condition),
        DRAWING_CONDITION_TYPE.DCT_LASTWEEK_RECHARGEAMOUNT => checkLastWeekFatherValue(condition),
        DRAWING_CONDITION_TYPE.DCT_NOWWEEK_RECHARGEAMOUNT => checkNowFatherValue(condition),
        DRAWING_CONDITION_TYPE.DCT_BACKE_PLAYER => checkIsBackPlayer(condition),
        DRAWING_CONDITION_TYPE.DCT_SEASON_CARD => checkSeasonCard(condition),
        _ => throw notProvided(condition),
    };
}
