using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.perform.input;
using Engine.Widgets;
using game.ui.common.joystick;

namespace brav.vrk.battle.perform.skill;

// What pressing, dragging, holding and releasing a skill button does.
public sealed partial class SkillPrepareControl
{
    /// <summary>The skill pressed last. Only it can be cast.</summary>
    private uint m_prepareSkillID;

    /// <summary>A drag has moved the aim since the press.</summary>
    private bool rightStickDragging;

    /// <summary>The pressed skill is channelled and has begun, so a button that stays down must not start it again.</summary>
    private bool m_hasChannelled;

    /// <summary>Was tapped after a movement skill that hasn't begun yet, and will be aimed from where the hero is then.</summary>
    private StickButton? m_waitingTap;

    /// <summary>Where the running spell has been turned to. A hero who walks meanwhile would send it again after every move.</summary>
    private VInt3 m_sentDir;

    private InputCommandBuilder input => getOwner().inputCommandBuilder;

    private void attachSlot(StickButton button, int slotIndex)
    {
        button.init(slotIndex);
        button.insertPressFunc((_, isDown) => insertFunc(button, isDown));
        button.addDragEndFunc(_ => dragEndFunc(button));
        button.addDragFunc((_, _) => dragFunc(button));
        button.setLongPressFunc(_ => longPressFunc(button));
        button.setRefuseFunc(() => showRefusal(slotIndex));
    }

    /// <summary>An attack that is held pauses while a skill is aimed, and while the hero channels or has another task.</summary>
    private void resumeAttack(StickButton attack, BattleUnit hero)
    {
        if (m_prepareSkillSlotIndex != 0 || FrameCommandUtils.hasTask(hero) || skillAt(attack.index) is not { } skill)
            return;
        if (!attack.isPressed)
            attack.Node.Get<KeyTouch>()?.Renew();
        else if (skill.id != m_prepareSkillID)
            takeAim(attack, skill, hero);
    }

    private void insertFunc(StickButton button, bool isDown)
    {
        if (LocalPlayer.hero is not { } hero || LocalPlayer.isWatchingReplay)
            return;
        if (button.index == 0 && !ownsAim(button))
            onAttackWhileAiming(button, isDown, hero);
        else if (isDown)
            onPress(button, hero);
        else
            onRelease(button, hero);
    }

    /// <summary>Strikes on the release, like any tap.</summary>
    private void onAttackWhileAiming(StickButton attack, bool isDown, BattleUnit hero)
    {
        if (isDown || !isLetGoByPlayer(attack))
            return;
        keepTap(attack);
        castWaitingTap(hero);
    }

    /// <summary>Has a tap wait for the movement skill. An attack doesn't replace a skill that waits already.</summary>
    private void keepTap(StickButton button)
    {
        if (button.index != 0 || m_waitingTap == null)
            m_waitingTap = button;
    }

    /// <summary>Casts with an aim of its own, and leaves the present one to the skill whose button is held.</summary>
    private void castWaitingTap(BattleUnit hero)
    {
        if (m_waitingTap is not { } button || FrameCommandUtils.isMovementSkillDue(hero))
            return;
        m_waitingTap = null;
        if (skillAt(button.index) is not { } skill || (skillAt(m_prepareSkillSlotIndex) is { } aimed && isChannelled(aimed)))
            return;

        var aim = (m_target, m_skillDir, m_skillPos);
        m_target = Handle.INVALID;
        prepareSkillDireciton(skill, hero, doSelect: true);
        input.onClickSkillButton(button.buttonId, button.stick);
        (m_target, m_skillDir, m_skillPos) = aim;
    }

    private void onPress(StickButton button, BattleUnit hero)
    {
        if (skillAt(button.index) is not { } skill)
            return;

        takeAim(button, skill, hero);
        if (button.index != 0)
            showRefusal(button.index);

        if (isChannelled(skill) || isSelfCast(skill))
        {
            setCastSkillView(false);
            onClickSkillButton(skill, button);
        }
        else if (button.buttonId != 0)
        {
            setCastSkillView(true);
        }
    }

    /// <summary>The attack has the aim whenever no skill is pressed.</summary>
    private bool ownsAim(StickButton button) => button.index == m_prepareSkillSlotIndex;

    /// <summary>Begins to aim with a button, whatever was aimed before.</summary>
    private void takeAim(StickButton button, SkillInfo skill, BattleUnit hero)
    {
        cancelCasting = rightStickDragging = m_hasChannelled = false;
        m_sentDir = VInt3.zero;
        m_compoment.activeSkillPrepare(slotAt(button.index), hero);
        if (hero.pgoControl is { isShowSkillPrepare: true })
            m_skillDirection?.Active = true;
        m_prepareSkillSlotIndex = button.index;
        m_prepareSkillID = skill.id;
        m_target = Handle.INVALID;
        prepareSkillDireciton(skill, hero, doSelect: true);
    }

    private void onRelease(StickButton button, BattleUnit hero)
    {
        if (ownsAim(button))
            stopPreparing();
        if (skillAt(button.index) is not { } skill)
            return;

        // After a drag, the drag's end has cast already.
        if (isChannelled(skill))
            input.breakSpell(slotAt(button.index)!);
        else if (!button.stick.isDrag() && !isSelfCast(skill) && isLetGoByPlayer(button))
            onTap(skill, button, hero);
    }

    private void onTap(SkillInfo skill, StickButton button, BattleUnit hero)
    {
        // Without a range, nobody is aimed at. A roll right after a blink comes at once.
        if (skill.id == m_prepareSkillID && skill.attackRange != 0 && FrameCommandUtils.isMovementSkillDue(hero))
            keepTap(button);
        else
            onClickSkillButton(skill, button);
    }

    private void dragFunc(StickButton button)
    {
        if (!ownsAim(button) || !button.isPressed || !button.isCustomaimEnable() || !button.stick.checkSensitivity())
            return;
        if (skillAt(button.index) is not { } skill)
            return;
        m_skillDir = LocationControl.getDirFromAngle(button.stick.getStickAngle());
        setSkillDirection(skill, button.stick);
        rightStickDragging = true;
    }

    private void dragEndFunc(StickButton button)
    {
        if (!ownsAim(button) || !rightStickDragging)
            return;
        if (button.buttonId != 0)
        {
            // Read first: hiding the cancel area may clear the flag.
            var isCancelled = cancelCasting;
            setCastSkillView(false);
            if (isCancelled)
                return;
        }

        stopPreparing();
        rightStickDragging = false;
        if (skillAt(button.index) is { } skill && !isChannelled(skill) && isLetGoByPlayer(button))
            onClickSkillButton(skill, button);
    }

    private void longPressFunc(StickButton button)
    {
        if (LocalPlayer.hero is not { } hero)
        {
            button.release();
            return;
        }
        if (skillAt(button.index) is not { } skill)
            return;

        if (getCurSelectedTarget() is not { } target || !canBeHit(target))
            m_target = Handle.INVALID;
        if (!button.stick.isDrag() && skill.id == m_prepareSkillID)
            prepareSkillDireciton(skill, hero, doSelect: skill.continuousLock != 0);
        var isMoving = button.buttonId == 0 && FrameCommandUtils.isUsingMovementSkill(hero);
        if (isMoving)
            m_target = Handle.INVALID; // others are in reach where the hero arrives
        if (isChannelled(skill))
        {
            if (hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND, UNIT_ACTION_TYPE.UAT_SPELL))
                turnSpell(hero);
            if (slotAt(button.index)!.getCurrentSkill() != null)
                return;
            if (m_hasChannelled)
            {
                releaseAim();
                return;
            }
        }
        else if (button.buttonId != 0 || isMoving || !button.isLongPressed())
        {
            return;
        }

        onClickSkillButton(skill, button);
    }

    /// <summary>
    /// Sends the aim if it is new. Without an enemy, it is only the direction in which the hero faces now. Sending that back
    /// would undo the turns that are still on their way to the server.
    /// </summary>
    private void turnSpell(BattleUnit hero)
    {
        if (m_skillDir == m_sentDir || m_skillDir == hero.location.forward)
            return;
        m_sentDir = m_skillDir;
        input.sendRightStickDirection(m_skillDir);
    }

    private void onClickSkillButton(SkillInfo skill, StickButton button)
    {
        if (skill.id != m_prepareSkillID)
            return;
        if (button.index == FINALSKILL_SLOT_INDEX && slotAt(button.index)?.getSkillCD() == 0
            && button.baopo_uiTrans is { Active: true } effect)
            UIParticle.playParticle(effect, UIParticle.Type.ACTIVE);
        input.onClickSkillButton(button.buttonId, button.stick);
    }

    /// <summary>False if the press was cancelled by another screen, a cooldown or the loss of the window's focus.</summary>
    private static bool isLetGoByPlayer(StickButton button) => button.isPressed && Touches.Current is not { IsCancelled: true };

    private static bool isSelfCast(SkillInfo skill) => skill.skillCastType == (byte)SKILL_CAST_TYPE.SCT_SELF;

    private static void showRefusal(int slotIndex)
    {
        if (LocalPlayer.hero is { } hero && !LocalPlayer.isWatchingReplay && describeRefusal(hero.skill.canUseSkill((byte)slotIndex)) is { } refusal)
            Toast.middle(refusal);
    }

    private static LangText? describeRefusal(SkillControl.UseSkillErrorCode code) => code switch
    {
        SkillControl.UseSkillErrorCode.OutOfMana => CommonStringTable.MagicNotEnough,
        SkillControl.UseSkillErrorCode.OnCD => CommonStringTable.SkillCDIng,
        SkillControl.UseSkillErrorCode.HasBRUTEGOD => CommonStringTable.PrimalGod,
        SkillControl.UseSkillErrorCode.EnergyNotEnough => CommonStringTable.EnergyNotEnough,
        _ => null,
    };
}
