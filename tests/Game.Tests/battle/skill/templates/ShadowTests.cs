/*
 * Tests the shadow, a summoned unit that follows its hero some frames behind. The constructor
 * gives the hero a castable skill in slot 0, spawns the shadow and sets its delay to three frames.
 * The tests then act on the hero, step the battle past the delay and check what the shadow does:
 * copy, survive a save, revive its hero or end.
 */
using brav.core;
using brav.vrk.battle.logic.skill.templates;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.skill.templates;

public sealed class ShadowTests : TemplateFixture
{
    private const ushort SLASH = 1;
    private const int DELAY = 3;

    private readonly BattleUnit shadow;
    private readonly SkillCastContext onSelf = new();

    public ShadowTests()
    {
        EventModule.getInstance().start();
        Put(skillRow(SLASH));
        defineSkill(SLASH, probe("slash", length: 100));
        hero.skill.setSlot(0, SLASH, level: 1, SkillSlot.INVALID_INDEX, canReduplicate: false);
        onSelf.setSelf(hero, null);
        // The order matters: the second template reaches the shadow as the summon of this run, so
        // the spawn has to come first.
        run(new SpawnUnitLogic { unitID = (int)SHADOW, count = 1, autoRelease = false },
            new SetShadowDelayLogic { frameLater = DELAY, target = SKILL_TARGET.ST_SUMMON });
        shadow = battle.unitPool.findActiveShadowUnit(hero.handle)!;
    }

    [Fact]
    public void A_shadow_repeats_the_place_and_the_skill_of_its_hero_after_its_delay()
    {
        var place = new VInt3(20, 0, 20);
        hero.location.setPosition(place);
        hero.skill.useSkill(0, onSelf);

        step(DELAY);
        // After exactly DELAY steps neither the place nor the cast has been copied; one more step
        // brings both.
        Assert.Equal((false, false), (shadow.location.position == place, isCasting(battle)));
        step();
        Assert.Equal((true, true), (shadow.location.position == place, isCasting(battle)));
    }

    [Fact]
    public void A_loaded_shadow_continues_identically_even_with_an_unrecorded_action()
    {
        step(2);
        hero.skill.useSkill(0, onSelf);

        // The save is taken between the cast and the next step, while the shadow has still to
        // repeat it. Both battles then take the same four steps, and equal saves show that nothing
        // was lost in loading.
        Battle loaded = load(save(battle));
        step(DELAY + 1);
        step(loaded, DELAY + 1);

        Assert.True(isCasting(loaded));
        Assert.Equal(save(battle), save(loaded));
    }

    [Fact]
    public void A_shadow_revives_its_hero_as_often_as_the_ability_allows()
    {
        allowOneRevival();
        List<bool> isDead = [];

        for (var death = 0; death < 2; death++)
        {
            run(new DeathLogic { attacker = SKILL_TARGET.ST_TARGET });
            step(DELAY + 2);
            // One revival is allowed, so the hero is alive after the first death and stays dead
            // after the second.
            isDead.Add(hero.isDead());
        }

        Assert.Equal([false, true], isDead);
    }

    [Fact]
    public void A_shadow_leaves_a_hero_alone_who_is_alive_again()
    {
        allowOneRevival();
        run(new DeathLogic { attacker = SKILL_TARGET.ST_TARGET });
        step();
        // Brings the hero back by hand before the delay is over. Hit points still at 50 and a
        // revive count of 0 show that the shadow did not act.
        hero.action.forceIdle();
        hero.attribute.hp = 50;

        step(DELAY + 2);

        Assert.Equal((50L, 0), (hero.attribute.hp, (int)hero.asHero().shadowReviveCount));
    }

    [Fact]
    public void A_shadow_ends_when_its_hero_has_left_even_with_a_delay_of_zero()
    {
        shadow.asShadow().control.resetFrameLater(0);
        step(2);
        Handle handle = shadow.handle;
        remove(hero);

        step(60);

        Assert.Null(battle.unitPool.findActiveObject(handle));
    }

    private void allowOneRevival()
    {
        abilityRow(1, detail(ABILITY_TYPE.AT_SHADOW_REVIVE, ABILITY_CHANGE_TYPE.ACT_ADD, 1));
        putTables();
        hero.ability.addAbilityByGm(1);
    }

    /// <summary>
    /// Looks the shadow up by handle because a loaded battle has unit objects of its own.
    /// </summary>
    private bool isCasting(Battle of) => of.unitPool.findActiveObject(shadow.handle)!.asShadow().control.skill != Handle.INVALID;
}
