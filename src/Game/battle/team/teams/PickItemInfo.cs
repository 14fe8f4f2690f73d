public static partial class ProtoC
{
    /// <summary>A team's roll for one item.</summary>
    [Record]
    public partial class PickItemInfo
    {
        private const int MAX_POINT = 100;
        private const int BONUS_POINT = 10;

        /// <summary>By how much a hero may miss the requirements of equipment and still get the bonus.</summary>
        private const int BONUS_TOLERANCE = 5;

        public Handle itemUnitHandle;
        public RollResult owner = new() { unitHandle = Handle.INVALID }; // a copy of the best result so far
        public List<RollResult> rollResults = [];
        public int showDuration; // milliseconds
        public uint startFrame;

        /// <summary>The hero who has picked the item up.</summary>
        [NotOnWire] public Handle m_picker = Handle.INVALID;

        [NotOnWire] private Battle m_battle;

        public PickItemInfo() { }

        public PickItemInfo(BattleUnit itemUnit, int showDuration, uint startFrame, BattleUnit picker)
        {
            itemUnitHandle = itemUnit.handle;
            this.showDuration = showDuration;
            this.startFrame = startFrame;
            m_picker = picker.handle;
            m_battle = picker.getBattle();
        }

        /// <summary>Whether the unit can wear the equipment, or nearly so.</summary>
        public static bool checkBonusPoint(BattleUnit unit, Item? item) =>
            item?.isType(ITEM_TYPE.IT_EQUIP) == true && item.getGenerateInfo().conditionList.TrueForAll(
                needed => unit.attribute.getRunAttribute((BATTLE_ATTRIBUTE_TYPE)needed.type) >= needed.value - BONUS_TOLERANCE);

        /// <summary>Draws from 1 to 100, but never the point of the best roll so far.</summary>
        public static int rollPoint(RandomGenerator random, int currMaxPoint)
        {
            int point;
            do
                point = random.getNextRandomNumber(1, MAX_POINT);
            while (point == currMaxPoint);
            return point;
        }

        public void setBattle(Battle battle) => m_battle = battle;

        public RollResult? findRollResult(Handle unit) => rollResults.findFirst(unit, static (result, unit) => result.unitHandle == unit);

        public bool isAllChose() => !rollResults.Exists(static result => result.point == RollResult.UNDECIDED);

        /// <summary>A hero can roll only once, but can still pass after that. Ignored for heroes who don't take part.</summary>
        public void choose(BattleUnit hero, bool giveup)
        {
            if (findRollResult(hero.handle) is not { } result)
                return;
            if (giveup)
                pass(result);
            else if (result.point == RollResult.UNDECIDED)
                roll(hero, result);
        }

        /// <param name="result">Null for no winner.</param>
        internal void setBest(RollResult? result)
        {
            owner.unitHandle = result?.unitHandle ?? Handle.INVALID;
            owner.point = result?.point ?? 0;
            owner.bonusPoint = result?.bonusPoint ?? 0;
        }

        private void roll(BattleUnit hero, RollResult result)
        {
            Item? item = m_battle.unitPool.findActiveObject(itemUnitHandle)?.asItem().item;
            result.point = rollPoint(m_battle.randomGenerator, owner.point);
            result.bonusPoint = checkBonusPoint(hero, item) ? BONUS_POINT : 0;
            if (result.getFinalPoint() > owner.getFinalPoint())
                setBest(result);
        }

        private void pass(RollResult result)
        {
            result.point = RollResult.PASSED;
            if (owner.unitHandle == result.unitHandle)
                setBest(rollResults.Where(static other => other.hasRolled).MaxBy(static other => other.getFinalPoint()));
        }
    }
}
