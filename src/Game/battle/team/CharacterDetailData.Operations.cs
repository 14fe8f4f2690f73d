using brav.vrk.account.season;

public static partial class ProtoC
{
    public partial class CharacterDetailData
    {
        /// <summary>Copies everything except the creation time and the world.</summary>
        public void copyFrom(CharacterDetailData source)
        {
            var kept = (createTime, worldID);
            ProtoTypeCopy(source, this);
            (createTime, worldID) = kept;
        }

        /// <summary>Returns the boss's index in the list of beaten bosses, or -1.</summary>
        public int findKillBossID(int bossID) => killBossList.IndexOf(bossID);

        /// <summary>For display only: it depends on the clock.</summary>
        public byte getActiveCardLevel() => SeasonCardUtils.getActiveCardLevel(card, cardDeadline);
    }
}
