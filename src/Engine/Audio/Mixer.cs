using System.Numerics;

namespace Engine.Audio;

/// <summary>One run of a clip. After its end it fades out within a block, so that nothing clicks.</summary>
internal sealed class Playback(SoundSource source, AudioClip clip)
{
    public readonly SoundSource Source = source;
    public readonly AudioClip Clip = clip;

    /// <summary>The next sample to play.</summary>
    public double Place;

    public volatile bool IsDone;
    public bool HasBegun;
    public Vector2 Gain;
}

/// <summary>
/// Adds up all that sounds. A sound device asks for samples on a thread of its own; without one the frame lets the
/// sounds run on silently, so that they end when they should.
/// </summary>
public sealed class Mixer
{
    public const int SampleRate = 48000;

    private readonly Lock _gate = new();
    private readonly List<Playback> _playbacks = [];

    public Vector3 ListenerPosition { get; set; }
    public Quaternion ListenerRotation { get; set; } = Quaternion.Identity;

    /// <summary>Whether a device takes the samples.</summary>
    public bool HasOutput { get; set; }

    /// <summary>Plays without being heard; does nothing while a device plays.</summary>
    public void Advance(float seconds)
    {
        if (HasOutput)
            return;
        lock (_gate)
        {
            foreach (var playback in _playbacks)
                Skip(playback, seconds);
            _playbacks.RemoveAll(static p => p.IsDone);
        }
    }

    /// <summary>Writes the next samples, left and right in turn.</summary>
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
                    _playbacks.RemoveAt(i);
            }
        }
        foreach (ref var sample in samples)
            sample = Math.Clamp(sample, -1, 1);
    }

    internal void Add(Playback playback)
    {
        lock (_gate)
            _playbacks.Add(playback);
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

    /// <summary>How loud a source is on the left and on the right.</summary>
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
