using brav.vrk.battle.logic.reward.etc;

public static partial class ProtoC
{
    public partial class RewardNameInfo
    {
        /// <summary>Orders the highest quality first.</summary>
        public static int sortByQuality(RewardNameInfo lhs, RewardNameInfo rhs) => Math.Sign(rhs.quality - lhs.quality);

        public static int compare(RewardNameInfo lhs, RewardNameInfo rhs) => sortByQuality(lhs, rhs);

        /// <summary>The summary of any reward group.</summary>
        public static RewardNameInfo Random() => RewardGroupReader.getInstance().getRandomItem()!.difficultyList[0].levels[0].nameInfo;

        /// <summary>Lists the summaries of a group's bands that contain a level, or of all bands for a level below 1.</summary>
        /// <param name="maxCount">Doesn't limit the list.</param>
        public static List<RewardNameInfo> analysisAwardTable(int requiredLevel, int maxCount, uint awardTableId) =>
        [
            .. from entry in RewardGroupReader.getInstance().getItem(awardTableId)?.difficultyList ?? []
               from band in entry.levels
               where requiredLevel < 1 || band.level.check(requiredLevel)
               select band.nameInfo,
        ];

        /// <summary>Copies everything but the suit and the count.</summary>
        public void copyfrom(RewardNameInfo other)
        {
            name = other.name;
            quality = other.quality;
            atlasType = other.atlasType;
            icon = other.icon;
            descType = other.descType;
            descText = other.descText;
            descEquipGenerateID = other.descEquipGenerateID;
        }
    }

    /// <summary>A number of items of one kind.</summary>
    public sealed class RewardItemInfo(uint itemID, int count)
    {
        public readonly ItemInfo? m_itemInfo = ItemReader.getInstance().getItem(itemID);
        public readonly int m_count = count;
    }
}
