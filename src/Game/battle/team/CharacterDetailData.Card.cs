using brav.vrk.account.season;

public static partial class ProtoC
{
    public partial class CharacterDetailData
    {
        /// <summary>For display only: it depends on the clock.</summary>
        public byte getActiveCardLevel() => SeasonCardUtils.getActiveCardLevel(card, cardDeadline);
    }
}
