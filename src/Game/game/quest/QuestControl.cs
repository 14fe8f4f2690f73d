using brav.vrk.account;

namespace brav.vrk.quest;

/// <summary>The quests of a character.</summary>
[Pending]
public sealed class QuestControl(Character owner)
{
    public Character owner { get; } = owner;

    public void deInit() { }

    public bool hasWaitActivityClaimedItem() => false;
}
