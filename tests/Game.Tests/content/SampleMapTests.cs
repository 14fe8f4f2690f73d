using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.map.etc;
using Engine;
using static ProtoC;

/// <summary>The game's own stages.</summary>
public sealed class SampleMapTests : SampleContent
{
    [Fact]
    public void Every_stage_has_its_ground_and_its_scene_and_is_open_where_it_should_be()
    {
        foreach (MapInfo stage in MapInfoReader.getInstance().getAllItem().Values)
        {
            MapConfigInfo? ground = null;
            MapGenerator.fillMapCollideData(stage.assetPath, ref ground);
            int size = LandformInfoReader.getInstance().getItem(stage.type)!.size;
            Assert.Equal((size, size), (ground!.width, ground.height));
            Assert.NotNull(AssetStore.Load<Node>($"Prefab/Stage/{stage.assetPath}"));

            ground.rotate(stage.rotAngle);
            int middle = size / 2;
            int[] sides = [cellAt(size - 1, middle), cellAt(middle, 0), cellAt(0, middle), cellAt(middle, size - 1)];
            Assert.Equal(stage.connectCode.Select(open => open == 0 ? 1 : 0), sides);

            int cellAt(int x, int y) => ground.cellData[x * size + y];
        }
    }

    [Fact]
    public void There_is_a_stage_for_every_place_of_a_random_floor()
    {
        const byte dungeon = 2;
        for (int sides = 1; sides < MapInfoReader.CONNECT_CODE_MAX_VALUE; sides++)
            Assert.Contains(MapInfoReader.getInstance().getMapInfoByTypeAndCode(dungeon, sides)!, stage => stage.weight > 0);
    }
}
