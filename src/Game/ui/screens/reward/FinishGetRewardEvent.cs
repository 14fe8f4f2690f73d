namespace game.ui.uidata.raid.e;

/// <summary>The reward popup has shown the last of the queued rewards.</summary>
public sealed class FinishGetRewardEvent : EventBase;
