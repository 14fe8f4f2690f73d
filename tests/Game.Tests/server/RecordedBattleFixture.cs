using brav.vrk.battle.logic;
using static ProtoC;

/// <summary>Plays battles through actions alone, so that their records lead to the same result.</summary>
public abstract class RecordedBattleFixture : ClientFixture
{
    protected const int BOSS_FLOOR = 3;

    protected RecordedBattleFixture() => enterCamp();

    /// <summary>Types a line into the debug console and waits for its frame.</summary>
    protected void type(string line)
    {
        battle.sendDebugCommand(line);
        settle();
    }

    /// <summary>Returns the id of the boss.</summary>
    protected int killBoss()
    {
        var boss = battle.unitPool.findFirstUnit(static unit => unit.isBoss())!;
        type("ai off");
        type("lvup 60");
        for (var blows = 0; hero.body.hero.passControl.bossList.Count == 0; blows++)
        {
            Assert.True(blows < 500, $"The boss still has {boss.attribute.hp} life.");
            var cell = boss.location.getCell()!;
            battle.sendDebugCommand($"findpath {cell.getX()},{cell.getY() - 2} 1,1");
            var ahead = new SkillCastContext();
            ahead.setDirection(hero, (boss.location.position - hero.location.position).normalized);
            act(ActionType.AT_USE_SKILL, new() { useSkill = new() { skillId = 0, context = ahead } });
        }
        return hero.body.hero.passControl.bossList[0];
    }
}
