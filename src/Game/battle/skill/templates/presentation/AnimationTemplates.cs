/*
 * Templates that act on a unit's animation control when a skill step begins or ends. PlayAnimation
 * and PlayAnimationByAction add a request on each layer and, on leaving, build an equal one to
 * remove it. PauseAnimation switches the speed multiplier between zero and one, while the last two
 * templates act on entry alone and undo nothing. A unit without an animation control is passed
 * over.
 */
using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Plays an animation on the whole figure for the length of the template.</summary>
[Record]
public partial class PlayAnimation : SkillTemplateLogic
{
    private const byte SPECIAL = 1;

    public string animation = "";
    public int priority;

    /// <summary>In thousandths; 0 for the skill's own speed.</summary>
    public int speed;

    /// <summary>
    /// Has to run before doEnter and doLeave, which read playAnimationData without a null check.
    /// Existing objects are reused, so their values are reset here.
    /// </summary>
    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_PLAY_ANIMATION;
        data.body.playAnimation ??= new();
        PlayAnimationData state = data.body.playAnimation.playAnimationData ??= new();
        state.stopTimestamp = 0;
        state.speed = VInt.Zero;
    }

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.animation is not { } control)
            return;
        PlayAnimationData state = data.body.playAnimation.playAnimationData;
        VInt skillSpeed = skill.getSkillSpeed();
        // A speed of 1500 plays at one and a half times the skill's own speed.
        state.speed = speed == 0 ? skillSpeed : skillSpeed * ((VInt)speed / 1000);
        // The stop time follows the skill's speed and not the template's own: a length of 1000 at
        // skill speed 2 gives 500, whatever speed says. A skill speed of zero would make the
        // division fail, so it yields 0.
        state.stopTimestamp = control.getStopTimeStamp(skillSpeed > VInt.Zero ? (length / skillSpeed).AsInt() : 0);
        AnimationPlayParam request = createRequest(skill, state);
        for (var layer = 0; layer < AnimationControl.LAYER_COUNT; layer++)
            control.addAnimation(layer, request);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (skill.getUnit(target)?.animation is not { } control)
            return;
        // Built from the stored speed and stop time, so that it carries the same values as the
        // request that doEnter added.
        AnimationPlayParam request = createRequest(skill, data.body.playAnimation.playAnimationData);
        for (var layer = 0; layer < AnimationControl.LAYER_COUNT; layer++)
            control.forceRemoveAnimation(layer, request);
    }

    private AnimationPlayParam createRequest(Skill skill, PlayAnimationData state) =>
        AnimationPlayParam.CreatePlayAnimationParam(priority, animation, state.speed, state.stopTimestamp, SPECIAL, skill.handle);
}

/// <summary>Plays the animation of an action: being hit, stunned, or else idle.</summary>
[Record]
public partial class PlayAnimationByAction : SkillTemplateLogic
{
    public UNIT_ACTION_TYPE action;

    /// <summary>
    /// Derived from action alone, so entering and leaving arrive at the same preset.
    /// </summary>
    private AnimationPlayParam preset => action switch
    {
        UNIT_ACTION_TYPE.UAT_REPEL => AnimationPlayParam.Hit,
        UNIT_ACTION_TYPE.UAT_STUN => AnimationPlayParam.Stun,
        _ => AnimationPlayParam.Idle,
    };

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        for (var layer = 0; layer < AnimationControl.LAYER_COUNT; layer++)
            unit.animation?.addAnimation(layer, preset);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        for (var layer = 0; layer < AnimationControl.LAYER_COUNT; layer++)
            skill.getUnit(target)?.animation?.forceRemoveAnimation(layer, preset);
    }
}

/// <summary>Holds the unit's animation still while it runs.</summary>
[Record]
public partial class PauseAnimation : SkillTemplateLogic
{
    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        // The unit is paused only if its routine count is already at least 1; the result is true
        // either way, even without a unit.
        if (skill.getUnit(target) is { } unit && getRoutineCount(skill, data, unit) >= 1)
            unit.animation?.setSpeedMultiplier(VInt.Zero);
        return true;
    }

    /// <summary>
    /// Sets the multiplier to one, not to a remembered earlier value.
    /// </summary>
    public override void doLeave(Skill skill, SkillTemplate data) => skill.getUnit(target)?.animation?.setSpeedMultiplier(VInt.One);
}

/// <summary>Ends all animations that skills are playing on the unit.</summary>
[Record]
public partial class ForceStopAnimation : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.animation?.clearSpecialAnimation();
}

/// <summary>Forces a stance, whatever weapons the unit holds; 255 restores the weapons' stance.</summary>
[Record]
public partial class ChangeAnimationBlendParam : SkillTemplateLogic
{
    public int blend;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.animation?.setForceBlendParam((byte)blend);
}
