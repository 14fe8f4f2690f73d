namespace brav.vrk.battle.perform.quest.e;

/// <summary>A unit has been revived. Only quests listen for it.</summary>
public abstract class QuestReviveEvent : EventBase
{
    public Handle revivedUnitHandle;
    public Handle UnitHandle; // the reviving unit
    public byte difficulty; // DIFFICULTY_TYPE
    public byte battleFieldType; // BATTLEFIELD_TYPE
}

/// <summary>The local player's hero has been revived.</summary>
public sealed class QuestUnitBeReviveEvent : QuestReviveEvent;

/// <summary>A unit other than the local player's hero has been revived.</summary>
public sealed class QuestUnitReviveEvent : QuestReviveEvent;
