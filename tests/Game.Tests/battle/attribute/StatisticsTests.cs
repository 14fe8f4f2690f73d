using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.attribute;

public class StatisticsTests : BattleFixture
{
    private StatisticsControl statistics => hero.statistics;

    [Theory]
    [InlineData(false, "1 2 1 2")]
    [InlineData(true, "1 2 3 4")]
    public void Details_last_two_frames_or_as_long_as_they_are_read(bool isRead, string counts)
    {
        var seen = new List<int>();
        for (battle.frame.currentFrame = 10; battle.frame.currentFrame < 14; battle.frame.currentFrame++)
        {
            statistics.addUseSkillInfo(5, Handle.INVALID);
            if (isRead)
                statistics.infos[0]!.markAsRead(new Handle(1, 1), 2);
            seen.Add(statistics.infos.Count);
        }
        Assert.Equal(counts, string.Join(' ', seen));
        Assert.Equal(isRead, statistics.infos[0]!.isRead(new Handle(1, 1), 2));
        Assert.False(statistics.infos[0]!.isRead(new Handle(1, 1), 3));
    }

    [Fact]
    public void Steps_are_kept_for_listeners_and_counted_for_heroes()
    {
        VInt3 from = default, to = new(3, 0, 4);
        statistics.addMoveInfo(from, to);
        Assert.Equal((5000, 0), (statistics.distance, statistics.moveInfos.Count));
        monster.statistics.beginListenMove();
        monster.statistics.addMoveInfo(from, to);
        Assert.Equal((0, 5), (monster.statistics.distance, monster.statistics.moveInfos[0]!.getMoveDistance().AsInt()));
        monster.statistics.endListenMove();
        Assert.Throws<Exception>(monster.statistics.endListenMove);
    }

    [Fact]
    public void Equal_players_share_the_better_rank()
    {
        BattleUnit[] heroes = [hero, spawn(HERO), spawn(HERO)];
        foreach ((BattleUnit unit, int damage) in heroes.Zip([50, 80, 80]))
        {
            battle.playerControl.addPlayer(new BattlePlayer { handle = unit.handle });
            unit.statistics.damage = damage;
        }
        Assert.Equal([3, 1, 1], heroes.Select(unit => unit.statistics.getDamageRank()));
        Assert.Equal([1, 1, 1], heroes.Select(unit => unit.statistics.getHurtRank()));
    }
}
