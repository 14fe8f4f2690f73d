using static ProtoC;

namespace Game.Tests.content;

/// <summary>Elites and epics of the sample content.</summary>
public sealed class EliteTests : SampleFight
{
    private const uint BONE_GUARD = 1003;
    private const uint GRAVE_KNIGHT = 1021;
    private const uint GRAVEDIGGER = 1031;

    [Fact]
    public void A_blow_also_hurts_the_friends_beside_the_victim_but_not_the_elites_own_side()
    {
        BattleUnit elite = spawn(GRAVE_KNIGHT, CAMP_TYPE.CT_MONSTER, x: 1);
        BattleUnit guard = spawn(BONE_GUARD, CAMP_TYPE.CT_MONSTER, x: 2);
        BattleUnit victim = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 0);
        BattleUnit friend = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: -1);

        elite.ai!.target = victim.handle;
        run(elite, "skill/hit/monster", victim);
        step(battle, 2);

        long damage = lossOf(victim);
        Assert.True(damage > 1);
        Assert.Equal((damage / 2, 0, 0), (lossOf(friend), lossOf(guard), lossOf(elite)));
    }

    [Theory]
    [InlineData(GRAVE_KNIGHT, 1)]
    [InlineData(GRAVEDIGGER, 2)]
    public void Traits_are_drawn_once(uint kind, int count)
    {
        BattleUnit unit = spawn(kind, CAMP_TYPE.CT_MONSTER, x: 1);
        step(battle, 200);
        Assert.Equal(count, unit.buff.getBuffs().Count);
    }
}
