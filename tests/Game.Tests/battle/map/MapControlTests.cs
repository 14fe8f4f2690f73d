/*
 * Checks the map control of a battle and the unit fetcher that searches its cells. The constructor
 * takes the control from the battle already built by the fixture, and the tests read its size,
 * draw stages, hand out entrances or fill cells. Fetch results are kept in one static list, so
 * each must be checked before the next doFetch replaces it.
 */
using brav.vrk.battle.core;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.map.etc;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.map;

public class MapControlTests : BattleFixture
{
    private readonly MapControl map;

    public MapControlTests() => map = battle.getControl<MapControl>()!;

    [Fact]
    public void A_floor_is_as_large_as_its_stages_and_a_margin()
    {
        Assert.True(map.isInited);
        // The stage starts at 0,0 and both limits are 40 cells larger than it.
        Assert.Equal((STAGE_SIZE + 40, STAGE_SIZE + 40), (map.getMap().getXLimit(), map.getMap().getYLimit()));
        Assert.Equal((0, 0, STAGE_SIZE, 1u), (map.getMapTileList()[0].ti.x, map.getMapTileList()[0].ti.y, map.getMapTileList()[0].ti.size, map.getMapTileList()[0].info.id));
    }

    [Fact]
    public void Opening_a_floor_that_is_not_configured_throws()
    {
        BattleBuildParam param = newParam();
        param.floor = 5;
        Assert.Equal("floorInfo is null, difficulty = 0, level = 5, optionIndex = 0", Assert.ThrowsAny<Exception>(() => build(param)).Message);
    }

    /// <summary>
    /// Code 9 matches the connections 1,0,0,1 (1 + 8), and code 8 matches no row. Without
    /// needMultiConfig only map 2 qualifies; with it both maps take part, and seed 3 fixes the
    /// order of the draws.
    /// </summary>
    [Theory]
    [InlineData(false, "2222")]
    [InlineData(true, "1121")]
    public void Stages_are_drawn_by_weight(bool needMultiConfig, string expected)
    {
        Put(
            new MapInfo { id = 1, type = 7, connectCode = [1, 0, 0, 1], weight = 3, isMultiConfig = 1 },
            new MapInfo { id = 2, type = 7, connectCode = [1, 0, 0, 1], weight = 3 });
        MapInfoReader.getInstance().reload();
        var random = new SubtractiveRandom(3);

        Assert.Equal(expected, string.Concat(Enumerable.Range(0, 4).Select(_ => MapControl.getRandomMapInfo(random, 7, 9, needMultiConfig)!.id)));
        Assert.Null(MapControl.getRandomMapInfo(random, 7, 8, needMultiConfig));
    }

    [Fact]
    public void An_entrance_is_free_again_when_its_player_has_left()
    {
        // Drops the positions left over from building the battle.
        map.tempEntrancePosList.Clear();
        map.setEntrancePos([new VInt3(1, 0, 1), new VInt3(2, 0, 2)]);
        map.removeEntrancePos(0, "A");
        map.removeEntrancePos(0, "A");
        Assert.Empty(map.tempEntrancePosList);

        // B took no position, so nothing comes back for it. A took both, but only the first one
        // returns; the full list keeps its two entries throughout.
        map.addEntrancePos("B");
        map.addEntrancePos("A");

        Assert.Equal([new VInt3(1, 0, 1)], map.tempEntrancePosList);
        Assert.Equal(2, map.getEntrancePos().Count);
    }

    [Fact]
    public void Units_are_fetched_from_the_nearest_ring_of_cells_outwards()
    {
        Cell center = map.getMap().getCell(5, 5)!;
        // The hero stands in all eight neighbours without blocking them, which lets the monster
        // enter 4,6 as well.
        foreach (var cell in center.getNeighbors())
            cell!.enterNoCollide(hero);
        center.enter(monster);
        map.getMap().getCell(4, 6)!.enter(monster);

        MapUnitFetcher.doFetch(hero, center, 2, (_, unit) => unit == monster, 0, false);
        Assert.Equal([monster], MapUnitFetcher.results);

        // A limit of 3 ends the search after the centre and two neighbours. The hero is listed
        // once per cell it stands in, so results may repeat.
        MapUnitFetcher.doFetch(hero, center, 2, (_, _) => true, 3, false);
        Assert.Equal([monster, hero, hero], MapUnitFetcher.results);

        MapUnitFetcher.doFetch(hero, center, 2, (_, _) => true, 0, true);
        Assert.Equal([monster], MapUnitFetcher.results);

        // Nobody is near this corner, so the list must be emptied of the previous result.
        MapUnitFetcher.doFetch(hero, map.getMap().getCell(0, 0)!, 1, (_, _) => true, -1, false);
        Assert.Empty(MapUnitFetcher.results);
    }
}
