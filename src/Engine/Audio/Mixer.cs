using System.Numerics;

namespace Engine.Audio;

/// <summary>One run of a clip. When it is stopped it fades out within a block, so that nothing clicks. The mixer reuses it afterwards.</summary>
internal sealed class Playback
{
    public SoundSource Source = null!;
    public AudioClip Clip = null!;

    /// <summary>The next sample to play.</summary>
    public double Place;

    public volatile bool IsDone;
    public bool HasBegun;
    public Vector2 Gain;
}

/// <summary>
/// Mixes all playing sounds. A sound device asks for samples on its own thread; without a device each frame advances the
/// sounds silently, so that they still end on time.
/// </summary>
public sealed class Mixer
{
    public const int SampleRate = 48000;

    private const float Ceiling = 0.95f;

    /// <summary>How often a clip may begin at the same moment. More would only make the limiter turn everything down.</summary>
    private const int MaxEqualStarts = 2;

    /// <summary>The factor by which the limiter's peak decays with each sample: to a third in 0.2 seconds.</summary>
    private const float Release = 1 - 1 / (0.2f * SampleRate);

    private readonly Lock _gate = new();
    private readonly List<Playback> _playbacks = [];
    private readonly Stack<Playback> _unused = [];
    private float _peak;

    public Vector3 ListenerPosition { get; set; }
    public Quaternion ListenerRotation { get; set; } = Quaternion.Identity;

    /// <summary>Whether an audio device pulls the samples.</summary>
    public bool HasOutput { get; set; }

    /// <summary>Advances the sounds silently; does nothing while a device plays.</summary>
    public void Advance(float seconds)
    {
        if (HasOutput)
            return;
        lock (_gate)
        {
            for (var i = _playbacks.Count - 1; i >= 0; i--)
            {
                Skip(_playbacks[i], seconds);
                if (_playbacks[i].IsDone)
                    Recycle(i);
            }
        }
    }

    /// <summary>Writes the next interleaved stereo samples.</summary>
    public void Mix(Span<float> samples)
    {
        samples.Clear();
        lock (_gate)
        {
            for (var i = _playbacks.Count - 1; i >= 0; i--)
            {
                var wasDone = _playbacks[i].IsDone;
                Add(_playbacks[i], samples);
                if (wasDone)
                    Recycle(i);
            }
        }
        Limit(samples);
    }

    /// <summary>Returns null if the clip begins often enough already.</summary>
    internal Playback? Start(SoundSource source, AudioClip clip)
    {
        lock (_gate)
        {
            if (!source.Loop && CountBeginning(clip) >= MaxEqualStarts)
                return null;
            var playback = _unused.TryPop(out var unused) ? unused : new Playback();
            (playback.Source, playback.Clip, playback.Place) = (source, clip, 0);
            playback.IsDone = playback.HasBegun = false;
            _playbacks.Add(playback);
            return playback;
        }
    }

    private int CountBeginning(AudioClip clip)
    {
        var count = 0;
        foreach (var playback in _playbacks)
            if (playback.Clip == clip && !playback.HasBegun && !playback.IsDone)
                count++;
        return count;
    }

    private void Recycle(int index)
    {
        _unused.Push(_playbacks[index]);
        _playbacks.RemoveAt(index);
    }

    /// <summary>Turns the volume down while the sum is too loud, as in a crowded fight, instead of clipping it.</summary>
    private void Limit(Span<float> samples)
    {
        for (var i = 0; i < samples.Length; i += 2)
        {
            var loudest = Math.Max(Math.Abs(samples[i]), Math.Abs(samples[i + 1]));
            _peak = Math.Max(Math.Max(_peak * Release, Ceiling), loudest);
            samples[i] *= Ceiling / _peak;
            samples[i + 1] *= Ceiling / _peak;
        }
    }

    private void Add(Playback playback, Span<float> samples)
    {
        var gain = playback.IsDone ? Vector2.Zero : GainOf(playback.Source);
        if (!playback.HasBegun)
            playback.Gain = gain;
        playback.HasBegun = true;
        var current = playback.Gain;
        var change = (gain - current) / (samples.Length / 2);
        var step = StepOf(playback);
        var clip = playback.Clip;
        var source = clip.Samples;
        var right = clip.Channels - 1;
        for (var i = 0; i < samples.Length; i += 2)
        {
            if (playback.Place >= clip.Length)
            {
                if (!playback.Source.Loop)
                {
                    playback.IsDone = true;
                    break;
                }
                playback.Place %= clip.Length;
            }
            var index = (int)playback.Place;
            var next = index + 1 < clip.Length ? index + 1 : playback.Source.Loop ? 0 : index;
            var share = (float)(playback.Place - index);
            index *= clip.Channels;
            next *= clip.Channels;
            samples[i] += (source[index] + (source[next] - source[index]) * share) / 32768 * current.X;
            samples[i + 1] += (source[index + right] + (source[next + right] - source[index + right]) * share) / 32768 * current.Y;
            current += change;
            playback.Place += step;
        }
        playback.Gain = gain;
    }

    private static void Skip(Playback playback, float seconds)
    {
        playback.HasBegun = true;
        playback.Place += StepOf(playback) * SampleRate * seconds;
        if (playback.Place < playback.Clip.Length)
            return;
        if (playback.Source.Loop)
            playback.Place %= playback.Clip.Length;
        else
            playback.IsDone = true;
    }

    private static double StepOf(Playback playback) =>
        playback.Clip.SampleRate / (double)SampleRate * Math.Clamp(playback.Source.Pitch, 0.01f, 10);

    /// <summary>Returns a source's left and right gain.</summary>
    private Vector2 GainOf(SoundSource source)
    {
        var volume = Math.Clamp(source.Volume, 0, 1);
        if (source.Spatial <= 0)
            return new Vector2(volume);
        var way = source.Position - ListenerPosition;
        var distance = way.Length();
        var range = Math.Max(source.MaxDistance - source.MinDistance, 1e-3f);
        var near = 1 - Math.Clamp((distance - source.MinDistance) / range, 0, 1);
        var toRight = Vector3.Dot(way, Vector3.Transform(Vector3.UnitX, ListenerRotation)) / Math.Max(distance, 1);
        var spatial = new Vector2(1 - Math.Max(toRight, 0) * 0.7f, 1 + Math.Min(toRight, 0) * 0.7f) * near;
        return Vector2.Lerp(Vector2.One, spatial, Math.Min(source.Spatial, 1)) * volume;
    }
}
