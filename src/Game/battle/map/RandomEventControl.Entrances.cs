/*
 * Fixes where a floor begins and ends, once preSpawnRandomEvent has collected the entrances and
 * exits of all its stages. One entrance is drawn, the exits are arranged by their distance from
 * it, and one exit joins the list that spawn later works through. The entrance positions go to the
 * map control instead of that list. The random source is shared with the stage rolls, so the order
 * of the draws counts here too.
 */
namespace brav.vrk.battle.logic.randomEvent;

public sealed partial class RandomEventControl
{
    /// <summary>The minimum squared distance between entrance and exit, in cells.</summary>
    private static readonly VInt NEAR_EXIT = VInt.One * 400;

    /// <summary>
    /// The largest squared distance that sortExits has met so far; it starts again at zero for each
    /// sort.
    /// </summary>
    private VInt m_maxDistance;

    /// <summary>Chooses the entrance and the exit. The draw never picks the last of several candidates.</summary>
    public void rollEvents(SubtractiveRandom random)
    {
        debuger.assert(m_entranceInfos.Count > 0, $"{describeFloor()}");
        // The upper bound is exclusive: three candidates give index 0 or 1, and a single one gives
        // 0.
        VInt3 entrance = m_entranceInfos[random.next(0, m_entranceInfos.Count - 1)].position;
        setEntrances(entrance);
        if (m_exits.Count == 0)
            return;

        sortExits(entrance);
        // The farthest exit is itself near, so all are; it is taken without a draw.
        if (isNear(m_randomResult[0], entrance))
        {
            m_eventSpawnInfos.Add(m_randomResult[0]);
            return;
        }
        // The first exit is beyond the limit here, so at least one survives and the draw below has
        // something to pick.
        m_randomResult.RemoveAll(exit => isNear(exit, entrance));
        m_eventSpawnInfos.Add(m_randomResult[random.next(0, m_randomResult.Count - 1)]);
    }

    /// <summary>A guild battle uses all entrances.</summary>
    private void setEntrances(VInt3 chosen)
    {
        m_entranceInfoPosList.Clear();
        if (getOwner().floor.isGuildBattle())
            foreach (RandomEventSpawnInfo entrance in m_entranceInfos)
                m_entranceInfoPosList.Add(entrance.position);
        else
            m_entranceInfoPosList.Add(chosen);
        getOwner().mapControl.setEntrancePos(m_entranceInfoPosList);
    }

    /// <summary>The farthest exit comes first.</summary>
    private void sortExits(VInt3 entrance)
    {
        // The list is shared with rollGroup and still holds the result of the last group.
        m_randomResult.Clear();
        m_maxDistance = VInt.Zero;
        foreach (RandomEventSpawnInfo exit in m_exits)
        {
            VInt distance = (entrance - exit.position).sqrMagnitude;
            // Only a new maximum moves to the front, so the rest isn't sorted: squared distances
            // 100, 900, 400 end up as 900, 100, 400. That order decides which exit a drawn index
            // means.
            if (distance > m_maxDistance)
            {
                m_randomResult.Insert(0, exit);
                m_maxDistance = distance;
            }
            else
                m_randomResult.Add(exit);
        }
    }

    /// <summary>
    /// Compares squares to avoid a root. The limit of 400 is 20 cells, and exactly 20 still counts
    /// as near.
    /// </summary>
    private static bool isNear(RandomEventSpawnInfo exit, VInt3 entrance) => (entrance - exit.position).sqrMagnitude <= NEAR_EXIT;

    private string describeFloor()
    {
        FloorControl floor = getOwner().floor;
        return $"该层配置有问题, floor :{floor.currentFloor}, dufficulty :{floor.difficulty}, option :{floor.optionIndex}"
            + $" infolist {string.Join(' ', m_mapTileList)} exit_count {m_exits.Count} entrace_count {m_entranceInfos.Count}";
    }
}
