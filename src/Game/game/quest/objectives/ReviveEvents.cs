namespace brav.vrk.battle.perform.quest.e;

/// <summary>A unit has come back to life, as quests count it.</summary>
public abstract class QuestReviveEvent : EventBase
{
    public Handle revivedUnitHandle;
    public Handle UnitHandle; // who has brought it back
    public byte difficulty; // DIFFICULTY_TYPE
    public byte battleFieldType; // BATTLEFIELD_TYPE
}

/// <summary>It was the hero of the player on this device.</summary>
public sealed class QuestUnitBeReviveEvent : QuestReviveEvent;

/// <summary>It was any other unit.</summary>
public sealed class QuestUnitReviveEvent : QuestReviveEvent;
