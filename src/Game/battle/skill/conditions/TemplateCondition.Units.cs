public static partial class ProtoC
{
    // Conditions on the types, states and relations of units.
    public partial class TemplateCondition
    {
        /// <summary>
        /// Null when the target can't be found or isn't a hero. The hero body is read only after
        /// isHero has confirmed the kind of unit, so callers need just one null test.
        /// </summary>
        private static BattleUnit.BODY.Hero? getHero(Skill skill, int target) =>
            getUnit(skill, target) is { } unit && unit.isHero() ? unit.body.hero : null;

        public partial class BODY
        {
            /// <summary>Whether the unit exists and is alive.</summary>
            [Record]
            public partial class TargetValidate
            {
                /// <summary>
                /// Holds a SKILL_TARGET as a plain int; getUnit casts it back.
                /// </summary>
                [NamedBy<SKILL_TARGET>] public int target;
                /// <summary>
                /// True asks for a living unit, false for one that is missing, dead or a limb off
                /// the map.
                /// </summary>
                public bool validate;

                /// <summary>
                /// The comparison with validate encloses the lookup, so a missing unit is a fact
                /// here and not a failure: validate false passes for it. Going through matches
                /// after the lookup, as State does, would make it fail both ways.
                /// </summary>
                internal bool check(Skill skill) =>
                    (getUnit(skill, target) is { } unit && !unit.isDead() && !isLimbOffMap(unit)) == validate;

                /// <summary>
                /// Applies to limbs alone. A limb without a location doesn't match the pattern and
                /// so isn't counted as off the map.
                /// </summary>
                private static bool isLimbOffMap(BattleUnit unit) =>
                    (UNIT_TYPE)unit.type == UNIT_TYPE.HT_LIMB && unit.location is { isInMap: false };
            }

            /// <summary>Whether the unit is in a given action.</summary>
            [Record]
            public partial class State
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [NamedBy<UNIT_ACTION_CHANNEL_TYPE>] public byte channel;
                [NamedBy<UNIT_ACTION_TYPE>] public byte state;
                public bool validate;

                /// <summary>
                /// A unit without an action yields null, which matches rejects for either value of
                /// validate. With validate false the condition therefore means that the unit has
                /// actions but isn't in this one.
                /// </summary>
                internal bool check(Skill skill) =>
                    getUnit(skill, target) is { } unit
                    && matches(unit.action?.isAction((UNIT_ACTION_CHANNEL_TYPE)channel, getAction(unit)), validate);

                /// <summary>Shadows use a move action of their own.</summary>
                private UNIT_ACTION_TYPE getAction(BattleUnit unit) =>
                    unit.isShadow() && (UNIT_ACTION_TYPE)state == UNIT_ACTION_TYPE.UAT_MOVE
                        ? UNIT_ACTION_TYPE.UAT_SHADOW_MOVE
                        : (UNIT_ACTION_TYPE)state;
            }

            [Record]
            public partial class UnitType
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public UNIT_TYPE type;
                public bool validate;

                /// <summary>
                /// A missing unit fails even with validate false, so "not of this type" still
                /// requires a unit.
                /// </summary>
                internal bool check(Skill skill) => getUnit(skill, target) is { } unit && matches((UNIT_TYPE)unit.type == type, validate);
            }

            /// <summary>The camp relation of the tested unit to another.</summary>
            [Record]
            public partial class Camp
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public CAMP_RELATION_TYPE type;
                public bool validate;

                /// <summary>
                /// The relation is asked of the current unit's camp, with the target's unit as the
                /// argument. If either unit or that camp is missing, the condition fails whatever
                /// validate says.
                /// </summary>
                internal bool check(Skill skill, BattleUnit? currentUnit) =>
                    getUnit(skill, target) is { } unit && currentUnit?.camp is { } camp
                    && matches(camp.getCampRelation(unit) == type, validate);
            }

            /// <summary>Whether the number of living units of a type lies in [count, count + range].</summary>
            [Record]
            public partial class UnitTypeCount
            {
                public UNIT_TYPE type;
                public int count;
                /// <summary>
                /// The width of the interval, not its upper end: count 2 with range 3 accepts 2 to
                /// 5, and range 0 asks for exactly count.
                /// </summary>
                public int range;
                public bool validate;
                /// <summary>
                /// The unit whose friends are counted. It has to exist even if checkCamp ignores
                /// sides.
                /// </summary>
                [NamedBy<SKILL_TARGET>] public int target;
                public CONDITION_CHECK_TYPE checkCamp; // whether they have to be the target's friends

                internal bool check(Skill skill)
                {
                    // Without a reference unit the count is treated as outside the interval, so
                    // validate false passes and true fails.
                    if (getUnit(skill, target) is not { } unit)
                        return !validate;
                    int found = getCount(skill.getBattle(), unit);
                    // With count 1 and range 2, three units found give 1 <= 3 <= 3, which passes
                    // for validate true. Four found pass only for validate false.
                    return (count <= found && found <= count + range) == validate;
                }

                /// <summary>
                /// Walks the whole unit pool on each call. The parameter hides the field of the
                /// same name and is the unit already looked up.
                /// </summary>
                private int getCount(Battle battle, BattleUnit target)
                {
                    var found = 0;
                    foreach (BattleUnit unit in battle.unitPool)
                        if ((UNIT_TYPE)unit.type == type && !unit.isDead() && isOnSide(unit, target))
                            found++;
                    return found;
                }

                /// <summary>
                /// CCT_NO is the exact opposite of CCT_YES, so a unit without a camp counts as not
                /// a friend. Other values, CCT_IGNORE among them, let both sides through.
                /// </summary>
                private bool isOnSide(BattleUnit unit, BattleUnit target) => checkCamp switch
                {
                    CONDITION_CHECK_TYPE.CCT_YES => isFriend(unit, target),
                    CONDITION_CHECK_TYPE.CCT_NO => !isFriend(unit, target),
                    _ => true,
                };

                /// <summary>
                /// The relation is asked of the counted unit's camp towards the target. A missing
                /// camp gives null, which matches neither relation.
                /// </summary>
                private static bool isFriend(BattleUnit unit, BattleUnit target) =>
                    unit.camp?.getCampRelation(target) is CAMP_RELATION_TYPE.CRT_SELF or CAMP_RELATION_TYPE.CRT_ALLY;
            }

            [Record]
            public partial class SameUnit
            {
                public SKILL_TARGET target1;
                public SKILL_TARGET target2;
                public bool validate;

                /// <summary>
                /// Has no test for missing units: two missing ones compare equal and pass with
                /// validate true, while one missing and one present pass with validate false.
                /// </summary>
                internal bool check(Skill skill) => matches(skill.getUnit(target1) == skill.getUnit(target2), validate);
            }

            [Record]
            public partial class IsReferUnit
            {
                public SKILL_TARGET target;
                [RowOf<UnitInfo>] public uint unitID;
                public bool validate;

                internal bool check(Skill skill) => skill.getUnit(target) is { } unit && matches(unit.id == unitID, validate);
            }

            /// <summary>Whether one unit is the creator of the other.</summary>
            [Record]
            public partial class CheckUnitOwner
            {
                public SKILL_TARGET target;
                public SKILL_TARGET owner;
                public bool validate;

                /// <summary>
                /// A missing target, camp, creator or owner makes the inner test false, so validate
                /// false passes in those cases too.
                /// </summary>
                internal bool check(Skill skill) =>
                    (skill.getUnit(target)?.camp?.getCreater(false) is { } creater && creater == skill.getUnit(owner)) == validate;
            }

            /// <summary>The hero's place in the ranking of the activity.</summary>
            [Record]
            public partial class UnitScoreRank
            {
                public SKILL_TARGET target;
                public byte rank;
                public bool order; // not used
                public bool validate;

                /// <summary>
                /// Units that aren't heroes fail both ways, before the ranking is asked. The rank
                /// has to be equal, not merely at least as good.
                /// </summary>
                internal bool check(Skill skill) =>
                    skill.getUnit(target) is { } unit && unit.isHero()
                    && matches(skill.getBattle().activityBattleScoreBattleControl.getRank(unit.handle) == rank, validate);
            }

            [Record]
            public partial class MonsterRare
            {
                public SKILL_TARGET target;
                public Interval interval = new();

                /// <summary>
                /// There is no validate here. A missing unit or one without monster info gives
                /// null, which contains rejects for any interval.
                /// </summary>
                internal bool check(Skill skill) => contains(interval, skill.getUnit(target)?.getMonsterInfo()?.type);
            }

            [Record]
            public partial class EventType
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public RANDOM_EVENT_TYPE type;
                public bool validate;

                /// <summary>
                /// The unit type is tested first, so asEvent is called just for event units. Other
                /// units fail even with validate false.
                /// </summary>
                internal bool check(Skill skill) =>
                    getUnit(skill, target) is { } unit && (UNIT_TYPE)unit.type == UNIT_TYPE.HT_EVENT
                    && matches((RANDOM_EVENT_TYPE)unit.asEvent().eventType == type, validate);
            }

            /// <summary>Whether both units belong to the same player.</summary>
            [Record]
            public partial class HeroCamp
            {
                public SKILL_TARGET target1;
                public SKILL_TARGET target2;
                public bool validate;

                /// <summary>
                /// Compares the character IDs of the players behind the camps, so two different
                /// units can match. If either has no player, the condition fails both ways.
                /// </summary>
                internal bool check(Skill skill) =>
                    getPlayer(skill.getUnit(target1)) is { } first && getPlayer(skill.getUnit(target2)) is { } second
                    && matches(first.characterID == second.characterID, validate);

                /// <summary>
                /// The comparison is false for a missing unit or camp, so the camp can be read
                /// without another null test.
                /// </summary>
                private static CampControl.BODY.Player? getPlayer(BattleUnit? unit) =>
                    (CAMP_TYPE?)unit?.camp?.type == CAMP_TYPE.CT_PLAYER ? unit.camp.body.player : null;
            }

            [Record]
            public partial class SameGuild
            {
                public SKILL_TARGET target1;
                public SKILL_TARGET target2;
                public bool validate;

                /// <summary>
                /// A missing hero or guild counts as not the same guild, so two heroes without
                /// guilds pass with validate false. Guilds are compared by the text of their names.
                /// </summary>
                internal bool check(Skill skill) =>
                    (getHero(skill, (int)target1)?.guild is { } first && getHero(skill, (int)target2)?.guild is { } second
                        && (string)first.realName == second.realName) == validate;
            }

            [Record]
            public partial class FinishTutorialStep
            {
                public SKILL_TARGET target;
                public TUTORIAL_FLAG flag;
                public bool validate;

                /// <summary>
                /// Without a hero the flag is null and the condition fails both ways, so validate
                /// false means a hero who doesn't have the flag.
                /// </summary>
                internal bool check(Skill skill) => matches(getHero(skill, (int)target)?.tutorialControl.hasFlag(flag), validate);
            }

            [Record]
            public partial class Difficulty
            {
                [NamedBy<DIFFICULTY_TYPE>] public int difficulty;
                public bool validate;

                /// <summary>
                /// Needs no unit, and tests for equality, not for a minimum.
                /// </summary>
                internal bool check(Skill skill) => matches(skill.getBattle().battleBuildParam.difficulty == difficulty, validate);
            }

            [Record]
            public partial class Phase
            {
                [NamedBy<SKILL_TARGET>] public int target;
                /// <summary>
                /// The phase number to compare with, not a number of phases.
                /// </summary>
                public byte count;
                public bool validate;

                /// <summary>
                /// The target has no part in the comparison, but it has to exist or the condition
                /// fails both ways.
                /// </summary>
                internal bool check(Skill skill) =>
                    getUnit(skill, target) != null && matches(skill.getBattle().phaseControl.phase == count, validate);
            }
        }
    }

    /// <summary>Whether a property is ignored, required or excluded.</summary>
    public enum CONDITION_CHECK_TYPE : byte
    {
        /// <summary>
        /// Has the value 0, so a field left at its default sets no restriction.
        /// </summary>
        CCT_IGNORE,
        CCT_YES,
        CCT_NO,
    }
}
