using brav.vrk.battle.logic.net;
using brav.vrk.battle.perform.skill;

namespace brav.vrk.battle.logic.framesynchr.command;

// What the player has sent, until it takes effect. This only concerns what he sends next, not the battle.
public static partial class FrameCommandUtils
{
    /// <summary>How many frames an action may take beyond the round trip.</summary>
    private const uint LONGEST_DELAY = 15;

    /// <summary>The oldest action comes first, as they come back in the order in which they were sent.</summary>
    private static readonly Queue<SentAction> g_underWay = [];

    /// <summary>After this many frames, an action that hasn't come back is lost.</summary>
    private static uint longestReturn => LONGEST_DELAY + ((uint)Ping.current / FrameSynchr.FRAME_LENGTH);

    /// <summary>Notes that an action has taken effect.</summary>
    public static void noteExecuted(Battle battle, ProtoC.Action action)
    {
        if (action.PlayerID == (uint)battle.playerControl.localCharacterId
            && g_underWay.TryPeek(out SentAction oldest) && oldest.type == (ActionType)action.type)
            g_underWay.Dequeue();
    }

    /// <summary>Whether an action of this type has been sent and may still take effect.</summary>
    public static bool isUnderWay(ActionType type) =>
        BattleModule.getInstance().getBattle() is { } battle && isAnyUnderWay(battle, sent => sent.type == type);

    private static void noteSent(Battle battle, ProtoC.Action action)
    {
        BattleUnit? hero = battle.playerControl.getLocalPlayerBattleUnit();
        SentAction sent = new(battle.frame.currentFrame, (ActionType)action.type)
        {
            isTask = hero != null && isTask(action, hero),
            isCast = hero != null && isCast(action, hero),
            isMovementSkill = hero != null && isMovementSkill(action, hero),
            moves = findMoves(action),
        };
        if (sent.isTask)
            battle.getControl<SkillPrepareControl>()?.pauseAttack();
        dropMisplacedPresses(action);
        g_underWay.Enqueue(sent);
    }

    private static bool isAnyUnderWay(Battle battle, Predicate<SentAction> condition)
    {
        foreach (SentAction sent in findUnderWay(battle))
            if (condition(sent))
                return true;
        return false;
    }

    private static Queue<SentAction> findUnderWay(Battle battle)
    {
        while (g_underWay.TryPeek(out SentAction oldest) && battle.frame.currentFrame - oldest.frame >= longestReturn)
            g_underWay.Dequeue();
        return g_underWay;
    }

    private readonly record struct SentAction(uint frame, ActionType type)
    {
        public bool isCast { get; init; }

        public bool isMovementSkill { get; init; }

        public bool isTask { get; init; }

        /// <summary>The places whose items the action can move, or null.</summary>
        public (Places from, Places to)? moves { get; init; }
    }
}
