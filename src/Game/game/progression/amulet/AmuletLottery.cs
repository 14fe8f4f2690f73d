public static partial class ProtoC
{
    [Record]
    public partial class AmuletLottery
    {
        public int count; // draws on the day of the last one
        public int time;
        public List<AmuletLotteryActivationAwardTaken> activation;
        public bool drawnGuide;
    }

    [Record]
    public partial class AmuletLotteryActivationAwardTaken
    {
        public int count;
        public int takenTime;
    }
}
