using System.Numerics;
using brav.vrk.battle.logic.skill.e;
using Engine;
using game.ui.common.joystick;
using game.ui.compnents;
using game.ui.uidata.battle;

namespace brav.vrk.battle.perform.skill;

/// <summary>Drives the skill buttons: shows the hero's slots on them, keeps the aim while one is held, and triggers the cast.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class SkillPrepareControl : BattleControlBase
{
    private const string INDICATOR = "UI/VRK/SKillPrepare/SkillPrepare";
    private const int FINALSKILL_SLOT_INDEX = 10;

    /// <summary>Keeps the indicator clear of the ground.</summary>
    private static readonly Vector3 s_lift = new(0, 0.1f, 0);

    /// <summary>The finger is over the battle screen's cancel area.</summary>
    public bool cancelCasting;

    private JoyStickController? m_joyStickController;
    private Node? m_skillDirection;
    private SkillPrepareCompoment m_compoment;

    /// <summary>The slot whose button is held; 0 also when none is.</summary>
    private int m_prepareSkillSlotIndex;

    private StickButton[] buttons => m_joyStickController?.buttonGroup ?? [];

    private static BattleUIdata? screen => UIModule.getInstance().getUIData<BattleUIdata>();

    public override void routinePerform(int deltaTime)
    {
        if (LocalPlayer.hero is not { } hero || hero.isDead())
            return;
        if (m_joyStickController == null)
            InitButton();
        if (m_joyStickController == null)
            return;

        if (hero.pgoControl is { } view)
            m_skillDirection?.WorldPosition = view.getPosition2() + s_lift;
        castWaitingTap(hero);
        resumeAttack(buttons[0], hero);
        showAim();
        foreach (var button in buttons)
            updateButton(button, hero);
        updateFinalSkill(buttons[FINALSKILL_SLOT_INDEX], hero);
        updateTutorialMarker(hero);
    }

    /// <summary>Creates the indicator and binds the buttons. Returns false while the battle screen isn't open.</summary>
    public bool InitButton()
    {
        if (screen is not { } battleUI)
            return false;

        m_skillDirection = ((Node)ResourceBank.getInstance().LoadResource(INDICATOR)).Clone();
        m_compoment = m_skillDirection.GetBelow<SkillPrepareCompoment>()!;
        m_skillDirection.Active = false;
        m_joyStickController = battleUI.getJoystickController();
        for (var slot = 0; slot < buttons.Length; slot++)
            attachSlot(buttons[slot], slot);
        return true;
    }

    /// <summary>Drops the aim and releases all buttons.</summary>
    public void reset()
    {
        stopPreparing();
        m_waitingTap = null;
        m_joyStickController?.release();
    }

    /// <summary>Keeps an attack that is being held from breaking off the hero's task. <see cref="resumeAttack"/> goes on with it.</summary>
    public void pauseAttack()
    {
        if (m_prepareSkillSlotIndex == 0)
            m_prepareSkillID = 0;
    }

    public void hideStickUI()
    {
        m_skillDirection?.Active = false;
        m_compoment?.showTarget(null);
        setCastSkillView(false);
    }

    public void setCastSkillView(bool active) => screen?.CastSkillView(active);

    public override void close()
    {
        m_joyStickController?.release();
        m_joyStickController?.clearButtonFunc();
        m_skillDirection?.Destroy();
        m_skillDirection = null;
    }

    /// <summary>Drops the aim and releases its button, but leaves an attack that is being held.</summary>
    private void releaseAim()
    {
        buttons[m_prepareSkillSlotIndex].release();
        stopPreparing();
    }

    private void stopPreparing()
    {
        hideStickUI();
        m_prepareSkillSlotIndex = 0;
    }

    private static SkillSlot? slotAt(int index) => LocalPlayer.hero?.skill.getSlot(index);

    /// <summary>Returns null for an empty slot, or one that the hero can't use.</summary>
    private static SkillInfo? skillAt(int index) =>
        LocalPlayer.hero?.skill.isOpen(index) == true ? slotAt(index)?.getInfo()?.getInfo() : null;

    private static bool isChannelled(SkillInfo skill) => skill.spellType == (byte)SKILL_SPELL_TYPE.SST_SPELL;

    private static void updateButton(StickButton button, BattleUnit hero)
    {
        var skill = skillAt(button.index);
        button.Node.Active = skill != null;
        if (skill == null || !button.Node.ActiveInTree)
            return;

        button.setSkillIcon(skill.icon);
        button.setBgEnable(isChannelled(skill));
        if (button.index == 0)
            return;
        if (button.index == FINALSKILL_SLOT_INDEX && hero.asHero().finalSkill.currentCountIsZero())
        {
            button.setButtonEnable(false);
            return;
        }

        var slot = slotAt(button.index)!;
        button.setSkillCD(slot.getSkillCD(), slot.getTotalCD());
        button.setButtonEnable(
            slot.getSkillCD() == 0 && hero.skill.checkConsume((byte)button.index) == SkillControl.UseSkillErrorCode.OK);
    }

    private static void updateFinalSkill(StickButton button, BattleUnit hero)
    {
        if (!button.Node.ActiveInTree)
        {
            button.updateCountSlot(0);
            return;
        }

        var final = hero.asHero().finalSkill;
        button.updateRatio(final.energy.shareOf(final.getMaxEnergy()));
        button.energyPoint?.Active = final.energy > 0;
        button.updateCountSlot(final.count);
        var isReady = final.count > 0 && slotAt(FINALSKILL_SLOT_INDEX)?.getSkillCD() == 0;
        if (button.WaitUseFianlSkillTrans is { } effect)
            UIParticle.setActive(effect, isReady);
    }

    private void updateTutorialMarker(BattleUnit hero)
    {
        var guidedSlot = getOwner().floor.isNoviceLevel() ? hero.skill.getGuideSkillSlotIndex() : -1;
        foreach (var button in buttons)
        {
            // A button binds its widgets when it is first shown.
            if (!button.Node.ActiveInTree)
                continue;
            button.setTutorialActive(button.index == guidedSlot);
            if (button.index == guidedSlot)
                button.changeTutorialAngle(hero.skill.getGuideAngle());
        }
    }

    /// <summary>A cooldown that starts while its skill is being aimed cancels the aim. A channelled skill is aimed until it ends.</summary>
    [RegisterEvent(typeof(SetSkillCDEvent))]
    public sealed class onSetSkillCDEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            var started = ((SetSkillCDEvent)e).context;
            if (started.slotIndex == 0 || !LocalPlayer.isHero(started.subject)
                || LocalPlayer.battle?.skillPrepare is not { } control || control.m_prepareSkillSlotIndex != started.slotIndex)
                return;
            if (skillAt(started.slotIndex) is { } skill && isChannelled(skill))
                control.m_hasChannelled = true;
            else
                control.releaseAim();
        }
    }

    [RegisterEvent(typeof(UpdateFinalSkillEvent))]
    public sealed class onUpdateFinalSkillEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            var update = (UpdateFinalSkillEvent)e;
            LocalPlayer.battle?.skillPrepare?.m_joyStickController?.setEnergy(
                update.energy, update.maxEnergy, update.count, update.maxCount);
        }
    }
}
