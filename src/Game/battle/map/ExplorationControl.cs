/*
 * Records which map tiles a hero has discovered, as indexes into the map's tile list. On each
 * routine call it looks up the tile under the hero and under each active member of its team, and
 * appends those not yet known. The list travels in the save's tail and is checked against the
 * floor's tiles when it is loaded.
 */
namespace brav.vrk.battle.logic.map;

/// <summary>The tiles of the floor where the hero or its team has been. The mini-map shows them.</summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class ExplorationControl : UnitControlBase, ISaveTail
{
    /// <summary>
    /// Holds no tile twice, because explore checks before it adds. Entries keep their place until
    /// close empties the list.
    /// </summary>
    private List<int> m_tiles = [];

    /// <summary>Indexes into <see cref="MapControl.getMapTileList"/>, in the order of discovery.</summary>
    public IReadOnlyList<int> tiles => m_tiles;

    public override bool isEnabled() => getOwner().isHero();

    public override void routine(int deltaTime)
    {
        explore(getOwner());
        // A hero without a team explores only for itself.
        if (getOwner().asHero().team.getTeam() is not { } team)
            return;
        foreach (BattleUnit member in team.activeMembers)
            explore(member);
    }

    public override void close() => m_tiles.Clear();

    public void dumpTail(Message message) => message.pack(m_tiles);

    public void loadTail(Message message)
    {
        message.unpack(ref m_tiles);
        // The map's tile list must already be built here, since it sets the valid range: with 12
        // tiles, indexes 0 to 11 pass and 12 throws.
        int count = getOwner().getBattle().mapControl.getMapTileList().Count;
        if (m_tiles.Exists(tile => tile < 0 || tile >= count))
            throw new InvalidDataException($"a save knows a tile beyond the floor's {count}");
    }

    private void explore(BattleUnit unit)
    {
        // A negative result means that no tile was found for the position, and nothing is
        // recorded.
        int tile = getOwner().getBattle().mapControl.findTile(unit.location.position);
        if (tile >= 0 && !m_tiles.Contains(tile))
            m_tiles.Add(tile);
    }
}
