namespace brav.audio;

/// <summary>Plays the short sounds of the interface.</summary>
[RegisterModule(Load = true)]
public sealed class UISfxModule : Module<UISfxModule>
{
    [Pending]
    public void playByName(string key) { }
}
