public static partial class ProtoC
{
    // The unit list holds the user, the target and the trigger, followed by the summoned or collected units.
    public partial class Skill
    {
        private const int FIRST_SUMMON = (int)SKILL_TARGET.ST_SUMMON;

        private BattleUnit? m_currentUnit;

        public SkillUseContext getUseContext() => context;

        /// <summary>Returns null if the unit is gone. <c>ST_SUMMON</c> resolves only if there is exactly one summon.</summary>
        public BattleUnit? getUnit(SKILL_TARGET target) => target switch
        {
            SKILL_TARGET.ST_SELF or SKILL_TARGET.AT_SELF => getUnit(0),
            SKILL_TARGET.ST_TARGET => getUnit(1),
            SKILL_TARGET.ST_TRIGGER => getUnit(2),
            SKILL_TARGET.ST_SUMMON => units.Count == FIRST_SUMMON + 1 ? getUnit(FIRST_SUMMON) : null,
            SKILL_TARGET.AT_TARGET => getUnit(0)?.ai is { } ai ? find(ai.target) : null,
            SKILL_TARGET.AT_SUPPORT => getUnit(0)?.ai is { } ai ? find(ai.friend) : null,
            SKILL_TARGET.ST_CURRENT_UNIT => m_currentUnit,
            SKILL_TARGET.ST_OWNER => getUnit(0)?.camp?.getCreater(false),
            >= SKILL_TARGET.ST_PARAM1 and <= SKILL_TARGET.ST_PARAM8 => find(context.paramUnit(target - SKILL_TARGET.ST_PARAM1)),
            _ => null,
        };

        /// <summary>Returns the unit at an index of the unit list, or null.</summary>
        public BattleUnit? getUnit(int place) => (uint)place < (uint)units.Count ? find(units[place]) : null;

        /// <summary>Replaces a unit reference. <c>ST_SUMMON</c> appends instead.</summary>
        public void setUnit(SKILL_TARGET target, Handle unit)
        {
            switch (target)
            {
                case SKILL_TARGET.ST_SELF or SKILL_TARGET.ST_TARGET or SKILL_TARGET.ST_TRIGGER:
                    units[(int)target] = unit;
                    break;
                case SKILL_TARGET.ST_SUMMON:
                    units.Add(unit);
                    break;
                case SKILL_TARGET.ST_CURRENT_UNIT:
                    m_currentUnit = m_battle.unitPool.findActiveUnit(unit);
                    break;
                case >= SKILL_TARGET.ST_PARAM1 and <= SKILL_TARGET.ST_PARAM8:
                    context.paramUnit(target - SKILL_TARGET.ST_PARAM1) = unit;
                    break;
            }
            addLog(null, $"set unit {target} = {unit}");
        }

        /// <summary>Sets the current unit. Takes a unit, because the invalid handle would resolve to a wall.</summary>
        /// <returns>The previous unit, for the caller to restore.</returns>
        public BattleUnit? swapCurrentUnit(BattleUnit? unit)
        {
            BattleUnit? before = m_currentUnit;
            m_currentUnit = unit == null ? null : m_battle.unitPool.findActiveUnit(unit.handle);
            addLog(null, $"set unit {SKILL_TARGET.ST_CURRENT_UNIT} = {unit?.handle ?? Handle.INVALID}");
            return before;
        }

        /// <summary>Calls an action for the unit, or for each summoned unit.</summary>
        public void fetchUnit(SKILL_TARGET target, Action<BattleUnit> job)
        {
            if (target > SKILL_TARGET.ST_SUMMON)
                return;
            int last = target == SKILL_TARGET.ST_SUMMON ? units.Count - 1 : (int)target;
            for (var place = (int)target; place <= last; place++)
                if (getUnit(place) is { } unit)
                    job(unit);
        }

        /// <summary>Returns whether the unit is this skill's user and has the ability to move while it casts.</summary>
        public bool canMoveWhileCasting(BattleUnit unit) =>
            unit == getUnit(SKILL_TARGET.ST_SELF)
            && unit.ability.getAbilityValue(ABILITY_TYPE.AT_MOVE_SPELL, 0, this, autoReduce: false, context: null) > 0;

        private BattleUnit? find(Handle unit) => m_battle.unitPool.findActiveObject(unit);
    }
}
