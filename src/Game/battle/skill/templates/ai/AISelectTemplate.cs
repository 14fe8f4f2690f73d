namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of the templates that pick a unit for the AI from the cells around it, nearest first.</summary>
[Record]
public abstract partial class AISelectTemplate : UnitSearchTemplate
{
    protected const int ALL = -1;

    public int range; // in thousandths of a cell

    /// <summary>Kept, because converting the method would allocate in every search.</summary>
    [NotOnWire] private readonly MapUnitFetcher.CheckFunc m_isCandidate;

    protected AISelectTemplate() => m_isCandidate = isCandidate;

    protected abstract bool isCandidate(BattleUnit origin, BattleUnit candidate);

    /// <summary>Returns a shared list that is valid until the next search. A component can add a null entry.</summary>
    /// <param name="count">The search stops at this many candidates.</param>
    protected List<BattleUnit> search(Skill skill, SkillTemplate data, BattleUnit unit, Cell start, int count)
    {
        MapUnitFetcher.doFetch(unit, start, range / 1000 + 1, m_isCandidate, count, ignoreUnCollideUnit: false);
        List<BattleUnit> found = MapUnitFetcher.results;
        applyComponents(skill, data, unit, ref found);
        return found;
    }

    /// <summary>Whether the candidate is another living unit in this relation. Walls have negative handles.</summary>
    protected static bool isLiving(CAMP_RELATION_TYPE relation, BattleUnit origin, BattleUnit candidate) =>
        candidate.handle.handle >= 0 && candidate != origin && origin.camp.getCampRelation(candidate) == relation && !candidate.isDead();

    protected static bool isSelectable(BattleUnit candidate, bool matchVoid) =>
        (UNIT_TYPE)candidate.type is not (UNIT_TYPE.HT_BULLET or UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_ITEM or UNIT_TYPE.HT_SHADOW
            or UNIT_TYPE.HT_OBJECT or UNIT_TYPE.HT_TWO_SIDE_MECHANISM)
        && (matchVoid || candidate.ability.getAbilityValue(ABILITY_TYPE.AT_VOID, 0, skill: null, autoReduce: false, context: null) < 1);
}
