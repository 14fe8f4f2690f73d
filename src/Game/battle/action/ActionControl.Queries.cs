using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

public static partial class ProtoC
{
    // Queries about the current actions. A whole-body action other than idle overrides the foot and hand channels.
    public partial class ActionControl
    {
        /// <summary>Returns the channel's current action, or null.</summary>
        public BattleAction? getAction(UNIT_ACTION_CHANNEL_TYPE channel)
        {
            if (getWholeAction() is not { } whole)
                return find(channel);
            if (!whole.isForceStop)
                return whole;
            return find(channel) is { isForceStop: false } own ? own : null;
        }

        public bool isAction(UNIT_ACTION_CHANNEL_TYPE channel, UNIT_ACTION_TYPE type)
        {
            if (type == UNIT_ACTION_TYPE.UAT_IDLE)
                return isIdleAction(channel);
            return (getWholeAction() ?? find(channel)) is { isForceStop: false } current && current.type == (byte)type;
        }

        /// <summary>Whether the action of a channel could be stopped on request now.</summary>
        public bool testStopAction(UNIT_ACTION_CHANNEL_TYPE channel) => channel == UACT_ALL
            ? canStop(getAction(UACT_FOOT)) && canStop(getAction(UACT_HAND))
            : canStop(getAction(channel));

        public override string ToString()
        {
            if (getAction(UACT_ALL) is { isIdle: false } whole)
                return whole.ToString();
            return $"{getAction(UACT_HAND)?.ToString() ?? "IDLE"}\t{getAction(UACT_FOOT)?.ToString() ?? "IDLE"}";
        }

        /// <summary>A unit that skills keep from acting is never idle.</summary>
        internal bool isIdleAction(UNIT_ACTION_CHANNEL_TYPE channel)
        {
            if (channel > UACT_ALL || isLocked(autoRelease: false) || getWholeAction() != null)
                return false;
            return channel == UACT_ALL
                ? isIdle(find(UACT_HAND)) && isIdle(find(UACT_FOOT))
                : isIdle(find(channel));
        }

        private BattleAction? getWholeAction() => find(UACT_ALL) is { isIdle: false } whole ? whole : null;

        private BattleAction? find(UNIT_ACTION_CHANNEL_TYPE channel) =>
            getOwner().getBattle().actionPool.findActiveAction(actions[(int)channel]);

        private static bool isIdle(BattleAction? action) => action is not { isIdle: false };

        private static bool canStop(BattleAction? action) => action?.testStop() != false;
    }
}
