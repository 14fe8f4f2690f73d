using static ProtoC.SUMMATION_DETAIL_TYPE;

public static partial class ProtoC
{
    // The time is brought up to date by each death, by the summary and by leaving, which may all happen on one floor.
    public partial class BattleDataControl : ISaveTail
    {
        /// <summary>The last frame of this floor that the summary's time includes.</summary>
        private uint m_countedFrame;

        /// <summary>The current frame, or the one in which the hero went on to the result screen.</summary>
        public uint lastPlayedFrame => getOwner().isEnterSummation() ? m_countedFrame : battle.frame.currentFrame;

        private uint uncountedFrames => lastPlayedFrame - m_countedFrame;

        public override void open() => m_countedFrame = battle.frame.currentFrame;

        public void dumpTail(Message message) => message.pack(m_countedFrame);

        public void loadTail(Message message) => message.unpack(ref m_countedFrame);

        /// <summary>Returns how many frames the hero has spent on the floors of this outing.</summary>
        public long getPlayedFrames() => getSummationInfo(SDT_TIME) + uncountedFrames;

        /// <summary>Adds the frames since the last call, or since the hero's arrival.</summary>
        public void countTime()
        {
            updateData(SDT_TIME, (int)uncountedFrames, isAdd: true);
            m_countedFrame = lastPlayedFrame;
        }
    }
}
