using Engine;
using Engine.Widgets;

namespace brav.audio;

/// <summary>Sounds when its node is clicked, if it has the key of a sound.</summary>
public sealed partial class UISFXSound : Component, ITouchHandler
{
    [Stored(Main = true)] public string soundName = "";

    void ITouchHandler.OnClick()
    {
        if (soundName.Length > 0)
            UISfxModule.getInstance().playByName(soundName);
    }
}
