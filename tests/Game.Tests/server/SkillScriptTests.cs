/*
 * Runs a debug script in a recorded battle and checks that the hero reaches the cell it names and
 * that the logged damage equals the dummy's own total.
 */
using brav.conf;
using brav.core;
using brav.debug.profile;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.map.pathfinder;
using game.scenes;

public sealed class SkillScriptTests : RecordedBattleFixture
{
    private const int SKILL = 4;

    [Fact]
    public void A_script_walks_to_the_dummy_and_logs_the_damage_that_its_statistics_show()
    {
        var dummy = battle.unitPool.findUnitByID(UnitSearch.DUMMY_ID)!;
        var finder = AStarFinderEx.getInstance();
        // The last cell of the path found, at a distance of 0 to 2 from the dummy, becomes the
        // target of the script's move.
        finder.setParameter(hero, dummy, minDistance: 0, maxDistance: 2);
        Assert.True(finder.doFindPath());
        var (x, y, script) = (finder.pathReturn[^1].getX(), finder.pathReturn[^1].getY(), Config.LogRootDir + "script.txt");
        File.WriteAllLines(script, [$"HeroMoveCommand {x} {y}", $"TestSkillDamageCommand {SKILL} 1 100000"]);
        ProfileModule.getInstance().testSkillLog = true;

        BattleLogDebugScene.runScript(script);
        step();
        runUntil(() => CommandModule.getInstance().getCurrentCommand() is brav.vrk.battle.logic.debug.command.TestSkillDamageCommand);
        // The damage command has just become the current one, so the move before it must have
        // ended on its cell.
        Assert.Equal((x, y), (hero.location.getCell()!.getX(), hero.location.getCell()!.getY()));
        settle();

        var damage = dummy.getControl<Perform_StatDamageControl>()!.getTotalDamage();
        // Single also fails if a second matching log lies in the folder.
        var log = Directory.GetFiles(Config.LogRootDir + "log/profile", "profile_2*").Single();
        Assert.Contains($"success,damage:{damage}\n", File.ReadAllText(log));
    }
}
