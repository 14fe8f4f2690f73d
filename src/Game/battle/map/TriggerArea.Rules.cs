public static partial class ProtoC
{
    public partial class TriggerArea
    {
        /// <summary>The units that an operation acts on.</summary>
        private readonly List<BattleUnit> m_triggeredUnit = [];

        private List<MapTriggerDetail> rules => configInfo.body.trigger.triggerList;

        /// <summary>Whether every rule has fired as often as it may.</summary>
        public bool isFinished()
        {
            // An area without rules is finished at once, and a rule with triggerTimes 0 doesn't
            // hold it back.
            for (int i = 0; i < rules.Count; i++)
                if (triggerCounter[i] < rules[i].triggerTimes)
                    return false;
            return true;
        }

        /// <summary>Runs once per logic frame: processes the units that entered and left, then fires the rules that hold.</summary>
        public void checkCondition(int deltaTime)
        {
            // Units come before presence times, which are derived from them, and both come before
            // the rules, so that conditions see the state of this frame.
            updateAreaUnitMap();
            updateAreaRaceData(deltaTime);
            // Rules run in list order, so a door moved by one rule is already moved when a later
            // rule checks it.
            for (int i = 0; i < rules.Count; i++)
            {
                // A rule fires at most once per frame. With triggerTimes 3 and a condition that
                // keeps holding, it fires in three successive frames.
                if (triggerCounter[i] >= rules[i].triggerTimes || !checkConditionDetail(rules[i].condition))
                    continue;
                triggerEvent(rules[i].operation);
                triggerCounter[i]++;
            }
        }

        public void triggerEvent(MapTriggerOperation operation)
        {
            // An unknown type does nothing, but checkCondition still counts the rule as fired.
            switch ((MAP_TRIGGER_OP_TYPE)operation.type)
            {
                case MAP_TRIGGER_OP_TYPE.MTOT_USE_COMBINE:
                    useCombine(operation.body.useCombine);
                    break;
                case MAP_TRIGGER_OP_TYPE.MTOT_OPEN_DOOR:
                    foreach (string tag in operation.body.openDoor.doorList)
                        openDoor(tag);
                    break;
                case MAP_TRIGGER_OP_TYPE.MTOT_CLOSE_DOOR:
                    foreach (string tag in operation.body.closeDoor.doorList)
                        closeDoor(tag);
                    break;
            }
        }

        private bool checkConditionDetail(MapTriggerCondition condition)
        {
            MapTriggerCondition.BODY body = condition.body;
            // A condition of an unknown type doesn't hold, so its rule never fires and the area
            // never finishes unless triggerTimes is 0.
            return (MAP_TRIGGER_CONDITION_TYPE)condition.type switch
            {
                MAP_TRIGGER_CONDITION_TYPE.MTCT_ENTER => countUnits(body.enter.type, AREA_ENTER_STATE.AES_ENTER) > 0,
                MAP_TRIGGER_CONDITION_TYPE.MTCT_EXIT => countUnits(body.exit.type, AREA_ENTER_STATE.AES_LEAVE) > 0,
                MAP_TRIGGER_CONDITION_TYPE.MTCT_UNIT_CNT => compareByOpCode(
                    body.unitCount.opCode, countPresent(body.unitCount.type), body.unitCount.count),
                MAP_TRIGGER_CONDITION_TYPE.MTCT_RACESTAY => hasStayed(body.raceStay.type, body.raceStay.stayTime),
                MAP_TRIGGER_CONDITION_TYPE.MTCT_CAMPUNIT => compareByOpCode(
                    body.campUnitCount.opCode, countCamp(body.campUnitCount.camp), body.campUnitCount.count),
                MAP_TRIGGER_CONDITION_TYPE.MTCT_MULTICOND => checkMultiCondition(body.multiCondition),
                MAP_TRIGGER_CONDITION_TYPE.MTCT_DOORSTATUS => checkDoor(body.doorStatus),
                _ => false,
            };
        }

        private bool checkMultiCondition(MapTriggerCondition.BODY.MultiCondition conditions)
        {
            // Operators above CLO_OR are unknown and make the whole condition false.
            if (conditions.logicOp > (byte)CONDITION_LOGIC_OP.CLO_OR)
                return false;

            // A true condition decides an "or", a false one decides an "and".
            bool settles = conditions.logicOp == (byte)CONDITION_LOGIC_OP.CLO_OR;
            // Conditions can nest, as each one goes back through checkConditionDetail. For an "or"
            // over false and true, the first doesn't match settles and the second returns true.
            foreach (MapTriggerCondition condition in conditions.conditionList)
                if (checkConditionDetail(condition) == settles)
                    return settles;
            // Nothing has settled the result, so an empty list holds for "and" and fails for "or".
            return !settles;
        }

        /// <summary>
        /// A missing unit satisfies the condition whatever the status. Otherwise a nonzero status
        /// asks for a unit that is on the map, which for a door means closed. The unit type is not
        /// checked here.
        /// </summary>
        private bool checkDoor(MapTriggerCondition.BODY.DoorStatus door) =>
            findUnitByUniqueName(door.doorTag) is not { } unit || unit.location.isInMap == (door.status != 0);

        private int countUnits(byte type, AREA_ENTER_STATE state)
        {
            // An entry counts only while its unit is still active in the pool, and tamed monsters
            // are left out.
            int count = 0;
            foreach (AreaUnitData entry in areaUnitData)
                if (entry.state == (byte)state && entry.type == type && findUnit(entry) is { } unit && validUnit(unit))
                    count++;
            return count;
        }

        /// <summary>
        /// Units that entered in this frame are not yet staying, so both states are needed. Those
        /// that left in this frame are in neither.
        /// </summary>
        private int countPresent(byte type) =>
            countUnits(type, AREA_ENTER_STATE.AES_ENTER) + countUnits(type, AREA_ENTER_STATE.AES_STAY);

        private int countCamp(byte camp)
        {
            // A unit that is gone or has no camp yields null, which equals no camp value.
            int count = 0;
            foreach (AreaUnitData entry in areaUnitData)
                if (findUnit(entry)?.camp?.type == camp) // walls are listed too, and have no controls
                    count++;
            return count;
        }

        /// <summary>
        /// The time belongs to the type, not to a single unit. If one unit leaves while another of
        /// its type is inside, the time runs on.
        /// </summary>
        private bool hasStayed(byte type, uint time)
        {
            foreach (AreaRaceData race in areaRaceData)
                if (race.unitType == type && race.stayTime >= time)
                    return true;
            return false;
        }

        /// <summary>
        /// Both sides are widened to long, so signed counts and unsigned limits compare by value.
        /// Unknown codes fail.
        /// </summary>
        private static bool compareByOpCode(byte opCode, long lhs, long rhs) => opCode switch
        {
            0 => lhs == rhs,
            1 => lhs < rhs,
            2 => lhs > rhs,
            _ => false,
        };

        private void useCombine(MapTriggerOperation.BODY.UseCombine combine)
        {
            if (string.IsNullOrEmpty(combine.path))
                return;

            collectTriggeredUnit(combine.unitType);
            foreach (BattleUnit unit in m_triggeredUnit)
            {
                // Each unit gets a context of its own, which goes back to the pool at the end of
                // the pass.
                using var _ = Pooled.take(out SkillUseContext context);
                context.setSelf(unit, unit);
                unit.skill.useSkillCombine(combine.path, context, currentSkill: null, level: 1);
            }
        }

        private void collectTriggeredUnit(byte type)
        {
            m_triggeredUnit.Clear();
            // The state is not checked, so a unit that left in this frame is included and an exit
            // rule can act on it. Units without a skill control are skipped.
            foreach (AreaUnitData entry in areaUnitData)
                if (entry.type == type && findUnit(entry) is { skill: not null } unit)
                    m_triggeredUnit.Add(unit);
        }

        private void openDoor(string tag)
        {
            // A door that is already open is off the map, so opening it again does nothing.
            if (findDoor(tag) is not { location: { isInMap: true } location })
                return;
            // The door leaves the map before its position is moved away. Its bornPosition stays as
            // it was, and closeDoor uses it to bring the door back.
            location.leaveMap();
            location.position = VInt3.MaxValue_XZ;
        }

        private void closeDoor(string tag)
        {
            if (findDoor(tag) is { } door)
                door.location.enterMap(door.location.bornPosition, minDistance: 0, autoPadding: false);
        }

        /// <summary>
        /// The type check keeps the door operations from moving another unit that bears the same
        /// name.
        /// </summary>
        private BattleUnit? findDoor(string tag) =>
            findUnitByUniqueName(tag) is { type: (byte)UNIT_TYPE.HT_DOOR } door ? door : null;

        private BattleUnit? findUnit(AreaUnitData entry) => m_battle.unitPool.findActiveUnit(entry.handle);

        /// <summary>Finds the unit that the area's stage placed under a tag. Its name combines the stage and the tag.</summary>
        private BattleUnit? findUnitByUniqueName(string tag)
        {
            // Walks the active pool and takes the first match, so names should be unique within a
            // floor.
            foreach (BattleUnit unit in m_battle.unitPool)
                if (isNamed(unit.name, areaInfo.name, tag))
                    return unit;
            return null;
        }

        /// <summary>
        /// Stage "3_hall" and tag "gate" match "3_hall_gate": length 6 + 1 + 4 = 11, with the
        /// underscore at index 6. The length test comes first, because it keeps that index in range
        /// and stops prefix and suffix from overlapping.
        /// </summary>
        private static bool isNamed(string? name, string stage, string tag) =>
            name?.Length == stage.Length + 1 + tag.Length && name[stage.Length] == '_'
            && name.StartsWith(stage, StringComparison.Ordinal) && name.EndsWith(tag, StringComparison.Ordinal);
    }
}
