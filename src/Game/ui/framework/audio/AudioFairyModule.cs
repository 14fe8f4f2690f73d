namespace brav.audio;

/// <summary>Plays the sounds that come from somewhere in the world.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class AudioFairyModule : Module<AudioFairyModule>
{
    [Pending]
    public void setVolume(float factor) { }
}
