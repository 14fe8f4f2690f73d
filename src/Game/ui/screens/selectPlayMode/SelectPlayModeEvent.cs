namespace game.ui.uidata.selectPlayMode.e;

/// <summary>The player has chosen how to go out.</summary>
public sealed class SelectPlayModeEvent : EventBase
{
    public PlayMode type;
}
