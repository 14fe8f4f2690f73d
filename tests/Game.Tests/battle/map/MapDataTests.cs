/*
 * Checks the stage data before it becomes a map: turning offsets and whole stages, the cells an
 * object covers, and the stored form of an area. Angles act in whole quarters, with the remainder
 * dropped. The tests work on small hand-made stages and need no battle.
 */
using brav.vrk.battle.logic.map;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.map;

public class MapDataTests : GameFixture
{
    /// <summary>
    /// A quarter turns x,y into y,-x, so 2,1 becomes 1,-2. An angle of 45 holds no full quarter and
    /// 360 is a full circle; both change nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 1)]
    [InlineData(90, 1, -2)]
    [InlineData(180, -2, -1)]
    [InlineData(270, -1, 2)]
    [InlineData(360, 2, 1)]
    [InlineData(45, 2, 1)]
    public void Offsets_turn_by_whole_quarters(ushort angle, int x, int y) =>
        Assert.Equal(new VInt2(x, y), MapGenerator.getRotatedOffset(new VInt2(2, 1), angle));

    [Fact]
    public void Rotating_a_stage_rotates_its_cells_objects_and_areas()
    {
        MapConfigInfo stage = square(3);
        stage.cellData[0] = 1;
        stage.mapItems.Add(new() { tag = "", centerPos = new VInt3(2 + VInt.Half, 0, 1), rotateOffset = 3 });
        stage.mapAreas.Add(new() { centerPos = new VInt3(0, 0, 1), width = 2, height = 1 });

        stage.rotate(89);
        Assert.Equal(1, stage.cellData[0]);

        // 179 degrees are one quarter. The area's corner goes from 0,1 to 1,3 (z, then 3 - x) and
        // keeps its width, and the object's rotateOffset wraps from 3 to 0.
        stage.rotate(179);
        Assert.Equal(2, stage.cellData.IndexOf(1));
        Assert.Equal((new VInt3(1, 0, 1), 0), (stage.mapItems[0].centerPos, stage.mapItems[0].rotateOffset));
        Assert.Equal((new VInt3(1, 0, 3), 2), (stage.mapAreas[0].centerPos, stage.mapAreas[0].width));

        // Three more quarters complete the circle, so the marked cell is back at index 0.
        stage.rotate(270);
        Assert.Equal((0, 3), (stage.cellData.IndexOf(1), stage.mapItems[0].rotateOffset));
    }

    /// <summary>
    /// Volume 4 is a 2 by 2 square, which a turn leaves in place. 203 is 3 cells along x by 2 along
    /// z, and one turn makes 103 run towards smaller z. Volume 2 fits neither form and covers
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "4.5,7.5")]
    [InlineData(4, 1, "4.5,7.5 4.5,8.5 5.5,7.5 5.5,8.5")]
    [InlineData(203, 0, "4.5,7.5 4.5,8.5 5.5,7.5 5.5,8.5 6.5,7.5 6.5,8.5")]
    [InlineData(103, 1, "4.5,7.5 4.5,6.5 4.5,5.5")]
    [InlineData(2, 0, "")]
    public void Objects_cover_cells_by_their_volume(ushort volume, byte turns, string expected)
    {
        var item = new MapConfigObject { centerPos = new VInt3(4, 0, 7), rotateOffset = turns };

        List<VInt3> cells = MapGenerator.getOccupiedCells(new UnitInfo { volume = volume }, item);

        Assert.Equal(expected, string.Join(' ', cells.Select(cell => $"{cell.x.AsDecimal():0.#},{cell.z.AsDecimal():0.#}")));
    }

    [Fact]
    public void An_area_of_an_unknown_kind_has_no_body()
    {
        var message = new StreamMessage();
        new MapConfigArea { areaID = 7, width = 2, height = 3, type = 5 }.dump(message);
        var read = new MapConfigArea();
        read.load(message);

        // The size shows that no body bytes are written for type 5, so load can read the area back
        // without one.
        Assert.Equal(1 + 24 + 3, message.getSize());
        Assert.Equal((7, 5), (read.areaID, read.type));
        Assert.Null(read.body.monster);
    }

    private static MapConfigInfo square(ushort side) =>
        new() { width = side, height = side, cellData = [.. new byte[side * side]], mapItems = [], mapAreas = [] };
}
