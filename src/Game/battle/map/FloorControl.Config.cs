using brav.vrk.battle.logic.floor;

public static partial class ProtoC
{
    public partial class FloorControl
    {
        // Cached, because a battle never changes its floor.
        private FloorConfigInfo? m_floorInfo;
        private FloorHomeInfo? m_homeInfo;

        /// <summary>Returns the configuration of the floor's variant, or null.</summary>
        public FloorConfigInfo? getFloorInfo() =>
            m_floorInfo ??= FloorInfoReader.getInstance().getFloorConfig(difficulty, (uint)currentFloor, optionIndex);

        /// <summary>Returns where a player goes after leaving.</summary>
        public FloorHomeInfo getHomeInfo() => m_homeInfo ??= getDetailInfo().homeInfo;

        public bool hasMiniMap() => getDetailInfo().showMiniMap != 0;

        public bool couldRevive() => getFloorInfo() is { revive: not 0 };

        /// <summary>An activity only scores once it is passed, so whoever leaves it before goes home without a summation.</summary>
        public bool showBattleEndSummation() => (isPassed || !isActivityLevel())
            && FloorInfoReader.getInstance().getScoreByFloorLevel((uint)currentFloor, difficulty, optionIndex) != 0;

        private FloorDetailInfo getDetailInfo() => FloorInfoReader.getInstance().getDetailInfo(difficulty, (uint)currentFloor);
    }
}
