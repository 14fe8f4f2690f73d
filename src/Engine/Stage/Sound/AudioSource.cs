/*
 * Ties sound to nodes of the stage. AudioSource forwards its stored settings to the SoundSource it
 * owns and copies its node's world position there when playback starts and on every late frame.
 * AudioListener does the same for the listening end, writing its node's position and rotation to
 * Platform.Sound.
 */
using Engine.Audio;

namespace Engine.Stage;

/// <summary>Plays a clip at its node.</summary>
[Stored("sound")]
public sealed partial class AudioSource : Component, ILateFrameStep
{
    private readonly SoundSource _source = new(Platform.Sound);

    [Stored(Main = true)] public AudioClip? Clip { get => _source.Clip; set => _source.Clip = value; }

    /// <summary>From 0 to 1.</summary>
    [Stored] public float Volume { get => _source.Volume; set => _source.Volume = Math.Clamp(value, 0, 1); }
    [Stored] public float Pitch { get => _source.Pitch; set => _source.Pitch = value; }
    [Stored] public bool Loop { get => _source.Loop; set => _source.Loop = value; }

    /// <summary>0 is not positional; 1 is attenuated and panned by distance and direction.</summary>
    [Stored] public float Spatial { get => _source.Spatial; set => _source.Spatial = value; }
    [Stored] public float MinDistance { get => _source.MinDistance; set => _source.MinDistance = value; }
    [Stored] public float MaxDistance { get => _source.MaxDistance; set => _source.MaxDistance = value; }
    [Stored] public bool StartsByItself { get; set; }

    public bool IsPlaying => _source.IsPlaying;

    public void Play()
    {
        // A request made while inactive or disabled is dropped, not kept for later.
        if (!IsActiveAndEnabled)
            return;
        // Set before playback starts, because OnLateFrame may not have run yet and the sound would
        // begin at an outdated position.
        _source.Position = Node.WorldPosition;
        _source.Play();
    }

    public void Stop() => _source.Stop();

    public void OnLateFrame() => _source.Position = Node.WorldPosition;

    /// <summary>
    /// Each enabling starts the clip anew, since OnDisabled has stopped it.
    /// </summary>
    protected override void OnEnabled()
    {
        if (StartsByItself)
            Play();
    }

    protected override void OnDisabled() => Stop();
}

/// <summary>The position from which sounds are heard.</summary>
public sealed class AudioListener : Component, ILateFrameStep
{
    /// <summary>
    /// All listeners write the same two properties, so with several the last one to run wins.
    /// </summary>
    public void OnLateFrame()
    {
        Platform.Sound.ListenerPosition = Node.WorldPosition;
        Platform.Sound.ListenerRotation = Node.WorldRotation;
    }
}
