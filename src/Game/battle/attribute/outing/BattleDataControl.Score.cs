using System.Globalization;
using brav.vrk.battle.logic.floor;
using static ProtoC.SUMMATION_DETAIL_TYPE;

public static partial class ProtoC
{
    public partial class BattleDataControl
    {
        /// <summary>Outings that are no longer than this earn no points for speed.</summary>
        public const int MIN_BATTLE_SECONDS = 300;

        /// <summary>Points for each unit of a summation value, in hundredths.</summary>
        private static readonly int[] COEFFICIENTS = [100, 17, 4000, 500, 1_200_000, 5000];

        private static readonly int[] MAXVALUES = [200, 50, 100, 50, 100, 50];

        /// <summary>By <see cref="RewardRequirementType"/>.</summary>
        private static readonly int[] REWARD_REQUIREMENT = [100, 200, 300];

        public enum RewardRequirementType
        {
            Gold,
            SoulBind,
            Diamond,
        }

        private Battle battle => getOwner().getBattle();

        private long playedSeconds => (long)getSummationInfo(SDT_TIME) * battle.frame.m_frameDelta / 1000;

        public int getMinBattleSeconds() => MIN_BATTLE_SECONDS;

        public int getMaxScore() => MAXVALUES.Sum();

        /// <summary>The total score from which a reward is given.</summary>
        public int getRewardRequirement(RewardRequirementType type) => REWARD_REQUIREMENT[(int)type];

        public bool canSoulBind() => getTotalScore() >= getRewardRequirement(RewardRequirementType.SoulBind);

        public bool isSoulBindFinished() => soulBindPos != NO_ITEM;

        public bool checkSoulBindValid() => canSoulBind() && !isSoulBindFinished();

        public int getTotalScore()
        {
            var total = 0;
            for (SUMMATION_DETAIL_TYPE type = 0; type < SDT_COUNT; type++)
                total += getScore(type);
            return total;
        }

        /// <summary>Adventures score everything, activities only their floor once the hero has passed it, other battles nothing.</summary>
        public int getScore(SUMMATION_DETAIL_TYPE type) => (BATTLEFIELD_TYPE)battle.battleBuildParam.type switch
        {
            BATTLEFIELD_TYPE.BFT_ADVENTURE => calScore(type),
            BATTLEFIELD_TYPE.BFT_ACTIVITYINSTANCE when type == SDT_FLOOR && getSummationInfo(SDT_FLOOR) > 0 => getCurrentFloorScore(),
            _ => 0,
        };

        public int calScore(SUMMATION_DETAIL_TYPE type)
        {
            long coefficient = COEFFICIENTS[(int)type];
            long hundredths = type switch
            {
                SDT_FLOOR => coefficient * floorScore,
                SDT_TIME => playedSeconds > MIN_BATTLE_SECONDS ? coefficient * (battle.floor.currentFloor - 1) / playedSeconds : 0,
                _ => coefficient * getSummationInfo(type),
            };
            return (int)Math.Clamp(hundredths / 100, 0, MAXVALUES[(int)type]);
        }

        /// <summary>A summation value as the result screen shows it.</summary>
        public string getSummationDetail(SUMMATION_DETAIL_TYPE type) => type switch
        {
            < SDT_TIME => getSummationInfo(type).ToString(CultureInfo.InvariantCulture),
            SDT_TIME => formatTime(playedSeconds),
            _ => "",
        };

        private static string formatTime(long seconds)
        {
            long hours = seconds / time.SECS_PER_HOUR;
            string rest = $"{seconds / time.SECS_PER_MINUTE % 60:00}:{seconds % 60:00}";
            return hours == 0 ? $"00:{rest}" : $"{hours}:{rest}";
        }

        private int getCurrentFloorScore()
        {
            FloorControl floor = battle.floor;
            return (int)FloorInfoReader.getInstance().getScoreByFloorLevel((uint)floor.currentFloor, floor.difficulty, floor.optionIndex);
        }
    }
}
