public static partial class ProtoC
{
    /// <summary>The season levels whose reward was taken with a card.</summary>
    [Record]
    public partial class SeasonLevelAwardLog
    {
        public byte id;
        public List<byte> logs;
    }

    [Record]
    public partial class TakeSeasonRewardData
    {
        public byte card;
        public byte level;
    }
}
