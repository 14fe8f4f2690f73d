public static partial class ProtoC
{
    // Conditions on where units are. Distances and heights are in thousandths of a cell, angles in degrees.
    public partial class TemplateCondition
    {
        /// <summary>
        /// Multiplies before converting, which keeps the fraction: 1.5 cells become 1500.
        /// Converting first would leave only whole cells.
        /// </summary>
        private static int toThousandths(VInt length) => (length * 1000).AsInt();

        /// <summary>
        /// The length of the full three-dimensional difference, so a height difference adds to the
        /// distance.
        /// </summary>
        private static int getDistance(VInt3 a, VInt3 b) => toThousandths((a - b).magnitude);

        /// <summary>
        /// Null unless both units exist and have a location. Callers pass that null on, so an
        /// unknown distance isn't mistaken for 0.
        /// </summary>
        private static int? getDistance(BattleUnit? a, BattleUnit? b) =>
            a?.location is { } from && b?.location is { } to ? getDistance(from.position, to.position) : null;

        /// <summary>
        /// The range check has to precede the cast, because a byte cast can wrap: 256 would become
        /// 0 and find the wrong area. IDs outside 0 to 255 give null, just like an area that
        /// doesn't exist.
        /// </summary>
        private static TriggerArea? findArea(Skill skill, int areaID) =>
            areaID is >= 0 and <= byte.MaxValue ? skill.getBattle().trrigerAreaControl.findTriggerArea((byte)areaID) : null;

        public partial class BODY
        {
            [Record]
            public partial class Distance
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public Interval interval = new();

                internal bool check(Skill skill, BattleUnit? currentUnit) =>
                    contains(interval, getDistance(currentUnit, getUnit(skill, target)));
            }

            /// <summary>The difference between the distances of two pairs of units.</summary>
            [Record]
            public partial class Distance2
            {
                public SKILL_TARGET unitA1;
                public SKILL_TARGET unitA2;
                public SKILL_TARGET unitB1;
                public SKILL_TARGET unitB2;
                public bool abs;
                public Interval interval = new();

                internal bool check(Skill skill)
                {
                    // Subtracting nullable values gives null if either is null, so all four units
                    // need a location. Distances of 3000 and 5000 give -2000, which means that the
                    // second pair is farther apart.
                    int? difference = getDistance(skill.getUnit(unitA1), skill.getUnit(unitA2))
                        - getDistance(skill.getUnit(unitB1), skill.getUnit(unitB2));
                    // With abs, -2000 is tested as 2000. A null compares as false with 0 and so
                    // goes through unchanged.
                    return contains(interval, abs && difference < 0 ? -difference : difference);
                }
            }

            [Record]
            public partial class BornDistance
            {
                public Interval interval = new();

                /// <summary>
                /// Measures how far the current unit is from its own bornPosition. Without a unit
                /// or location the condition fails.
                /// </summary>
                internal bool check(Skill skill, BattleUnit? currentUnit) =>
                    currentUnit?.location is { } location && interval.check(getDistance(location.position, location.bornPosition));
            }

            /// <summary>The distance from the unit to the center of a trigger area.</summary>
            [Record]
            public partial class DistanceArea
            {
                public int areaID;
                public Interval interval = new();

                /// <summary>
                /// Fails if the area can't be found or has no center cell. The center is turned
                /// into a position first, so that both ends of the distance are in the same space.
                /// </summary>
                internal bool check(Skill skill, BattleUnit? currentUnit) =>
                    currentUnit?.location is { } location && findArea(skill, areaID)?.getCenterCell() is { } center
                    && interval.check(getDistance(location.position, center.getCenterPos3()));
            }

            [Record]
            public partial class Area
            {
                public SKILL_TARGET unit;
                public int areaID;
                public bool inArea;

                internal bool check(Skill skill, SkillTemplate data)
                {
                    // A missing unit fails for both values of inArea, unlike a missing area below.
                    if (skill.getUnit(unit) is not { } tested)
                    {
                        skill.addLog(data, $"can't find target:{unit} in condition");
                        return false;
                    }
                    if (findArea(skill, areaID) is not { } area)
                    {
                        skill.addLog(data, $"can't find area:{areaID} in condition");
                        // Nothing can be inside an area that doesn't exist, so the unit counts as
                        // outside: the condition holds when inArea is false.
                        return !inArea;
                    }
                    return isIn(area, tested.handle) == inArea;
                }

                /// <summary>
                /// Goes by the area's own list of units and compares handles; positions aren't
                /// looked at.
                /// </summary>
                private static bool isIn(TriggerArea area, Handle unit)
                {
                    foreach (AreaUnitData entry in area.areaUnitData)
                        if (entry.handle == unit)
                            return true;
                    return false;
                }
            }

            [Record]
            public partial class AreaInMap
            {
                public int areaID;
                public bool validate;

                /// <summary>
                /// An ID outside the byte range also counts as an area that isn't there, so 300
                /// satisfies validate false.
                /// </summary>
                internal bool check(Skill skill) => matches(findArea(skill, areaID) != null, validate);
            }

            /// <summary>How far a unit would have to turn to face the attacker.</summary>
            [Record]
            public partial class Inclination
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [NamedBy<SKILL_TARGET>] public int attacker;
                public Interval interval = new();
                public bool validate;

                /// <summary>
                /// The comparison with validate binds tighter than &amp;&amp;, so validate only
                /// inverts the interval test. A missing unit or location fails either way.
                /// </summary>
                internal bool check(Skill skill) =>
                    getUnit(skill, target)?.location is { } location && getUnit(skill, attacker)?.location is { } other
                    && interval.check(getAngle(location, other).AsInt()) == validate;

                /// <summary>
                /// The direction runs from location to other and is normalized, so how far apart
                /// they are has no effect on the angle.
                /// </summary>
                internal static VInt getAngle(LocationControl location, LocationControl other) =>
                    MathUtils.getInclination(location.forward, (other.position - location.position).normalized);
            }

            /// <summary>Like <see cref="Inclination"/>, but signed by the side that the attacker is on.</summary>
            [Record]
            public partial class Inclination2
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [NamedBy<SKILL_TARGET>] public int attacker;
                public Interval interval = new();
                public bool validate;

                /// <summary>
                /// The sign is applied before the interval test, so an interval can accept one side
                /// only: 90 degrees becomes 90 or -90.
                /// </summary>
                internal bool check(Skill skill) =>
                    getUnit(skill, target)?.location is { } location && getUnit(skill, attacker)?.location is { } other
                    && interval.check((Inclination.getAngle(location, other) * getSide(location, other)).AsInt()) == validate;

                private static int getSide(LocationControl location, LocationControl other)
                {
                    VInt3 forward = location.forward;
                    VInt3 direction = (other.position - location.position).normalized;
                    // The sign of the cross product in the x-z plane; height is ignored. With
                    // forward along +z (0, 1), a direction along +x (1, 0) gives 0 * 0 - 1 * 1 =
                    // -1, and one along -x gives 1.
                    return VInt.Sign(forward.x * direction.z - forward.z * direction.x);
                }
            }

            [Record]
            public partial class Height
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public Interval interval = new();
                public bool validate;

                /// <summary>
                /// Validate false accepts heights outside the interval, but still needs a unit with
                /// a location.
                /// </summary>
                internal bool check(Skill skill) =>
                    getUnit(skill, target)?.location is { } location && interval.check(toThousandths(location.height)) == validate;
            }

            /// <summary>Whether one unit has collided with the other.</summary>
            [Record]
            public partial class InCollide
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [NamedBy<SKILL_TARGET>] public int collideUnit;
                public bool validate;

                /// <summary>
                /// The records searched are those of collideUnit, and target is the unit looked for
                /// in them. If either unit or the collider is missing, the condition fails for both
                /// values of validate.
                /// </summary>
                internal bool check(Skill skill) =>
                    getUnit(skill, target) is { } tested && getUnit(skill, collideUnit)?.collider is { } collider
                    && hasHit(collider, tested.handle) == validate;

                private static bool hasHit(CollideControl collider, Handle unit)
                {
                    // Collisions are kept in two collections, one of plain handles and one of
                    // CollideInfo entries, and a match in either is enough.
                    if (collider.collideds.Contains(unit))
                        return true;
                    foreach (CollideInfo hit in collider.collides)
                        if (hit.target == unit)
                            return true;
                    return false;
                }
            }

            [Record]
            public partial class FloorLayer
            {
                public Interval interval = new();

                /// <summary>
                /// The floor is the battle's, not the unit's. The current unit only has to exist.
                /// </summary>
                internal bool check(Skill skill, BattleUnit? currentUnit) =>
                    currentUnit != null && interval.check(skill.getBattle().floor.currentFloor);
            }
        }
    }
}
