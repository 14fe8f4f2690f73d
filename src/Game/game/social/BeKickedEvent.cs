namespace brav.vrk.battle.logic.room.e;

/// <summary>The room's owner has removed the player.</summary>
public sealed class BeKickedEvent : EventBase;
