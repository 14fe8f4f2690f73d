using brav.conf;
using brav.core;
using brav.debug.profile;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.debug.command;
using brav.vrk.battle.logic.map.pathfinder;
using game.scenes;

namespace Game.Tests.battle.debug;

public sealed class SkillScriptTests : RecordedBattleFixture
{
    private const int SKILL = 4;

    public SkillScriptTests() => server.HasDevelopers = true;

    private static ProtoC.BattleUnit dummy => battle.unitPool.findUnitByID(UnitSearch.DUMMY_ID)!;

    [Fact]
    public void A_script_logs_the_damage_that_the_statistics_show()
    {
        var (x, y) = findCellBesideDummy();
        var script = Config.LogRootDir + "script.txt";
        File.WriteAllLines(script, [$"HeroMoveCommand {x} {y}", $"TestSkillDamageCommand {SKILL} 1 100000"]);
        ProfileModule.getInstance().testSkillLog = true;

        BattleLogDebugScene.runScript(script);
        step();
        runUntil(() => CommandModule.getInstance().getCurrentCommand() is TestSkillDamageCommand);
        Assert.Equal((x, y), (hero.location.getCell()!.getX(), hero.location.getCell()!.getY()));
        settle();

        var damage = dummy.getControl<Perform_StatDamageControl>()!.getTotalDamage();
        var log = Directory.GetFiles(Config.LogRootDir + "log/profile", "profile_2*").Single();
        Assert.Contains($"success,damage:{damage}\n", OpenFile.ReadAllText(log));
    }

    [Fact]
    public void The_sweep_casts_a_skill_under_every_combination_of_abilities()
    {
        var (x, y) = findCellBesideDummy();
        run(new HeroMoveCommand(x, y));
        hero.ability.addAbilityByGm(3);

        run(new TestAllSkillDamageCommand(minAbilityID: 1, maxAbilityID: 2, SKILL, SKILL));

        var cast = $"cs 1 {SKILL}";
        Assert.EndsWith(
            $"ability clear {cast}ability clear ability add 1{cast}ability clear ability add 2{cast}ability clear ability add 1ability add 2{cast}",
            hero.asHero().useDebugCommand);
        Assert.Equal([1u, 2u], hero.ability.ability.Select(static ability => ability.id).Order());
    }

    private static (int x, int y) findCellBesideDummy()
    {
        var finder = AStarFinderEx.getInstance();
        finder.setParameter(hero, dummy, minDistance: 0, maxDistance: 2);
        Assert.True(finder.doFindPath());
        return (finder.pathReturn[^1].getX(), finder.pathReturn[^1].getY());
    }
}
