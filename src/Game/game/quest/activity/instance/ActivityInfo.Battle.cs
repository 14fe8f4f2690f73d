public static partial class ProtoC
{
    public partial class ActivityInfo
    {
        public partial class BODY
        {
            public partial class Battle
            {
                /// <summary>Whether a time is within the daily opening hours, which may cross midnight.</summary>
                /// <param name="timeZone">Seconds east of UTC.</param>
                public bool isOpenAt(int now, int timeZone)
                {
                    var hour = (now + timeZone) % brav.time.SECS_PER_DAY / brav.time.SECS_PER_HOUR;
                    return startTime <= endTime
                        ? startTime <= hour && hour < endTime
                        : startTime <= hour || hour < endTime;
                }

                /// <summary>Returns the reward groups of a rank, from every row that covers it.</summary>
                public IEnumerable<uint> getRankRewards(int rank) =>
                    rankRewards.Where(row => rank <= maxCount && row.fromRank <= rank && rank <= row.toRank).SelectMany(row => row.rewardTables);
            }
        }
    }
}
