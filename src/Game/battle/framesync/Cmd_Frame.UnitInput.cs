using brav.vrk.battle.logic.action.e;
using brav.vrk.battle.logic.expression.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.skill.e;
using brav.vrk.battle.logic.validate;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// What a player does with stick and buttons. What the hero can't do now has no effect.
public static partial class Cmd_Frame
{
    private const uint EXPRESSION_DURATION = 500;
    private const uint EXPRESSION_START_DELAY = 3_100; // in frames
    private const uint CHAT_TIME = 10_000;
    private const uint PICTURE_TIME = 3_600;

    /// <summary>Larger than any floor, in cells. The squares of longer distances would overflow.</summary>
    private const int MAX_COORDINATE = 10_000;

    /// <summary>A direction has the length 1, but rounding can make it a little longer.</summary>
    private const int MAX_DIRECTION = 2;

    /// <summary>Debug commands that don't change the battle.</summary>
    private static readonly string[] HARMLESS_COMMANDS =
        ["monitor", "record", "Log", "profile", "arrangebag", "removeSkillItem"];

    public static void onMove(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero
            || !hero.action.testStopAction(UACT_FOOT)
            || hero.ability.getForbidAbility(FORBID_ABILITY_TYPE.FAT_MOVE) != 0)
            return;

        hero.location.moveDirection = LocationControl.getDirFromAngle(action.body.move.degree);
        if (hero.action.getAction(UACT_FOOT)?.type != (byte)UNIT_ACTION_TYPE.UAT_MOVE)
        {
            using var _ = Pooled.take(out ActionUseContext move);
            move.setMove(isAI: false);
            hero.action.setAction(UACT_FOOT, move, byTemplate: false, originator: null);
        }

        ShadowMoveEvent moved = ClassObjectPool<ShadowMoveEvent>.getInstance().get();
        moved.caster = hero;
        raise(moved);
    }

    public static void onStopMove(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero
            || (UNIT_ACTION_TYPE?)hero.action.getAction(UACT_FOOT)?.type is UNIT_ACTION_TYPE.UAT_SPELL
                or UNIT_ACTION_TYPE.UAT_CAST_SKILL or UNIT_ACTION_TYPE.UAT_STUN
                or UNIT_ACTION_TYPE.UAT_FROZEN or UNIT_ACTION_TYPE.UAT_DUMB)
            return;

        ActionUseContext idle = ClassObjectPool<ActionUseContext>.getInstance().get();
        idle.setIdle();
        hero.action.setAction(UACT_FOOT, idle, byTemplate: false, originator: null);
        ClassObjectPool<ActionUseContext>.getInstance().release(idle);

        ShadowStopMoveEvent stopped = ClassObjectPool<ShadowStopMoveEvent>.getInstance().get();
        stopped.caster = hero;
        raise(stopped);
    }

    /// <summary>Aims the skill that is being cast, and turns the hero if it stands.</summary>
    public static void onSetDirection(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero || hero.skill.curSkill == Handle.INVALID)
            return;

        VInt3 direction = action.body.setDirection.direction;
        if (!isWithin(direction, MAX_DIRECTION))
            return;
        if (battle.skillPool.findActiveObject(hero.skill.curSkill) is { } skill
            && (SKILL_CAST_TYPE?)skill.getInfo()?.getInfo().skillCastType == SKILL_CAST_TYPE.SCT_DIRECTION)
        {
            skill.context.body.setDirection(direction);
            SetSkillDirectionEvent aimed = ClassObjectPool<SetSkillDirectionEvent>.getInstance().get();
            aimed.caster = hero;
            aimed.direction = direction;
            raise(aimed);
        }

        if (!hero.action.isAction(UACT_FOOT, UNIT_ACTION_TYPE.UAT_MOVE))
            hero.location.forward = direction;
    }

    public static void onUseSkill(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        SkillCastContext context = action.body.useSkill.context;
        if (checkAim(battle, frame, action, context))
            hero.skill.useSkill((byte)action.body.useSkill.skillId, context);
    }

    /// <summary>Ends the spell that the hero is channelling. One that still waits for the end of an attack is only cast for a moment.</summary>
    public static void onBreakSpell(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;

        CacheSkillInfo cached = unit.asHero().cacheSkillInfo;
        if (cached.frame != 0 && unit.skill.getSlot(cached.skillId)?.id == action.body.breakSpell.skillId)
            cached.frame = CacheSkillInfo.LET_GO;
        if (!keepsSpell(battle, unit))
            unit.skill.endSpell();
    }

    public static void onAddAttribute(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is { } hero
            && hero.asHero().attributeIncrease.addPoint((LEVEL_UP_ATTRIBUTE)action.body.addAttribute.type))
            hero.attribute.setDuty();
    }

    /// <summary>Whether a debug console line leaves the battle as it is, apart from the order of the sender's own bags.</summary>
    public static bool isHarmless(string command)
    {
        foreach (string harmless in HARMLESS_COMMANDS)
            if (command.StartsWith(harmless, StringComparison.Ordinal))
                return true;
        return false;
    }

    /// <summary>Runs a debug console line. Commands that change the battle are reported to the server.</summary>
    public static void onDebugCommand(Battle battle, uint frame, ProtoC.Action action)
    {
        // The player named in the body is the sender's own claim, so it isn't used.
        BattlePlayer? player = battle.playerControl.getPlayerDataByPlayerId(action.PlayerID);
        if (player == null || battle.unitPool.findActiveObject(player.handle) is not { } hero)
            return;

        string command = action.body.debugCommand.command;
        if (!isHarmless(command))
            hero.asHero().noteDebugCommand(command);
        Debug_Command.getInstance().parseCommand(battle, player, command);
    }

    /// <summary>On the hero's own client, asks the server to refund the attribute points.</summary>
    public static void onResetAttr(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is { } hero && hero.handle == action.body.resetAttr.unitHandle && hero.shouldSaveDB())
            CommandModule.getInstance().addCommand(new ResetIncreaseCommand());
    }

    public static void onExpression(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        ProtoC.Action.BODY.Expression shown = action.body.expression;
        BattleUnit.Expression expression = hero.expression;
        expression.type = (BattleUnit.ExpressionType)shown.type;
        expression.duration = EXPRESSION_DURATION;
        expression.startFrame = frame + EXPRESSION_START_DELAY;
        uint time = expression.type == BattleUnit.ExpressionType.BET_CHAT ? CHAT_TIME : PICTURE_TIME;
        expression.endFrame = frame + time / battle.frame.m_frameDelta;
        expression.speakerColor = shown.speakerColor;
        expression.chatContent.copyFrom(shown.chatContent);

        ExpressionEvent e = ClassObjectPool<ExpressionEvent>.getInstance().get();
        (e.handle, e.id) = (hero.handle, 0);
        raise(e);
    }

    /// <summary>Has the skill control use a skill once the running cast has ended. A held attack doesn't replace a skill that waits.</summary>
    public static void onCacheSkill(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero || !checkAim(battle, frame, action, action.body.cacheSkill.context))
            return;

        CacheSkillInfo cached = hero.asHero().cacheSkillInfo;
        if (cached.frame != 0 && action.body.cacheSkill.skillId == SkillControl.NORMAL_SKILL_SLOT_INDEX)
            return;
        cached.frame = frame;
        cached.skillId = action.body.cacheSkill.skillId;
        (cached.context ??= new()).copyFrom(action.body.cacheSkill.context);
    }

    /// <summary>Has no effect; a ping only keeps the frames coming.</summary>
    public static void onPing(Battle battle, uint frame, ProtoC.Action action) { }

    /// <summary>Sends an action without effect. In single-player mode it is delayed by one frame.</summary>
    public static void sendPing()
    {
        if (BattleModule.getInstance().getBattle() is not { } battle
            || battle.frame.getFrameMode() is not (FrameSynchr.FRAME_MODE.FM_SINGLE or FrameSynchr.FRAME_MODE.FM_MULTIPLE))
            return;

        var ping = ProtoC.Action.take(ActionType.AT_PING);
        ping.body.ping ??= new();
        if (battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_MULTIPLE)
            FrameCommandUtils.sendAction(ping);
        else
            DelaySendCommandModule.getInstance().addCommand(new DelaySendCommand(ping, new DelayFrameCount(1), battle.id));
    }

    /// <summary>Refuses an aim that only a modified client sends. The validator logs it.</summary>
    private static bool checkAim(Battle battle, uint frame, ProtoC.Action action, SkillCastContext context)
    {
        bool isValid = (SKILL_CAST_TYPE)context.type switch
        {
            SKILL_CAST_TYPE.SCT_DIRECTION => isDirection(context.body.SKillCastDirection.direction),
            SKILL_CAST_TYPE.SCT_POSITION => isWithin(context.body.SKillCastPosition.position, MAX_COORDINATE),
            _ => true,
        };
        if (!isValid && battle.frame.isValidateMode())
            ValidateModule.getInstance().addLog(VALIDATE_LOG_TYPE.VLT_WARNING,
                xstring.get().format("[{0}] invalid direction:{1},frame:{2}", battle.id, action.PlayerID, frame));
        return isValid;
    }

    private static bool isDirection(VInt3 aim) => aim.x <= VInt.One && aim.z <= VInt.One && isWithin(aim, MAX_DIRECTION);

    private static bool isWithin(VInt3 aim, int limit) =>
        aim.x >= -limit && aim.x <= limit && aim.y >= -limit && aim.y <= limit && aim.z >= -limit && aim.z <= limit;

    /// <summary>The shadows of a hero who can cast while moving keep channelling.</summary>
    private static bool keepsSpell(Battle battle, BattleUnit unit) =>
        (UNIT_TYPE)unit.type == UNIT_TYPE.HT_SHADOW
        && battle.unitPool.findActiveObject(unit.asShadow().control.owner) is { } owner
        && owner.ability.findAbilityByType(ABILITY_TYPE.AT_MOVE_SPELL, autoReduce: false, skill: null) != null;

    /// <summary>Dispatches a pooled event and releases it.</summary>
    private static void raise<T>(T e) where T : EventBase, new()
    {
        EventModule.getInstance().dispatchEvent(e);
        ClassObjectPool<T>.getInstance().release(e);
    }
}
