/*
 * Keeps the owning character only: accepting, finishing and updating leave nothing behind, so
 * findQuest returns null for any id and getQuests yields an empty sequence, not null.
 */
using brav.vrk.account;

namespace brav.vrk.quest;

/// <summary>The quests of a character.</summary>
[Pending]
public sealed class QuestControl(Character owner)
{
    public Character owner { get; } = owner;

    public void deInit() { }

    public bool hasWaitActivityClaimedItem() => false;

    public Quest? findQuest(uint questID) => null;

    public void accept(Quest quest) { }

    public void finishQuest(uint questID) { }

    public void updateQuestObject(uint questID, byte objectIndex, int time, byte finished, QuestObjectData data) { }

    public IEnumerable<Quest> getQuests() => [];
}
