using Engine;

namespace game.ui.uidata.chat;

/// <summary>Turns speech into text while its button is held.</summary>
[Pending]
public sealed partial class PTalk : Component
{
    public Action<string>? onTalk;
}
