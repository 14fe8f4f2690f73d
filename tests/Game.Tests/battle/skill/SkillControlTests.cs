/*
 * Checks SkillControl, which decides whether a slot's skill can be used, starts it, and keeps
 * slots, levels, cooldowns and the charges of the final skill. The constructor puts the rows for
 * three skills and one final skill and gives FIRE and ICE probes that log their calls. Tests then
 * fill slots through assign, ask canUseSkill or call useSkill, and step the battle to let time
 * pass. Ability rows must be put before the hero is given the ability.
 */
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.templates;
using game.ui.common;
using static ProtoC;
using static ProtoC.SkillControl.UseSkillErrorCode;

namespace Game.Tests.battle.skill;

public sealed class SkillControlTests : AbilityFixture
{
    private const ushort FIRE = 1;
    private const ushort ICE = 2;
    private const ushort BLOOD = 3;
    private const byte FINAL = SkillControl.FINAL_SKILL_SLOT_INDEX;
    private const byte ITEM = 4;

    /// <summary>
    /// Aims at the hero itself, as the cast type of the skill rows demands. A test may aim it
    /// elsewhere, since xUnit creates a new instance of the class for each case.
    /// </summary>
    private readonly SkillCastContext onSelf = new();

    public SkillControlTests()
    {
        SkillInfo fire = skillRow(FIRE), blood = skillRow(BLOOD);
        (fire.baseCostValue, fire.costIncrement, fire.coolDown) = (10, 5, 1000);
        (blood.baseCostValue, blood.baseCostType) = (100, (byte)SKILL_COST_TYPE.SCT_HP);
        Put(fire, skillRow(ICE), blood);
        Put(new FinalSkillInfo { id = 1, skillID = ICE, maxEnergy = 100, maxCount = 2 });
        // The rows must be put first, because defineSkill looks them up by id. BLOOD gets no
        // templates, as it is only asked about and not cast.
        defineSkill(FIRE, probe("fire", length: 200));
        defineSkill(ICE, probe("ice", length: 200));
        onSelf.setSelf(hero, null);
    }

    private SkillControl control => hero.skill;

    [Theory]
    [InlineData(FIRE, 20, 100, OK)]
    [InlineData(FIRE, 19, 100, OutOfMana)]
    [InlineData(BLOOD, 0, 101, OK)]
    [InlineData(BLOOD, 0, 100, OutOfHp)]
    [InlineData(0, 100, 100, NoSkill)]
    public void A_slot_is_usable_only_if_the_hero_can_pay(ushort skill, uint mp, long hp, SkillControl.UseSkillErrorCode expected)
    {
        // At level 3 FIRE costs 10 + 2 * 5 = 20 mana, so 19 is too little. BLOOD costs 100 hit
        // points and needs 101: paying must not kill the hero.
        assign(1, skill, level: 3);
        (hero.attribute.mp, hero.attribute.hp) = (mp, hp);

        Assert.Equal(expected, control.canUseSkill(1));
    }

    [Fact]
    public void A_missing_slot_has_no_skill()
    {
        Assert.All([control.canUseSkill(-1), control.canUseSkill(200), monster.skill.canUseSkill(0)], code => Assert.Equal(NoSkill, code));
        Assert.False(control.useSkill(200, onSelf));
    }

    [Fact]
    public void The_bonus_slot_is_only_usable_with_its_ability()
    {
        abilityRow(1, detail(ABILITY_TYPE.AT_ADD_SKILLSLOT, ABILITY_CHANGE_TYPE.ACT_ADD, 1));
        putRows();
        assign(SkillControl.BONUS_SKILL_SLOT_INDEX, ICE);
        // The slot holds a skill by now, so NoSkill comes from the missing ability and not from an
        // empty slot.
        Assert.Equal(NoSkill, control.canUseSkill(SkillControl.BONUS_SKILL_SLOT_INDEX));

        hero.ability.addAbilityByGm(1);

        Assert.Equal(OK, control.canUseSkill(SkillControl.BONUS_SKILL_SLOT_INDEX));
    }

    [Fact]
    public void The_attack_of_bare_hands_is_not_guided_unless_a_tutorial_asks_for_it()
    {
        // Uses INVALID_INDEX where assign passes an equipment slot, so the skill comes from no
        // item.
        control.setSlot(0, FIRE, level: 1, SkillSlot.INVALID_INDEX, canReduplicate: false);
        Assert.Equal((OK, SkillControl.NO_SLOT), (control.canUseSkill(0), control.getGuideSkillSlotIndex()));
    }

    [Fact]
    public void Only_the_normal_attack_can_be_used_again_while_it_runs()
    {
        assign(0, FIRE);
        assign(1, ICE);

        Assert.True(control.useSkill(0, onSelf) && control.useSkill(1, onSelf));

        Assert.Equal(control.slots[1].currentSkill, control.curSkill);
        // ICE has no cooldown of its own: it reports OnCD because it is still running. Its 200 ms
        // are over after four frames of 66 ms.
        Assert.Equal((OK, OnCD), (control.canUseSkill(0), control.canUseSkill(1)));
        step(4);
        Assert.Equal(OK, control.canUseSkill(1));
    }

    [Fact]
    public void A_cast_with_the_wrong_kind_of_aim_is_refused()
    {
        assign(1, ICE);
        // Turns the aim to a target, while ICE's row only accepts a cast on oneself. The empty log
        // shows that no script was started.
        onSelf.setTarget(hero, monster, null);

        Assert.False(control.useSkill(1, onSelf));
        Assert.Empty(done);
    }

    /// <summary>Only the current skill can be silenced, and turned while it is aimed.</summary>
    [Fact]
    public void A_channel_that_an_item_starts_is_the_current_skill_until_another_begins()
    {
        var spelling = new SetStateLogic { channel = UNIT_ACTION_CHANNEL_TYPE.UACT_HAND, length = 500 };
        (spelling.caster.type, spelling.caster.body.spell) = ((byte)UNIT_ACTION_TYPE.UAT_SPELL, new() { time = 500 });
        SkillInfoEx channel = define(spelling, probe("spell", length: 500));
        // The spell type makes this skill a channel. The potion below has none, so it runs beside
        // the channel without becoming the current skill.
        channel.getInfo().spellType = (byte)SKILL_SPELL_TYPE.SST_SPELL;
        Assert.True(control.useSkill(channel, level: 1, aimed()));
        Skill running = battle.skillPool.findActiveObject(control.curSkill)!;

        Assert.True(control.useSkill(define(probe("potion", length: 200)), level: 1, aimed()));
        Assert.Equal(running.handle, control.curSkill);
        run(new BanSkillLogic());
        Assert.True(running.isForceStop);
    }

    [Fact]
    public void A_cached_request_is_used_once()
    {
        assign(0, ICE);
        // skillId holds the slot here, not the id of the skill: 0 starts ICE, whose id is 2.
        hero.asHero().cacheSkillInfo = new CacheSkillInfo { frame = 1, skillId = 0, context = onSelf };

        // Slot 0 can be used again while its skill runs, so a request left in the cache would
        // start ICE again in a later frame.
        step(3);

        Assert.Single(done, line => line.StartsWith("ice enter", StringComparison.Ordinal));
    }

    [Fact]
    public void Showing_a_cooldown_spends_no_ability_but_starting_it_does()
    {
        abilityRow(1, detail(ABILITY_TYPE.AT_REDUCE_SKILL_CD, ABILITY_CHANGE_TYPE.ACT_ADD, -868)).count = 1;
        putRows();
        hero.ability.addAbilityByGm(1);
        assign(1, FIRE);

        // The ability cuts 868 from the 1000 ms, which leaves 132. Its count of 1 allows one use,
        // and merely showing the value must not spend it.
        Assert.Equal(132, BattleUIUtils.getUnitSkillCD(hero, FIRE));
        control.slots[1].resetSkillCD(useAttackSpeed: false);

        // The ability is now used up, so a new cooldown would show the full 1000 ms. The one
        // already started keeps its 132 ms, which two frames of 66 ms complete, and until then the
        // slot cannot be changed.
        Assert.Equal(1000, BattleUIUtils.getUnitSkillCD(hero, FIRE));
        Assert.False(control.trySetSlot(1));
        step(2);
        Assert.Equal(OK, control.canUseSkill(1));
    }

    [Fact]
    public void Swapping_slots_moves_the_base_level()
    {
        assign(2, FIRE, level: 2);
        assign(3, ICE);
        // The bonus belongs to the skill id and not to the slot, so it follows FIRE: level stays 2
        // after the move, and getLevel gives 2 + 3 = 5.
        control.addSkillEnhanceLevel(FIRE, 3);

        assign(2, ICE);

        Assert.Equal((ICE, FIRE, 2, 5), (control.slots[2].id, control.slots[3].id, control.slots[3].level, control.slots[3].getLevel()));
        Assert.Equal([0, 0, ICE, FIRE, 0], control.equipedSlots.Select(record => (int)record.id));
    }

    [Theory]
    [InlineData(50, 0, 80)]
    [InlineData(150, 1, 80)]
    [InlineData(250, 2, 0)]
    public void Energy_turns_into_charges(int added, int count, int energy)
    {
        assign(FINAL, ICE);
        FinalSkillControl final = hero.asHero().finalSkill;
        final.addEnergy(30);

        final.addEnergy(added);

        // Every 100 energy becomes a charge: 30 + 150 = 180 gives one charge and 80 left. At the
        // limit of 2 charges the rest is dropped, so 280 leaves 0 and not 80.
        Assert.Equal((count, energy), (final.count, final.energy));
    }

    [Fact]
    public void A_loaded_hero_keeps_its_locks_and_still_spends_charges()
    {
        assign(FINAL, ICE);
        hero.asHero().finalSkill.addEnergy(100);
        control.slots[1].locked = true;

        BattleUnit loaded = reloaded(hero);

        Assert.True(loaded.skill.slots[1].locked);
        Assert.True(loaded.skill.useSkill(FINAL, onSelf));
        // Ends the running skill, which would otherwise be a reason of its own to refuse the next
        // use. What remains is the spent charge.
        loaded.skill.slots[FINAL].getCurrentSkill()!.forceStop();
        Assert.Equal(EnergyNotEnough, loaded.skill.canUseSkill(FINAL));
    }

    [Fact]
    public void Paying_for_a_skill_triggers_the_scripts_of_abilities()
    {
        abilityRow(1, detail(ABILITY_TYPE.AT_SKILL_HIT, ABILITY_CHANGE_TYPE.ACT_ADD, 100)).useSkillCombine =
            defineScript("hit", probe("hit"));
        putRows();
        hero.ability.addAbilityByGm(1);

        // Calls the trigger directly instead of casting from a slot. The row names its script by
        // path, under which defineScript has registered the probe; the probe targets the user, so
        // the log names the hero.
        control.triggerAbility(run(probe("skill", length: 200))!, aimed());

        Assert.Contains($"hit enter {HERO}", done);
    }

    private void assign(byte slot, ushort skill, byte level = 1) =>
        Assert.True(control.setSlot(slot, skill, level, ITEM, canReduplicate: false));
}
