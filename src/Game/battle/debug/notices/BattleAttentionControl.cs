public static partial class ProtoC
{
    /// <summary>
    /// Queues short notices for each player. Each begins when the one before it ends. A window may cover a notice, so the last
    /// one begins again until the player has seen it, or until it is out of date.
    /// </summary>
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleAttentionControl : BattleControlBase
    {
        private readonly Dictionary<int, List<AttentionInfo>> dataList = [];

        private uint now => getOwner().frame.getCurrentFrame();

        /// <summary>The text that was pushed last only stays longer if it is pushed again.</summary>
        /// <param name="duration">In milliseconds.</param>
        /// <param name="isHint">Whether it still holds when a window that covers it is closed, unlike what somebody cries.</param>
        /// <param name="isUrgent">Whether it only holds right now. It is shown at once; hints wait for its end, when cries are over.</param>
        public void pushAttention(int playerID, string text, int duration, bool isHint = true, bool isUrgent = false)
        {
            // The dialogue covers the notice, and may settle what it asks for.
            if (isTalking(playerID))
                return;
            var notices = findNotices(playerID);
            var frames = (uint)duration / getOwner().frame.m_frameDelta;
            if ((isUrgent ? notices.FirstOrDefault() : notices.LastOrDefault()) is { } same && same.contentData == text)
            {
                same.endFrame = Math.Max(same.endFrame, now + frames);
                return;
            }
            if (isUrgent)
                notices.RemoveAll(static notice => !notice.isHint);
            // What a player has missed who returns to the battle is over, so it doesn't wait.
            notices.Insert(isUrgent ? 0 : notices.Count, new AttentionInfo(text, frames, isHint && !isUrgent)
            {
                endFrame = now + frames,
                isSeen = !getOwner().frame.isLive(),
            });
        }

        public bool hasAttention(int playerID) => findNotices(playerID).Count > 0;

        /// <summary>Returns the notice that the player is about to see. Ask <see cref="hasAttention"/> first.</summary>
        public string takeCurrentAttentionStr(int playerID)
        {
            var current = dataList[playerID][0];
            if (!current.isSeen)
                current.endFrame = now + current.frames;
            current.isSeen = true;
            return current.contentData;
        }

        public override void routine(int deltaTime)
        {
            foreach (var (_, notices) in dataList)
                checkFrame(notices);
        }

        public override void close() => dataList.Clear();

        private List<AttentionInfo> findNotices(int playerID)
        {
            if (!dataList.TryGetValue(playerID, out var notices))
                dataList[playerID] = notices = [];
            return notices;
        }

        private bool isTalking(int playerID) =>
            getOwner().playerControl.findPlayerBattleUnit(playerID)?.dialogueControl.getCurrentDialogueParam().isValid() == true;

        private void checkFrame(List<AttentionInfo> notices)
        {
            while (notices is [var current, ..] && current.endFrame < now && (notices.Count > 1 || !current.waits(now)))
            {
                notices.RemoveAt(0);
                if (notices is [var next, ..])
                    next.endFrame = now + next.frames;
            }
        }

        private sealed class AttentionInfo(string contentData, uint frames, bool isHint)
        {
            public readonly string contentData = contentData;
            public readonly uint frames = frames;
            public readonly bool isHint = isHint;
            public uint endFrame; // the last frame in which it is shown, once it is the first
            public bool isSeen;

            /// <summary>Whether the player can still see it after its end. A cry may come as late as it lasts.</summary>
            public bool waits(uint now) => !isSeen && (isHint || now <= endFrame + frames);
        }
    }
}
