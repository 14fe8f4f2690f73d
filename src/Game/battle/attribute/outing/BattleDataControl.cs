using static ProtoC.SUMMATION_DETAIL_TYPE;

public static partial class ProtoC
{
    /// <summary>A hero's running summary of one outing. It is carried from floor to floor and scored at the end.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class BattleDataControl : UnitControlBase
    {
        private const int NO_ITEM = -1;

        public int floorScore; // the sum over the floors passed
        public List<int> summationInfo = [.. new int[(int)SDT_COUNT]]; // by SUMMATION_DETAIL_TYPE
        public UTF8String mudererName = ""; // the hero who killed this one
        public int soulBindIndex = NO_ITEM;
        public int soulBindPos = NO_ITEM;

        public override bool isEnabled() => getOwner().isHero();

        public override void close() => reset();

        public void reset()
        {
            for (var type = 0; type < summationInfo.Count; type++)
                summationInfo[type] = 0;
            floorScore = 0;
            mudererName = "";
            soulBindIndex = soulBindPos = NO_ITEM;
        }

        /// <summary>Copies everything but the soul-bound item.</summary>
        public void copyFrom(BattleDataControl other)
        {
            floorScore = other.floorScore;
            for (var type = 0; type < summationInfo.Count; type++)
                summationInfo[type] = type < other.summationInfo.Count ? other.summationInfo[type] : 0;
            mudererName = other.mudererName;
        }

        public int getSummationInfo(SUMMATION_DETAIL_TYPE type) => summationInfo[(int)type];

        public void updateData(List<BattleDataInfo> battleDataInfoList)
        {
            foreach (BattleDataInfo info in battleDataInfoList)
                updateData((SUMMATION_DETAIL_TYPE)info.type, info.value, info.isAdd);
        }

        /// <summary>Notes that the hero has fought in a team. That counts until the end of the outing, even if the team ends earlier.</summary>
        public void countTeam()
        {
            if (getOwner().asHero().team.id != 0)
                updateData(SDT_TEAM, 1, isAdd: false);
        }

        /// <param name="isAdd">Adds to the value instead of replacing it. Floors can only be added.</param>
        public void updateData(SUMMATION_DETAIL_TYPE type, int value, bool isAdd)
        {
            if (type >= SDT_COUNT || (type == SDT_FLOOR && !isAdd))
                return;
            summationInfo[(int)type] = isAdd ? getSummationInfo(type) + value : value;
            if (type == SDT_FLOOR)
                floorScore += getCurrentFloorScore();
        }
    }
}
