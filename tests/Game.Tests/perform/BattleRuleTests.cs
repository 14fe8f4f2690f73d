/*
 * Checks three battle rules by their numbers: the damage meter, the choice of a buff's effect by
 * its stacks, and the revival of a waiting hero. The first two call the control directly, while
 * the third saves and reloads the battle and then steps the copy.
 */
using brav.vrk.battle.perform.common;
using brav.vrk.common.etc;
using static ProtoC;

namespace Game.Tests.perform;

public sealed class BattleRuleTests : PerformFixture
{
    [Fact]
    public void Damage_is_summed_by_kind_and_per_second_from_the_first_hit()
    {
        Perform_StatDamageControl meter = monster.getControl<Perform_StatDamageControl>()!;
        meter.addPhysicalDamage(60_000);
        meter.addMagicDamage(6_000, (int)SKILL_DAMAGE_TYPE.SDT_FREEZE);
        meter.addMagicDamage(999, (int)SKILL_DAMAGE_TYPE.SDT_PHYSICAL);
        // The 999 is left out because its kind is physical although it arrives as magic damage. No
        // time has passed yet, so the rate equals the sum of 66,000.
        Assert.Equal((66_000, 6_000), (meter.getDPS(), meter.getDamage((int)Perform_StatDamageControl.DamageType.Ice)));

        battle.frame.currentFrame += 1000;
        // 1000 frames count as 66 seconds, and 66,000 / 66 gives 1000.
        Assert.Equal((1000, 66), (meter.getDPS(), meter.getTime()));
    }

    [Fact]
    public void The_effect_of_a_buff_changes_with_its_stacks()
    {
        BuffVfxInfo[] rules = [new() { layerCount = 1 }, new() { layerCount = 3 }];
        var buff = new BuffInfo { effectRules = [.. rules] };
        // The rule with the highest layerCount that the stacks reach wins: none at 0, the first at
        // 1 and 2, the second at 3.
        Assert.Equal([null, rules[0], rules[0], rules[1]], Enumerable.Range(0, 4).Select(stacks => Perform_BuffVfxControl.getProperBuffVfxInfo(stacks, buff)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_waiting_for_revival_is_revived_on_time_after_a_load_unless_its_run_is_over(bool isOver)
    {
        GlobalConfigReader.getInstance().guild_battle_revive_time = 1;
        hero.attribute.hp = 0;
        // Entered before the save, so the wait itself has to survive the reload.
        battle.getControl<Perform_GuildBattleControl>()!.addDeadPlayerInfo(hero.handle);
        Battle restored = load(save(battle));
        BattleUnit waiting = restored.unitPool.findActiveObject(hero.handle)!;

        step(restored, 14);
        Assert.True(waiting.isDead());
        if (isOver)
        {
            var result = new ActionUseContext();
            result.setSummationDead();
            waiting.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, result, byTemplate: false, originator: null);
        }
        // The fifteenth step is the one that revives, unless the forced action has ended the run.
        step(restored);
        Assert.Equal(isOver ? 0 : waiting.attribute.getTotalHp(), waiting.attribute.hp);
    }
}
