public static partial class ProtoC
{
    /// <summary>Queues short notices for each player. Each begins when the one before it ends.</summary>
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleAttentionControl : BattleControlBase
    {
        private readonly Dictionary<int, AttentionData> dataList = [];

        /// <param name="duration">In milliseconds.</param>
        public void pushAttention(int playerID, string text, int duration)
        {
            var notices = findAttentionDataByPlayerID(playerID).notices;
            var start = notices.Count > 0 ? notices[^1].endFrame : getOwner().frame.getCurrentFrame();
            notices.Add(new AttentionInfo(text, start + (uint)duration / getOwner().frame.m_frameDelta));
        }

        public bool hasAttention(int playerID) => findAttentionDataByPlayerID(playerID).current != null;

        /// <summary>Ask <see cref="hasAttention"/> first.</summary>
        public string getCurrentAttentionStr(int playerID) => dataList[playerID].current!.Value.contentData;

        /// <summary>Ask <see cref="hasAttention"/> first.</summary>
        public uint getCurrentAttentionEndFrame(int playerID) => dataList[playerID].current!.Value.endFrame;

        public override void routine(int deltaTime)
        {
            foreach (var (_, data) in dataList)
                data.checkFrame(getOwner().frame.getCurrentFrame());
        }

        public override void close() => dataList.Clear();

        private AttentionData findAttentionDataByPlayerID(int playerID)
        {
            if (!dataList.TryGetValue(playerID, out var data))
                dataList[playerID] = data = new AttentionData();
            return data;
        }

        /// <param name="endFrame">The last frame in which it is shown.</param>
        private readonly record struct AttentionInfo(string contentData, uint endFrame);

        private sealed class AttentionData
        {
            public readonly List<AttentionInfo> notices = [];
            public AttentionInfo? current;

            public void checkFrame(uint frame)
            {
                while (notices.Count > 0 && notices[0].endFrame < frame)
                    notices.RemoveAt(0);
                current = notices.Count > 0 ? notices[0] : null;
            }
        }
    }
}
