using static ProtoC.ActionType;

namespace brav.vrk.battle.logic.framesynchr.command;

// A stick that is held still asks for the same move every frame. Each action is compared with the last of its kind.
public static partial class FrameCommandUtils
{
    /// <summary>The hero couldn't perform the last action.</summary>
    private const int REFUSED = -1;

    /// <summary>Within this many frames, the same skill counts as the same button press.</summary>
    private const uint SKILL_WINDOW = 3;

    private static int g_lastActionType = (int)AT_COUNT;
    private static short g_lastMoveDegree;
    private static uint g_moveLock;
    private static Handle g_lastTriggerHandle = Handle.INVALID;
    private static Handle g_lastAltarHandle = Handle.INVALID;
    private static short g_lastCachedSkillID = -1;
    private static VInt3 g_lastDirection = VInt3.zero;
    private static short g_lastSkillId;

    /// <summary>Forgets what was sent last, so that the same may be sent again.</summary>
    public static void resetFilter()
    {
        g_lastSkillId = 0;
        g_lastActionType = (int)AT_COUNT;
    }

    /// <summary>Whether the action would change nothing, or the hero can't do it now.</summary>
    public static bool tryFilterAction(ProtoC.Action action, Battle battle)
    {
        var type = (ActionType)action.type;
        if (shouldSkipCheck(type) || battle.playerControl.getLocalPlayerBattleUnit() is not { } hero)
            return false;

        if (!isFree(action, hero) || isBlockedByWalking(action, hero))
        {
            g_lastActionType = REFUSED;
            return true;
        }

        bool isSameType = g_lastActionType == action.type;
        ProtoC.Action.BODY body = action.body;
        uint frame = battle.frame.currentFrame;
        return type switch
        {
            AT_MOVE => isRepeated(ref g_lastMoveDegree, body.move.degree)
                && ((frame < g_moveLock && g_moveLock - frame < SKILL_WINDOW) || isSameType),
            AT_USE_SKILL => isSkillRepeated(body.useSkill.skillId, frame, isSameType, hero),
            AT_TRIGGER_EVENT => isRepeated(ref g_lastTriggerHandle, body.triggerEvent.eventUnitHandle)
                && !isLivingHero(battle, g_lastTriggerHandle) && isSameType,
            AT_SOUL_BIND => isRepeated(ref g_lastAltarHandle, body.soulBind.altarUnitHandle) && isSameType,
            AT_SELECT_GEMPLAN => isRepeated(ref g_lastAltarHandle, body.selectGemPlan.altarUnitHandle) && isSameType,
            AT_SET_DIRECTION => isRepeated(ref g_lastDirection, body.setDirection.direction) && isSameType,
            AT_CACHE_SKILL => isRepeated(ref g_lastCachedSkillID, body.cacheSkill.skillId) && isSameType,
            _ => false,
        };
    }

    /// <summary>Action types that are never filtered. The server's unlocking is none of the player's input, and can come while the hero is busy.</summary>
    public static bool shouldSkipCheck(ActionType type) => type
        is AT_ENTER_SUMMATION or AT_STOP_MOVE or AT_BREAK_SPELL or AT_DEBUG_COMMAND or AT_PICK_CHOOSE or AT_GO_TARGET_BATTLE
        or AT_UNIT_LEAVE_BATTLE or AT_DIALOGUE_OP or AT_REVIVE or AT_UPDATE_BATTLEDATA or AT_BATTLE_PASS or AT_PING
        or AT_SERVER_UNLOCK_PLAYER or AT_PREPARE_EXIT or AT_DIAMOND_REVIVE or AT_STOP_DIALOGUE;

    /// <summary>Action types that need the hero's current action to be interruptible.</summary>
    /// <param name="hero">Not used.</param>
    public static bool shouldTestStopAction(ActionType type, BattleUnit hero) => type
        is not (AT_ENTER_SUMMATION or AT_USE_SKILL or AT_STOP_MOVE or AT_DEBUG_COMMAND or AT_SOUL_BIND or AT_SET_DIRECTION
        or AT_TEAM_INVITE_ACK or AT_TEAM_INVITE or AT_UNIT_LEAVE_BATTLE or AT_CACHE_SKILL or AT_NEXTFLOOR_INVITE or AT_REVIVE
        or AT_UPDATE_BATTLEDATA or AT_BATTLE_PASS or AT_PING or AT_DIAMOND_REVIVE);

    private static bool canAct(ActionType type, BattleUnit hero)
    {
        if (type == AT_MOVE && hero.ability.getForbidAbility(FORBID_ABILITY_TYPE.FAT_MOVE) != 0)
            return false;
        var channel = type == AT_MOVE ? UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT : UNIT_ACTION_CHANNEL_TYPE.UACT_ALL;
        return !hero.action.isLocked(autoRelease: false)
            && (!shouldTestStopAction(type, hero) || hero.action.testStopAction(channel));
    }

    /// <summary>Whether a value equals the previous one. Stores it for the next comparison.</summary>
    private static bool isRepeated<T>(ref T last, T value) where T : IEquatable<T>
    {
        bool isSame = last.Equals(value);
        last = value;
        return isSame;
    }

    private static bool isRepeated(ref VInt3 last, VInt3 value)
    {
        bool isSame = last == value;
        last = value;
        return isSame;
    }

    private static bool isSkillRepeated(short skillID, uint frame, bool isSameType, BattleUnit hero)
    {
        bool isSamePress = g_lastSkillId == skillID && frame - g_moveLock <= SKILL_WINDOW;
        bool isIdle = hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_IDLE);
        g_lastSkillId = skillID;
        if (isSamePress && isSameType && !isIdle)
            return true;
        g_moveLock = frame;
        return false;
    }

    /// <summary>Triggering another player may be repeated.</summary>
    private static bool isLivingHero(Battle battle, Handle handle) =>
        battle.unitPool.findActiveObject(handle) is { } unit && !unit.isDead() && unit.isHero();
}
