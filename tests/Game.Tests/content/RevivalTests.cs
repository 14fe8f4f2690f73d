/*
 * Kills a hero whose maximum health was raised by gems and an ability, revives him in one of four
 * ways, and checks that the maximum is back and the health is the expected share of it. The
 * constructor spawns the hero and a friend on the same side; the friend also serves as the source
 * of the deadly blow.
 */
using brav.core;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.perform.common;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>What a hero of the sample content has after each kind of revival.</summary>
public sealed class RevivalTests : SampleFight
{
    private const uint SECOND_SELF = 472;

    private readonly BattleUnit fallen;
    private readonly BattleUnit friend;

    public RevivalTests()
    {
        EventModule.getInstance().start();
        fallen = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 0);
        friend = spawn(HERO, CAMP_TYPE.CT_PLAYER, x: 1);
    }

    public enum Way { Coin, GuildBattle, Friend, Shadow }

    [Theory]
    [InlineData(Way.Coin, 100)]
    [InlineData(Way.GuildBattle, 100)]
    [InlineData(Way.Friend, 10)]
    [InlineData(Way.Shadow, 25)]
    public void A_hero_whose_attributes_changed_during_his_death_has_his_buffs_again(Way way, int percentHealed)
    {
        for (int ring = TaoismCompassControl.INNER_LAYER; ring <= TaoismCompassControl.OUTER_LAYER; ring++)
            fallen.asHero().taoismCompass.setupGem(ring, pos: 0, GEM_TYPE.GT_RED); // more health
        fallen.attribute.setDuty();
        fallen.ability.addAbilityByGm(SECOND_SELF);
        if (way == Way.Shadow)
            run(fallen, "skill/shot/lamp_shadow", fallen);
        step(battle);
        long life = fallen.attribute.getTotalHp();

        fallen.attribute.setHp(int.MaxValue / 2, friend, skill: null);
        fallen.attribute.setDuty();
        step(battle);
        // Without this difference the equality after the revival would prove nothing, since the
        // maximum might not have changed at all.
        Assert.NotEqual(life, fallen.attribute.getTotalHp());

        revive(way);
        // A revival may take some frames, so the battle gets up to 60 and stops at the first one
        // in which the hero lives.
        for (var frame = 0; frame < 60 && fallen.isDead(); frame++)
            step(battle);
        Assert.Equal(life, fallen.attribute.getTotalHp());
        // The division truncates: 25 percent of 1234 is 308, not 308.5, hence the tolerance of 1.
        Assert.Equal(life * percentHealed / 100, fallen.attribute.hp, tolerance: 1);
    }

    /// <summary>
    /// Shadow has no case, because its skill was already run on the hero before his death.
    /// </summary>
    private void revive(Way way)
    {
        switch (way)
        {
            case Way.Coin:
                Cmd_Frame.revive(battle, fallen);
                break;
            case Way.GuildBattle:
                Perform_GuildBattleControl.revive(fallen);
                break;
            case Way.Friend:
                run(friend, "skill/common/fuhuo/fuhuo", fallen);
                break;
        }
    }
}
