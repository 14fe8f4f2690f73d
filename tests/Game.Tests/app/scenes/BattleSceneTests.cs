using brav.vrk.battle.logic.core;
using Engine;
using game.scenes;

namespace Game.Tests.app.scenes;

public sealed class BattleSceneTests : BattleFixture
{
    [Fact]
    public void The_scene_activates_the_loaded_battle_and_requests_the_hero_once()
    {
        var module = BattleModule.getInstance();
        var next = module.createLoadingBattle("next");
        next.initByBuildParam(newParam());
        module.defaultRecordFlag = true;

        new Node("Battle").Add<BattleScene>();
        Assert.Equal((next, false), (module.getBattle(), next.requestedReady));
        World.Step(0.02f);
        Assert.False(next.requestedReady);

        next.perfromMapControl!.routinePerform(20);
        for (var frame = 0; frame < 3; frame++)
            World.Step(0.02f);
        Assert.True(next.requestedReady && next.recordFlag);

        next.recordFlag = false;
        World.Step(0.02f);
        Assert.False(next.recordFlag);
    }
}
