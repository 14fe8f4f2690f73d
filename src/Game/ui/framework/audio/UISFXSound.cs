using Engine;
using Engine.Widgets;

namespace brav.audio;

/// <summary>Plays a sound when its node is clicked, if it has a sound key.</summary>
public sealed partial class UISFXSound : Component, ITouchHandler
{
    [Stored(Main = true)] public string soundName = "";

    void ITouchHandler.OnClick()
    {
        if (soundName.Length > 0)
            UISfxModule.getInstance().playByName(soundName);
    }
}
