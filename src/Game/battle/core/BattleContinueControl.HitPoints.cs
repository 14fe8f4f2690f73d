public static partial class ProtoC
{
    public partial class BattleContinueControl
    {
        public override void open()
        {
            currentHpList.Clear();
            nextHpList.Clear();
            BattleBuildParam param = getOwner().battleBuildParam;
            if ((BATTLEFIELD_TYPE)param.type == BATTLEFIELD_TYPE.BFT_ADVENTURE)
                currentHpList.AddRange(param.body.adventure.unitHpInfo ?? []);
        }

        /// <summary>Returns the hit points that a unit has carried over to this floor, if any.</summary>
        public UnitHpInfo? findUnitHpInfo(uint unitID) => find(currentHpList, unitID);

        public void setCurrentUnitHpInfo(uint unitID, int hp) => set(currentHpList, unitID, hp);

        /// <summary>Records the hit points with which a unit starts the next floor.</summary>
        public void setNextUnitHpInfo(uint unitID, int hp) => set(nextHpList, unitID, hp);

        private static UnitHpInfo? find(List<UnitHpInfo> list, uint unitID) =>
            list.findFirst(unitID, static (info, id) => info.unitID == id);

        private static void set(List<UnitHpInfo> list, uint unitID, int hp)
        {
            if (find(list, unitID) is { } known)
                known.hp = hp;
            else
                list.Add(new UnitHpInfo { unitID = unitID, hp = hp });
        }
    }
}
