using Engine;
using Engine.Widgets;

namespace brav.audio;

/// <summary>Sounds when its node is clicked.</summary>
public sealed partial class UISFXSound : Component, ITouchHandler
{
    [Stored(Main = true)] public string soundName = "";

    void ITouchHandler.OnClick() => UISfxModule.getInstance().playByName(soundName);
}
