namespace game.ui.uidata.dialogue.e;

/// <summary>The dialogue screen was shown or hidden.</summary>
public sealed class DialogueStartEvent : EventBase
{
    public bool dialoguing;
}
