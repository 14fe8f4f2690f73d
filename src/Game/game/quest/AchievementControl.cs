/*
 * Keeps only the owning character: the change methods store nothing, and the lookups answer false,
 * null or an empty sequence.
 */
using brav.vrk.account;

namespace brav.vrk.achievement;

/// <summary>The achievements of a character.</summary>
[Pending]
public sealed class AchievementControl(Character owner)
{
    public Character owner { get; } = owner;

    public bool isFinsih(int id) => false;

    public void deInit() { }

    public Achievement? findAchievement(uint achievementID) => null;

    public void appectAchievement(Achievement achievement) { }

    public void finishAchievement(uint achievementID) { }

    public void updateQuestObject(uint achievementID, byte objectIndex, byte finished, QuestObjectData data) { }

    /// <summary>
    /// Empty rather than null, so callers can loop over it without a check.
    /// </summary>
    public IEnumerable<Achievement> getActiveAchievements() => [];
}
