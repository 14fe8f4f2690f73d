namespace game.ui.uidata.battle;

/// <summary>The pending rewards have been collected after the server unlocked the player.</summary>
public sealed class FinishTakeRewardEvent : EventBase;
