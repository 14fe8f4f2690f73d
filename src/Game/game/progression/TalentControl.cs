/*
 * Reports level 0 for every talent and every previous condition as unmet, whichever character owns
 * it.
 */
using brav.vrk.account;

namespace brav.vrk.talent;

/// <summary>The talent trees.</summary>
[Pending]
public sealed class TalentControl(Character owner)
{
    public Character owner { get; } = owner;

    public byte getLevelByID(uint treeID, uint talentID) => 0;

    public bool checkMeetPreviousCondition(PreviousCondition condition) => false;
}
