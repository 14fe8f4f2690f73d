namespace game.ui.uidata.activity.e;

/// <summary>The search for an activity battle has ended without one.</summary>
public sealed class StopMatchActivityInstanceEvent : EventBase
{
    public bool shouldCloseUI;
}
