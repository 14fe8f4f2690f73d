public static partial class ProtoC
{
    // The unit's rank among the battle's players. Ties share the better rank.
    public partial class StatisticsControl
    {
        public int getDamageRank() => getRank(static statistics => statistics.damage);

        public int getHurtRank() => getRank(static statistics => statistics.hurt);

        public int getHealRank() => getRank(static statistics => statistics.heal);

        public int getHealedRank() => getRank(static statistics => statistics.healed);

        public int getMoveDistanceRank() => getRank(static statistics => statistics.distance);

        /// <summary>
        /// Starts at 1 and adds one for each player whose counter is strictly higher, so equal
        /// values do not push each other down: 500, 300, 300 and 100 rank 1, 2, 2 and 4.
        /// </summary>
        private int getRank(Func<StatisticsControl, int> counter)
        {
            Battle battle = getOwner().getBattle();
            int own = counter(this);
            var rank = 1;
            // A player without an active unit in the pool is passed over and cannot lower the rank
            // of others.
            foreach (BattlePlayer player in battle.playerControl.playerList)
                if (battle.unitPool.findActiveObject(player.handle) is { } unit && counter(unit.statistics) > own)
                    rank++;
            return rank;
        }
    }
}
