/*
 * Decides what the marked places of one stage become, and runs once for each stage before
 * rollEvents. Fixed units go straight to the spawn list, entrances are put aside for rollEvents,
 * and the other candidates are gathered by group. Each group then yields one winner at most, which
 * take puts among the exits or the events to spawn. The groups last for one stage only, while the
 * merchants and the storehouse already taken are remembered until stop.
 */
using System.Globalization;
using brav.vrk.battle.logic.merchant.etc;

namespace brav.vrk.battle.logic.randomEvent;

// Every peer builds the same floor from the same seed, so the number and order of the draws must not change.
public sealed partial class RandomEventControl
{
    /// <summary>The groups of the current stage, in order of first appearance.</summary>
    private readonly OrderedDictionary<ushort, List<RandomItem<RandomEventSpawnInfo>>> m_randomSet = [];

    /// <summary>Chooses the events of one stage.</summary>
    public void preSpawnRandomEvent(
        int tileIndex, string stageName, MapInfo mapInfo, MapConfigInfo mapData, int xOffset, int yOffset, SubtractiveRandom random)
    {
        m_mapTileList.Add(mapInfo.id.ToString(CultureInfo.InvariantCulture));
        // Groups don't carry over: the same group id on two stages is rolled once for each.
        m_randomSet.Clear();
        foreach (MapConfigObject item in mapData.mapItems)
        {
            if (UnitReader.getInstance().getItem(item.unitID) is not { } unitInfo)
                continue;

            RandomEventSpawnInfo candidate = combineRandomEventSpawnInfo(
                unitInfo, item, xOffset, yOffset, mapInfo.rotAngle, $"{tileIndex}_{stageName}_{item.tag}");
            // A fixed unit keeps a null eventInfo and skips the roll. A grouped one takes part
            // only if the stage allows its group and the group has an entry for the unit;
            // otherwise the place stays empty.
            if (item.randomGrpID == 0 || !unitInfo.isRandomEventType())
                m_eventSpawnInfos.Add(candidate);
            else if (mapInfo.randomEvents.Contains(item.randomGrpID) && getRandomEventFromID(item.randomGrpID, item.unitID) is { } entry)
                addCandidate(item.randomGrpID, candidate with { eventInfo = entry }, random);
        }

        // Rolling waits until all items are read, so that every candidate of a group competes in
        // the same draw.
        foreach ((ushort group, List<RandomItem<RandomEventSpawnInfo>> candidates) in m_randomSet)
            rollGroup(group, candidates, random);
    }

    /// <summary>
    /// Only the offset of the stage is added, with yOffset going to z. The rotation is just stored,
    /// and getCorner corrects the position for it when the unit is spawned.
    /// </summary>
    public RandomEventSpawnInfo combineRandomEventSpawnInfo(
        UnitInfo unitInfo, MapConfigObject item, int xOffset, int yOffset, ushort rotateAngle, string stageUName) =>
        new(unitInfo, item.centerPos + new VInt3(xOffset, 0, yOffset), item.rotateOffset, rotateAngle, stageUName, eventInfo: null);

    private void addCandidate(ushort group, RandomEventSpawnInfo candidate, SubtractiveRandom random)
    {
        // This can use the random source to fill a merchant's shop, so moving or skipping the call
        // can shift all later draws.
        uint weight = getWeight(candidate, random);
        if (candidate.isType(RANDOM_EVENT_TYPE.RET_ENTRANCE))
        {
            m_entranceInfos.Add(candidate);
            return;
        }

        // The group is registered even if the weight is 0. It is still rolled then, with its
        // blanks, and still advances the weight step.
        if (!m_randomSet.TryGetValue(group, out List<RandomItem<RandomEventSpawnInfo>>? candidates))
            m_randomSet.Add(group, candidates = []);
        if (weight != 0)
            candidates.Add(new RandomItem<RandomEventSpawnInfo>(candidate, (int)weight));
    }

    /// <summary>A merchant appears only once, and only if it has a shop.</summary>
    private uint getWeight(RandomEventSpawnInfo candidate, SubtractiveRandom random)
    {
        uint unitID = candidate.unitInfo!.id;
        uint weight = candidate.eventInfo!.eventWeight;
        if (!MerchantInfoReader.getInstance().isMerchant(unitID))
            return weight;
        // Returns before the shop is set up, so a merchant already taken leaves the random source
        // alone.
        if (m_spawnedMerchantSet.Contains(unitID))
            return 0;

        Battle battle = getOwner();
        // The list must be set up before it is read below, as an empty shop removes the merchant
        // from the draw.
        battle.battleShopControl.setupShopList(unitID, battle.floor.difficulty, (uint)battle.floor.currentFloor, random);
        return battle.battleShopControl.getShopList(unitID) is { Count: > 0 } ? weight : 0;
    }

    private void rollGroup(ushort group, List<RandomItem<RandomEventSpawnInfo>> candidates, SubtractiveRandom random)
    {
        // The group surely exists, because each candidate got its entry from it.
        foreach (RandomEventGroupItem entry in RandomEventGroupReader.getInstance().getItem(group)!.eventList)
        {
            // Entries of type RET_NONE have no place on the stage, so they are added here as
            // blanks. If one wins, the group yields nothing.
            if ((RANDOM_EVENT_TYPE)entry.eventType != RANDOM_EVENT_TYPE.RET_NONE)
                continue;
            var blank = new RandomEventSpawnInfo(UnitReader.getInstance().getItem(entry.eventID), VInt3.zero, 0, 0, "", entry);
            candidates.Add(new RandomItem<RandomEventSpawnInfo>(blank, (int)entry.eventWeight));
        }

        FloorControl floor = getOwner().floor;
        if (floor.isAdventure() || floor.isLobby())
        {
            // Comes after the blanks, whose weights can change too, and before updateSpawnCount,
            // so that this roll uses the current step and the next one the following step.
            changeWeights(candidates, weightControl.getCurrentWeightChangeInfo());
            getOwner().randomEventCount++;
            weightControl.updateSpawnCount(1);
        }

        m_randomResult.Clear();
        RandomHelper.getItemsByWeight_Random(candidates, 1, random, repeat: false, m_randomResult);
        if (m_randomResult.Count > 0)
            take(m_randomResult[0]);
    }

    /// <summary>
    /// Each change applies to the first candidate with its unit id. A weight can't fall below 0: 10
    /// with a change of -15 becomes 0.
    /// </summary>
    private static void changeWeights(List<RandomItem<RandomEventSpawnInfo>> candidates, List<WeightChangeInfo>? changes)
    {
        if (changes == null)
            return;
        foreach (WeightChangeInfo change in changes)
        {
            int index = candidates.FindIndex(candidate => candidate.item.unitInfo?.id == change.id);
            if (index >= 0)
                candidates[index] = candidates[index] with { weight = Math.Max(0, candidates[index].weight + change.value) };
        }
    }

    private void take(RandomEventSpawnInfo chosen)
    {
        var type = (RANDOM_EVENT_TYPE)chosen.eventInfo!.eventType;
        // Must come before unitInfo is read, since a blank may have no unit.
        if (type == RANDOM_EVENT_TYPE.RET_NONE)
            return;

        uint unitID = chosen.unitInfo!.id;
        if (MerchantInfoReader.getInstance().isMerchant(unitID))
            m_spawnedMerchantSet.Add(unitID);
        // Exits only wait here, because rollEvents keeps just one for the whole floor. A refused
        // storehouse is dropped without another draw, so its group yields nothing.
        if (type == RANDOM_EVENT_TYPE.RET_EXIT)
            m_exits.Add(chosen);
        else if (type != RANDOM_EVENT_TYPE.RET_STOREHOUSE || takeStorehouse(unitID))
            m_eventSpawnInfos.Add(chosen);
    }

    /// <summary>There is one storehouse at most, and only in adventures.</summary>
    private bool takeStorehouse(uint unitID) =>
        (BATTLEFIELD_TYPE)getOwner().battleBuildParam.type == BATTLEFIELD_TYPE.BFT_ADVENTURE
        && m_spawnedTreasureSet.Count == 0 && m_spawnedTreasureSet.Add(unitID);
}
