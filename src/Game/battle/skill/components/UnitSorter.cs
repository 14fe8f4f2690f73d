/*
 * Reorders a template's unit list in place by the chosen type, then cuts it to remainCount and
 * logs the result. The comparers reach the battle and the measuring point through m_currentUnit,
 * so doUnitList has to set it before it sorts. A type without a case, such as UST_NONE, or a
 * distance sort without a referencer keeps the incoming order, but the list is still cut.
 */
using brav.vrk.battle.logic.skill.components;

public static partial class ProtoC
{
    /// <summary>Sorts the units that a template has found and keeps the first ones.</summary>
    [Record]
    public partial class UnitSorter : UnitSkillComponent
    {
        [NamedBy<UNIT_SORT_TYPE>] public byte type;
        public bool ascOrder; // true sorts in descending order, despite the name
        public int remainCount = -1; // -1 for all
        [Body(nameof(type))] public BODY body = new();

        /// <summary>
        /// Written on each doUnitList call. The static lambdas receive only the sorter and two
        /// entries, so the comparers depend on this field.
        /// </summary>
        [NotOnWire] private BattleUnit m_currentUnit;

        public override void doUnitList<T>(
            Skill skill, SkillTemplate data, BattleUnit currentUnit, ref List<T> list, ReleaseFunc? releaseFunc)
        {
            skill.addLog(data, "do unit sort");
            m_currentUnit = currentUnit;
            switch ((UNIT_SORT_TYPE)type)
            {
                case UNIT_SORT_TYPE.UST_RANDOM:
                    ListSorting.shuffle(list, skill.getBattle().randomGenerator);
                    break;
                // When the referencer isn't found, the guard fails and control goes on to the
                // plain UST_DISTANCE case below.
                case UNIT_SORT_TYPE.UST_DISTANCE when skill.getUnit((SKILL_TARGET)body.distance.referencer) is { } referencer:
                    // Has to happen before the sort, since getDistance measures from this unit.
                    m_currentUnit = referencer;
                    ListSorting.sort(list, this, static (sorter, a, b) => sorter.compareDistance(a, b));
                    break;
                case UNIT_SORT_TYPE.UST_DISTANCE:
                    skill.addLog(data, "find referencer failed, skip distance sort");
                    break;
                case UNIT_SORT_TYPE.UST_HP:
                    ListSorting.sort(list, this, static (sorter, a, b) => sorter.compareHp(a, b));
                    break;
                case UNIT_SORT_TYPE.UST_PERCENTHP:
                    ListSorting.sort(list, this, static (sorter, a, b) => sorter.comparePercenthp(a, b));
                    break;
            }
            // Cutting after the sort decides who stays: with UST_HP, ascOrder true and remainCount
            // 3, the three units with the most hp are kept.
            ListSorting.cut(list, remainCount, releaseFunc);
            ListSorting.writeResult(skill, data, list);
        }

        private int compareHp<T>(T a, T b) where T : ConvertUnitable =>
            compareMissing(a, b) ?? ListSorting.compare(find(a).attribute.hp, find(b).attribute.hp, ascOrder);

        /// <summary>
        /// The checks run in this order because the second one already reads through both entries.
        /// The percentages are compared only when both attributes exist.
        /// </summary>
        private int comparePercenthp<T>(T a, T b) where T : ConvertUnitable => compareMissing(a, b)
            ?? compareMissing(find(a).attribute, find(b).attribute)
            ?? ListSorting.compare((uint)find(a).attribute.getHpPercent(), (uint)find(b).attribute.getHpPercent(), ascOrder);

        private int compareDistance<T>(T a, T b) where T : ConvertUnitable => compareMissing(a, b)
            ?? compareMissing(find(a).location, find(b).location)
            ?? ListSorting.compare(getDistance(a), getDistance(b), ascOrder);

        /// <summary>Null sorts as the smallest value. Returns null if neither is null.</summary>
        private int? compareMissing(object? a, object? b)
        {
            if (a != null && b != null)
                return null;
            // Presence is compared as a bool, false being the smaller. In descending order a
            // missing item therefore goes last, and two missing ones tie.
            return ListSorting.compare(a != null, b != null, ascOrder);
        }

        /// <summary>
        /// The raw number is only compared with others of its kind, so its scale doesn't matter.
        /// </summary>
        private long getDistance<T>(T entry) where T : ConvertUnitable =>
            (m_currentUnit.location.position - find(entry).location.position).magnitude.RawValue;

        /// <summary>
        /// m_currentUnit only gives access to the battle here, so replacing it with the referencer
        /// doesn't change which unit an entry stands for.
        /// </summary>
        private BattleUnit find<T>(T entry) where T : ConvertUnitable => entry.toUnit(m_currentUnit.getBattle())!;

        public partial class BODY
        {
            [Case(UNIT_SORT_TYPE.UST_RANDOM)] public Random random;
            [Case(UNIT_SORT_TYPE.UST_DISTANCE)] public Distance distance;

            [Record]
            public partial class Random;

            [Record]
            public partial class Distance
            {
                [NamedBy<SKILL_TARGET>] public byte referencer; // from whom distances are measured
            }
        }
    }

    public enum UNIT_SORT_TYPE : byte
    {
        UST_NONE,
        UST_RANDOM,
        UST_DISTANCE,
        UST_HP,
        UST_PERCENTHP,
    }
}
