using brav.audio;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.common;

/// <summary>
/// Applies the animation states that the logic has chosen to the model's animator, and advances that animator.
/// </summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class Perform_AnimationControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private const int LOWER_LAYER = 0;
    private const int UPPER_LAYER = 1;
    private const float FADE_SECONDS = 0.1f;

    public static readonly int BLEND_ID = Animator.HashOf("Blend");
    private static readonly int ROTATE_SIGN_ID = Animator.HashOf("RotateSign");

    private readonly AnimationPlayInfo m_current_info = new(Animator.LayerCount);

    /// <summary>The other animators in the model, such as those of wings or weapons.</summary>
    private readonly List<Animator> m_side_animators = [];

    private Node? m_gameObject;
    private Animator? m_animator;
    private bool m_dirty;

    /// <summary>Milliseconds that the animator hasn't been given yet.</summary>
    private int m_totalDeta;

    public override bool isEnabled() => base.isEnabled() && AnimationControl.testEnable(unit);

    public bool isInited() => m_animator != null;

    /// <summary>Marks the list of side animators as stale, after parts of the model have changed.</summary>
    public void setDirty() => m_dirty = true;

    /// <summary>Forgets the model; the next one starts with the states that are current then.</summary>
    public void reset()
    {
        m_gameObject = null;
        m_animator = null;
        m_side_animators.Clear();
        m_current_info.clear();
        m_dirty = true;
    }

    public void initAnimator(Node model)
    {
        m_gameObject = model;
        m_animator = model.Get<Animator>();
        m_animator?.Enabled = false;
        collectDefaultUnitSfxInfo(unit.getInfo()?.defaultSoundFxInfoID ?? 0);
        model.GetOrAdd<AnimationEventReceiver>().AnimationEventString = onAnimationEvent;
        m_totalDeta -= updateAnimation(m_totalDeta);
    }

    public bool safeCheck(string stateName, int layer) => m_animator?.HasState(layer, Animator.HashOf(stateName)) == true;

    /// <summary>Fades to a state and shows the change at once. A state that the model lacks is skipped.</summary>
    public void safeCrossFadeInFixedTime(string stateName, float seconds, int layer, float offset = 0)
    {
        if (!safeCheck(stateName, layer))
        {
            Log.WarningOnce($"The model '{unit.getInfo()?.modelPath}' has no animation '{stateName}'.");
            return;
        }
        m_animator!.CrossFade(stateName, seconds, layer, offset);
        m_animator.Advance(0);
    }

    public override void routine(int deltaTime)
    {
        if (m_animator == null)
            return;
        m_lowerRate = getLowerRate();
        // Only the base speed counts here, since changes of speed scale the animator's time.
        float scale = m_animator.Node.WorldScale.X;
        m_animator.Pace = scale > 0 ? Thousandths.toFloat(unit.getInfo()!.baseAttribute.moveSpeed) / scale : 0;
    }

    public override void routinePerform(int deltaTime)
    {
        if (m_animator == null || !battle.animation)
            return;
        m_totalDeta += deltaTime;
        if (m_totalDeta >= deltaTime * m_lowerRate)
            m_totalDeta -= updateAnimation(m_totalDeta);
    }

    public override void close()
    {
        setNearbyState(NEARBY_STATE_CODE.NONE);
        m_totalDeta = 0;
        reset();
    }

    protected override void init()
    {
        m_lowerRate = 1;
        reset();
    }

    /// <summary>Returns the milliseconds that were consumed.</summary>
    private int updateAnimation(int time)
    {
        if (m_animator?.Motions == null || unit.animation?.currentInfo is not { } info)
            return 0;
        if (m_current_info != info)
            applyInfo(m_animator, info);

        float speed = info.speed.AsFloat() * info.speedMultiplier.AsFloat();
        if (unit.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND, UNIT_ACTION_TYPE.UAT_MOVE))
            speed *= unit.attribute.getMoveSpeedMultiply().AsFloat();
        float seconds = Thousandths.toFloat(time) * speed;
        m_animator.Advance(seconds);
        updateSideAnimators(seconds);
        return time;
    }

    private void applyInfo(Animator animator, AnimationPlayInfo info)
    {
        for (var layer = 0; layer < Animator.LayerCount; layer++)
        {
            string? state = info.layerStates[layer];
            bool isSame = state == m_current_info.layerStates[layer] && info.layerStartTime[layer] == m_current_info.layerStartTime[layer];
            if (isSame || string.IsNullOrEmpty(state))
                continue;
            unit.addLog("perform change layer {0} name {1}", layer, state);
            animationChange(animator, layer, state);
        }
        animator.SetFloat(BLEND_ID, info.blendInfo.getBlendParam());
        animator.SetFloat(ROTATE_SIGN_ID, info.blendInfo.rotateSign);
        m_current_info.copy(info);
    }

    private void animationChange(Animator animator, int layer, string stateName)
    {
        if (layer == LOWER_LAYER)
        {
            safeCrossFadeInFixedTime(stateName, FADE_SECONDS, layer);
            return;
        }

        // Keeps the upper layer in phase with the lower one: its fade ends at the same time, or it starts at the same offset.
        (bool isFading, float fadeLength, float progress) = animator.GetFade(LOWER_LAYER);
        AnimatorState legs = animator.GetState(LOWER_LAYER);
        if (isFading)
            safeCrossFadeInFixedTime(stateName, fadeLength - FADE_SECONDS * progress, UPPER_LAYER);
        else
            safeCrossFadeInFixedTime(stateName, FADE_SECONDS, UPPER_LAYER, legs.Is(stateName) ? legs.Time * legs.Length : 0);
    }

    private void updateSideAnimators(float seconds)
    {
        tryUpdateSideAnimatorInfo();
        foreach (Animator side in m_side_animators)
        {
            if (side.Node.ActiveInTree)
                side.Advance(seconds);
        }
    }

    private void tryUpdateSideAnimatorInfo()
    {
        if (!m_dirty)
            return;
        m_dirty = false;
        m_side_animators.Clear();
        m_gameObject!.GetAllBelow(m_side_animators);
        m_side_animators.Remove(m_animator!);
        foreach (Animator side in m_side_animators)
            side.Enabled = false;
    }
}
