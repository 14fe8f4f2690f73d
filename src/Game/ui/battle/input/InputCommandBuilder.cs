using brav.vrk.battle.logic;
using brav.vrk.battle.logic.framesynchr.command;
using game.ui.common.joystick;
using game.ui.uidata.battle;

namespace brav.vrk.battle.perform.input;

/// <summary>Turns the movement stick and the skill buttons into battle actions.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class InputCommandBuilder : BattleControlBase
{
    /// <summary>Up to this deflection a stick counts as not pushed.</summary>
    public const float DEAD_ZONE = 0.03f;

    /// <summary>As <see cref="SkillControl.CACHE_TIME"/>, for the normal attack.</summary>
    private const int ATTACK_CACHE_TIME = 30;

    private bool m_isMoving;
    private JoyStickController? m_joyStickController;
    private bool m_blockInput;

    /// <summary>Whether the player is making the hero walk: a move was sent, and no stop since.</summary>
    public bool isMoving => m_isMoving;

    public override void routinePerform(int deltaTime)
    {
        if (m_joyStickController == null)
        {
            m_joyStickController = UIModule.getInstance().getUIData<BattleUIdata>()?.getJoystickController();
            return;
        }
        if (LocalPlayer.hero is not { } hero)
            return;
        FrameCommandUtils.sendWaitingPresses(hero);
        if (hero.isDead() || isHeldBySpell(hero) || m_blockInput)
            return;

        if (m_joyStickController.sticks.isDrag())
            sendMove(m_joyStickController.sticks.getStickAngle());
        else if (m_isMoving)
            sendStopMove();
    }

    public void blockInput(bool blocked)
    {
        if (blocked)
            m_joyStickController?.sticks.clearState();
        m_blockInput = blocked;
    }

    /// <summary>After a lost connection the hero may still be running as it was then. It stops unless the stick is pushed.</summary>
    public void takeOverMove() =>
        m_isMoving = LocalPlayer.hero?.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_MOVE) == true;

    public override void close() => FrameCommandUtils.forgetPresses();

    public void onClickSkillButton(int slotIndex, Stick stick)
    {
        if (slotIndex == 0 && LocalPlayer.hero is { } hero && FrameCommandUtils.isAttackBarred(hero))
            return;
        var direction = LocationControl.getDirFromAngle(stick.getStickAngle());
        var deflection = VInt.FromFloat_carefully(stick.getStickDeltaPosPercent());
        var contexts = ClassObjectPool<SkillCastContext>.getInstance();
        var context = contexts.get();
        if (composeUseSkillCommand(context, (short)slotIndex, direction, deflection))
        {
            if (LocalPlayer.hero?.skill.isCastAboutToEnd(slotIndex == 0 ? ATTACK_CACHE_TIME : SkillControl.CACHE_TIME) == true)
                sendCacheSkillCommand((short)slotIndex, context);
            else
                sendUseSkillCommand((short)slotIndex, context);
        }
        contexts.release(context);
    }

    /// <summary>Fills the context from the stick, or from the prepared aim while the stick rests.</summary>
    /// <returns>False when there is nothing to cast.</returns>
    public bool composeUseSkillCommand(SkillCastContext context, short slotIndex, VInt3 direction, VInt deflection)
    {
        if (LocalPlayer.hero is not { } hero || hero.skill.getSlot(slotIndex)?.getInfo()?.getInfo() is not { } info)
            return false;

        var prepared = getOwner().skillPrepare;
        var isAimed = deflection.AsFloat() > DEAD_ZONE;
        switch ((SKILL_CAST_TYPE)info.skillCastType)
        {
            case SKILL_CAST_TYPE.SCT_DIRECTION:
                context.body.setDirection(isAimed ? direction : prepared.getSkillDir());
                break;
            case SKILL_CAST_TYPE.SCT_POSITION:
                var offset = direction * deflection * (VInt)(long)info.skillPrepareRange * VInt.EN3;
                context.body.setPosition(isAimed ? hero.location.position + offset : prepared.getSkillPos());
                break;
            case SKILL_CAST_TYPE.SCT_TARGET:
                if (prepared.getCurSelectedTarget() is not { } target)
                    return Toast.refuse(CommonStringTable.NoEnemyInRange, ToastLocation.Mid);
                context.body.setTarget(target.handle);
                break;
            case SKILL_CAST_TYPE.SCT_SELF:
                context.body.setSelf(hero.handle);
                break;
        }
        context.type = info.skillCastType;
        return true;
    }

    public void sendUseSkillCommand(short slotIndex, SkillCastContext context)
    {
        if (hasOverlongDirection(context))
            return;
        var action = ProtoC.Action.take(ActionType.AT_USE_SKILL);
        var body = action.body.useSkill ??= new();
        body.skillId = slotIndex;
        (body.context ??= new()).copyFrom(context);
        HudActions.send(action);
    }

    public void sendCacheSkillCommand(short slotIndex, SkillCastContext context)
    {
        if (hasOverlongDirection(context))
            return;
        var action = ProtoC.Action.take(ActionType.AT_CACHE_SKILL);
        var body = action.body.cacheSkill ??= new();
        body.skillId = slotIndex;
        (body.context ??= new()).copyFrom(context);
        HudActions.send(action);
    }

    public void breakSpell(SkillSlot slot)
    {
        var action = ProtoC.Action.take(ActionType.AT_BREAK_SPELL);
        (action.body.breakSpell ??= new()).skillId = slot.id;
        HudActions.send(action);
    }

    public void sendRightStickDirection(VInt3 direction)
    {
        var action = ProtoC.Action.take(ActionType.AT_SET_DIRECTION);
        (action.body.setDirection ??= new()).direction = direction;
        HudActions.send(action);
    }

    private void sendMove(short degree)
    {
        var action = ProtoC.Action.take(ActionType.AT_MOVE);
        (action.body.move ??= new()).degree = degree;
        HudActions.send(action);
        m_isMoving = true;
    }

    private void sendStopMove()
    {
        m_isMoving = false;
        var action = ProtoC.Action.take(ActionType.AT_STOP_MOVE);
        action.body.stopMove ??= new();
        HudActions.send(action);
    }

    private bool isHeldBySpell(BattleUnit hero)
    {
        if (!hero.skill.isSpelling())
            return false;
        var spell = getOwner().skillPool.findActiveObject(hero.skill.curSkill);
        return hero.ability.findAbilityByType(ABILITY_TYPE.AT_MOVE_SPELL, autoReduce: false, spell) == null;
    }

    private static bool hasOverlongDirection(SkillCastContext context) =>
        context.type == (byte)SKILL_CAST_TYPE.SCT_DIRECTION
        && (context.body.SKillCastDirection.direction.x > VInt.One || context.body.SKillCastDirection.direction.z > VInt.One);
}
