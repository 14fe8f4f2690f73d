namespace Engine.Audio.Written;

internal enum Wave { Sine, Triangle, Square, Saw, Noise, Pluck }

/// <summary>One instrument of a synthesised sound: its timbre and its notes.</summary>
internal sealed class Voice
{
    private uint _noise = 2463534242;
    private float _smooth;
    private float _held;
    private float _heldUntil;

    public Wave Wave { get; init; }
    public float Volume { get; init; } = 0.5f;

    /// <summary>The attack time, and the time in which a note decays to a third, in seconds.</summary>
    public float Attack { get; init; } = 0.005f;
    public float Fade { get; init; } = 0.2f;

    /// <summary>Multiplies the pitch over a note's length, for sounds that rise or fall.</summary>
    public Curve? Slide { get; init; }

    /// <summary>A low-pass filter, from 0 (dull) to 1 (off).</summary>
    public float Bright { get; init; } = 1;

    public List<Note> Notes { get; } = [];

    /// <summary>Adds all notes to the samples.</summary>
    public void Play(Span<float> samples, int sampleRate)
    {
        foreach (var note in Notes)
        {
            var from = (int)(note.Start * sampleRate);
            // A struck note rings on a little after its end.
            var length = note.Length + Fade * 2;
            var count = Math.Min((int)(length * sampleRate), samples.Length - from);
            var phase = 0f;
            for (var i = 0; i < count; i++)
            {
                var time = i / (float)sampleRate;
                phase += note.Pitch * (Slide?.At(time / note.Length) ?? 1) / sampleRate;
                samples[from + i] += Filter(Sound(phase, time)) * Loudness(time, length) * Volume;
            }
        }
    }

    private float Loudness(float time, float length) =>
        Math.Min(1, time / Attack) * MathF.Exp(-time / Fade) * Math.Min(1, (length - time) * 200);

    private float Filter(float sample) => _smooth += (sample - _smooth) * Bright;

    private float Sound(float phase, float time)
    {
        var part = phase - MathF.Floor(phase);
        return Wave switch
        {
            Wave.Sine => MathF.Sin(part * MathF.Tau),
            Wave.Triangle => 4 * Math.Abs(part - 0.5f) - 1,
            Wave.Square => part < 0.5f ? 0.6f : -0.6f,
            Wave.Saw => (2 * part - 1) * 0.6f,
            // A string: the higher harmonics decay first.
            Wave.Pluck => MathF.Sin(part * MathF.Tau) + MathF.Exp(-time * 8) * (0.5f * MathF.Sin(part * 2 * MathF.Tau) + 0.3f * MathF.Sin(part * 3 * MathF.Tau)),
            _ => Noise(phase),
        };
    }

    /// <summary>Takes a new value once per period, so that the pitch makes the noise coarse or fine.</summary>
    private float Noise(float phase)
    {
        if (phase < _heldUntil && phase >= _heldUntil - 1)
            return _held;
        _heldUntil = MathF.Floor(phase) + 1;
        _noise ^= _noise << 13;
        _noise ^= _noise >> 17;
        _noise ^= _noise << 5;
        return _held = _noise / (float)uint.MaxValue * 2 - 1;
    }
}

/// <summary>Start and length in seconds, pitch in hertz.</summary>
internal readonly record struct Note(float Start, float Length, float Pitch);
