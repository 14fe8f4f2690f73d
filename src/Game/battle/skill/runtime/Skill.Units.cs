public static partial class ProtoC
{
    // The skill's units: itself, its target, its trigger, and from then on whom it has summoned or collected.
    public partial class Skill
    {
        private const int FIRST_SUMMON = (int)SKILL_TARGET.ST_SUMMON;

        private BattleUnit? m_currentUnit;

        public SkillUseContext getUseContext() => context;

        /// <summary>The unit as long as it is in play. Of several summoned ones none is the one.</summary>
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

        /// <summary>The unit at a place of the list.</summary>
        public BattleUnit? getUnit(int place) => (uint)place < (uint)units.Count ? find(units[place]) : null;

        /// <summary>Summoned units are added to those already there.</summary>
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

        /// <summary>Puts a unit, or none, in the place of the current one. By its handle, none would be taken for a wall.</summary>
        /// <returns>The one before, to be put back.</returns>
        public BattleUnit? swapCurrentUnit(BattleUnit? unit)
        {
            BattleUnit? before = m_currentUnit;
            m_currentUnit = unit == null ? null : m_battle.unitPool.findActiveUnit(unit.handle);
            addLog(null, $"set unit {SKILL_TARGET.ST_CURRENT_UNIT} = {unit?.handle ?? Handle.INVALID}");
            return before;
        }

        /// <summary>Calls a job for the unit, or for each of the summoned ones.</summary>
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
