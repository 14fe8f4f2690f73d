/*
 * Turns the layout of a grid lottery and the account's record into the states of cells and
 * rewards. LeTouInfo builds its lists once from the layout, and apply then brings them up to date
 * with a record. Line rewards depend on which cells the record contains, count rewards on its
 * number of draws. LeTouControl also sets a reward to Taken directly after a claim.
 */
namespace brav.vrk.leTou;

public sealed partial class LeTouControl
{
    public enum RewardState : byte
    {
        NotEarned,
        Earned,
        Taken,
    }

    /// <summary>The board of one activity.</summary>
    public sealed class LeTouInfo(uint activityID, ActivityInfo.BODY.Letou layout)
    {
        public readonly uint activityID = activityID;
        public readonly List<RewardItemData> rewardDatas = layout.lineRewards.ConvertAll(static row => new RewardItemData(row));
        public readonly List<RewardCountData> rewardCountDatas = layout.countRewards.ConvertAll(static row => new RewardCountData(row));
        /// <summary>
        /// A cell's index is its position in the layout. Records name cells by that number, so
        /// reordering the layout would open different cells.
        /// </summary>
        public readonly List<CellData> cellDatas = [.. layout.cells.Select(static (row, index) => new CellData(index, row))];

        public CellData? getCellDataByIndex(int index) => cellDatas.ElementAtOrDefault(index);

        /// <summary>Applies a record. It never closes a cell or resets a claimed reward.</summary>
        internal void apply(LeTouData record)
        {
            foreach (var cell in cellDatas)
                cell.active |= record.datas.Contains((byte)cell.index);
            // A line over cells 0, 1 and 2 is earned by a record with 0, 1, 2 and 7, but not by
            // one with only 0 and 2.
            foreach (var line in rewardDatas)
                line.update(isTaken: record.takeList.Contains(line.data.id), isEarned: line.data.lineCells.TrueForAll(record.datas.Contains));
            foreach (var reward in rewardCountDatas)
                reward.update(isTaken: record.takeCountList.Contains(reward.data.count), isEarned: record.count >= reward.data.count);
        }
    }

    public sealed class CellData(int index, LetouCellData row)
    {
        public readonly int index = index;
        public readonly byte x = row.cell.x;
        public readonly byte y = row.cell.y;
        public readonly byte number = row.number;
        public bool active;
    }

    public abstract class BoardReward(int rewardID)
    {
        public readonly uint rewardID = (uint)rewardID;
        public RewardState state;

        public bool isTakenReward => state == RewardState.Taken;

        /// <summary>
        /// Stays true after the reward is taken; canTake tells whether it can still be claimed.
        /// </summary>
        public bool haveReward => state != RewardState.NotEarned;

        public bool canTake => state == RewardState.Earned;

        /// <summary>
        /// Taken is final. A claim changes only the board and not the record's lists, so without
        /// the check of isTakenReward the next draw would turn the reward back to Earned.
        /// </summary>
        internal void update(bool isTaken, bool isEarned)
        {
            if (isTaken || isTakenReward)
                state = RewardState.Taken;
            else
                state = isEarned ? RewardState.Earned : RewardState.NotEarned;
        }
    }

    /// <summary>The reward for a line of open cells.</summary>
    public sealed class RewardItemData(LineRewardData data) : BoardReward(data.rewardID)
    {
        public readonly LineRewardData data = data;
    }

    /// <summary>The reward for a number of draws.</summary>
    public sealed class RewardCountData(CountRewardData data) : BoardReward(data.rewardID)
    {
        public readonly CountRewardData data = data;
    }
}
