namespace Engine.Stage;

/// <summary>What one layer of an animator plays, and what it is still fading from.</summary>
internal sealed class AnimatorLayer(int partCount)
{
    private readonly Place[] _frozen = new Place[partCount];
    private Motion? _fadeMotion;
    private float _fadeTime;
    private bool _fadesFromFrozen;

    public MotionState? State { get; private set; }
    public Motion? Motion { get; private set; }
    public float Time { get; private set; }
    public float FadeLength { get; private set; }
    public float FadeProgress { get; private set; } = 1;
    public bool IsFading => FadeProgress < 1;

    public void Play(MotionState state, float parameter, float pace, float time)
    {
        (State, Motion, Time) = (state, state.Choose(parameter, pace), time);
        FadeProgress = 1;
    }

    /// <summary>Fades from the current pose, even in the middle of another fade.</summary>
    public void FadeTo(MotionState state, float parameter, float pace, float seconds, float time)
    {
        if (Motion == null || seconds <= 0)
        {
            Play(state, parameter, pace, time);
            return;
        }
        // The old fade may itself begin at a frozen pose, so it is sampled before that changes.
        if (IsFading)
            Sample(_frozen);
        _fadesFromFrozen = IsFading;
        (_fadeMotion, _fadeTime) = (Motion, Time);
        Play(state, parameter, pace, time);
        (FadeLength, FadeProgress) = (seconds, 0);
    }

    /// <summary>The parameter or the pace changed: another motion of the same state may be the right one now.</summary>
    public void ChooseAgain(float parameter, float pace) => Motion = State?.Choose(parameter, pace);

    public void Advance(float seconds, float pace)
    {
        Time += seconds * RateOf(Motion, pace);
        _fadeTime += seconds * RateOf(_fadeMotion, pace);
        if (IsFading)
            FadeProgress = Math.Min(1, FadeProgress + seconds / FadeLength);
    }

    public void Sample(Span<Place> pose)
    {
        if (!IsFading)
        {
            Motion!.Sample(Time, pose);
            return;
        }
        Span<Place> target = stackalloc Place[pose.Length];
        Motion!.Sample(Time, target);
        if (_fadesFromFrozen)
            _frozen.CopyTo(pose);
        else
            _fadeMotion!.Sample(_fadeTime, pose);
        for (var i = 0; i < pose.Length; i++)
            pose[i] = Stage.Motion.Mix(pose[i], target[i], FadeProgress);
    }

    private static float RateOf(Motion? motion, float pace) => motion is { Pace: > 0 } && pace > 0 ? pace / motion.Pace : 1;
}
