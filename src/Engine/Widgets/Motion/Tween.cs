namespace Engine.Widgets;

public enum TweenStyle
{
    Once,
    /// <summary>Starts again from the beginning.</summary>
    Loop,
    /// <summary>Runs there and back.</summary>
    PingPong,
}

/// <summary>
/// Animates a value while it is enabled. At its end it disables itself, applies its exact goal and
/// raises <see cref="Finished"/>, even if its duration is zero.
/// </summary>
public abstract partial class Tween : Component, IMoving
{
    private float _at;
    private bool _isBackward;
    private float _waited;
    private Action<Tween>? _finished;

    /// <summary>Seconds from the beginning to the end.</summary>
    [Stored] public float Duration { get; set; } = 1;

    /// <summary>Seconds before it begins to move.</summary>
    [Stored] public float Delay { get; set; }

    [Stored] public TweenStyle Style { get; set; }

    /// <summary>The easing curve from 0 to 1; it may overshoot.</summary>
    [Stored] public Curve Curve { get; set; } = Curve.Ease;

    /// <summary>Raised at either end, once per run. Adding a handler twice counts once.</summary>
    public event Action<Tween>? Finished { add => _finished = Hooks.Add(_finished, value); remove => _finished = Hooks.Remove(_finished, value); }

    /// <summary>The elapsed fraction in [0, 1].</summary>
    public float Progress => _at;

    /// <summary>Runs on towards the end; calling it again changes nothing.</summary>
    public void PlayForward() => Play(backward: false);

    /// <summary>Runs back to the beginning.</summary>
    public void PlayBackward() => Play(backward: true);

    /// <summary>Goes to the beginning and shows it at once.</summary>
    public void Reset()
    {
        _waited = _at = 0;
        _isBackward = false;
        Show(0);
    }

    /// <summary>Jumps to the end and raises <see cref="Finished"/>.</summary>
    public void Finish()
    {
        _at = _isBackward ? 0 : 1;
        Show(_at);
        End();
    }

    /// <summary>Applies the state at a fraction in [0, 1].</summary>
    public void Show(float progress) => Apply(Curve.At(progress));

    /// <param name="factor">0 is the start, 1 the goal.</param>
    protected abstract void Apply(float factor);

    protected override void OnEnabled() => Motions.Add(this);
    protected override void OnDisabled() => Motions.Remove(this);

    void IMoving.Advance(float seconds)
    {
        if (_waited < Delay)
        {
            _waited += seconds;
            return;
        }
        var step = Duration > 0 ? seconds / Duration : 1;
        _at += _isBackward ? -step : step;
        if (_at is > 0 and < 1)
        {
            Show(_at);
            return;
        }
        switch (Style)
        {
            case TweenStyle.Loop:
                _at = Duration > 0 ? _at - MathF.Floor(_at) : 1;
                Show(_at);
                break;
            case TweenStyle.PingPong:
                _isBackward = _at >= 1;
                _at = Math.Clamp(_at, 0, 1);
                Show(_at);
                break;
            default:
                _at = Math.Clamp(_at, 0, 1);
                Show(_at);
                End();
                break;
        }
    }

    private void Play(bool backward)
    {
        _isBackward = backward;
        Enabled = true;
    }

    private void End()
    {
        Enabled = false;
        Hooks.Raise(_finished, this);
    }
}
