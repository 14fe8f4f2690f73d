/*
 * Keeps the owning account only: adding a fund or updating an objective stores nothing, so
 * findGrowthQuestObj returns null for any id.
 */
using brav.vrk.account;

namespace brav.vrk.growth;

/// <summary>The growth funds.</summary>
[Pending]
public sealed class GrowthControl(Account owner)
{
    public Account owner { get; } = owner;

    public void deInit() { }

    public QuestObject? findGrowthQuestObj(uint objectiveID) => null;

    public void addGrowth(GrowthFund fund) { }

    public void updateGrowthObject(uint growthFundID, byte objectIndex, byte finished, QuestObjectData data) { }
}
