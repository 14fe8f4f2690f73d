/*
 * Puts suits, buffs and skills on a level 60 hero in a lobby battle and compares his state,
 * written as lines of text, before and after. The constructor builds the hero and stores the bare
 * state in m_bare; the tests then change him, let time pass with run and call assertRestored. One
 * hero serves all cases of a test, so each case must end bare before the next one starts.
 */
using brav.vrk.battle.logic.equip.etc;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.common.etc;
using brav.vrk.item;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>Suits, buffs and skills of the sample content must leave the hero unchanged once they end.</summary>
public sealed class SampleEffectTests : SampleContent
{
    private const uint HERO = 1;
    private const int PLAYER = 1;

    private readonly Battle battle = new("sample");
    private readonly BattleUnit hero;
    private readonly List<string> m_bare;

    public SampleEffectTests()
    {
        battle.initByBuildParam(new BattleBuildParam
        {
            type = (byte)BATTLEFIELD_TYPE.BFT_LOBBY,
            difficulty = (byte)DIFFICULTY_TYPE.DT_LOBBY,
            frameMode = FrameSynchr.FRAME_MODE.FM_VALIDATE,
            createrData = { playerID = PLAYER },
            body = { lobby = new() },
        });
        battle.open();
        battle.routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
        hero = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(HERO)!);
        // The handle exists only after the spawn, so the player's data can be linked to the hero
        // no earlier than here.
        battle.playerControl.getPlayerDataByPlayerId(PLAYER)!.handle = hero.handle;
        (hero.playerID, hero.attribute.level) = (PLAYER, 60);
        hero.asHero().charDetailData.baseAttrData = new() { hp = 800, mp = 200, strength = 200, agile = 200, intellect = 200, physique = 200 };
        hero.open();
        hero.camp.join(CAMP_TYPE.CT_PLAYER, PLAYER, notChangeMaterial: true);
        hero.location.enterMap(battle.entrancePosList[0], minDistance: 0, autoPadding: false);
        hero.skill.checkNormalSkillValid(); // an arriving hero gets its attack with its equipment
        run(seconds: 1);
        // Has to come last: anything that changes the hero after this snapshot would be reported
        // as a leftover of the first effect tested.
        m_bare = describeHero();
    }

    [Fact]
    public void Taking_off_a_suit_restores_the_hero()
    {
        foreach (SuitInfo suit in SuitReader.getInstance().getAllItem().Values)
        {
            List<EQUIP_SLOT_TYPE> slots = suit.equipList.ConvertAll(wear);
            Assert.All(slots, slot => Assert.True(hero.equip.isEquipActive(slot)));
            // A suit that changes nothing would pass the check below without testing anything.
            Assert.NotEqual(m_bare, describeHero());

            foreach (EQUIP_SLOT_TYPE slot in slots)
                equip(slot, item: null);
            assertRestored($"suit {suit.id}");
        }
    }

    [Fact]
    public void Every_buff_restores_the_hero_when_it_runs_out_even_after_being_renewed()
    {
        var effective = 0;
        foreach (BuffInfo buff in BuffReader.getInstance().getAllItem().Values)
        {
            // The buff is given at 0, 1 and 2 seconds with 1.5 seconds each, so it is renewed
            // while it still runs, twice with a reset of its time and once without. Even if the
            // times added up to 4.5 seconds, it would be over at the check after 5 seconds.
            foreach (bool resetTime in (bool[])[true, true, false])
            {
                give(buff, time: 1500, resetTime);
                run(seconds: 1);
            }
            // Counts the buff if it changed a line besides the number of buffs, which grows with
            // any buff and says nothing about an effect.
            effective += describeHero().Except(m_bare).Any(line => !line.StartsWith("buffs")) ? 1 : 0;
            run(seconds: 2);
            assertRestored(buff.templatePath);
        }
        // More than half of the buffs must show an effect, or the test would mostly compare a bare
        // hero with himself. The division truncates, so 4 of 7 are enough.
        Assert.True(effective > BuffReader.getInstance().getAllItem().Count / 2);
    }

    [Theory]
    [InlineData(13, 219)] // 战吼 and 热血
    [InlineData(102, 59)] // the curse of an altar and that of a bottle
    [InlineData(51, 211)] // the stuns of a charge and of static
    public void A_shorter_effect_neither_ends_a_longer_one_nor_adds_to_it(uint longerID, uint shorterID)
    {
        SkillParamInfo longer = SkillParamReader.getInstance().getItem(longerID)!, shorter = SkillParamReader.getInstance().getItem(shorterID)!;
        give(longer);
        run(seconds: 0.2);
        List<string> effects = describeEffects();
        Assert.NotEqual(m_bare, effects);

        give(shorter);
        run(seconds: 0.1);
        Assert.Equal(effects, describeEffects());
        // Together with the 0.1 seconds above this is the full time of the shorter effect: for
        // 2000 ms, 0.1 + 1.9 seconds. The comparison thus falls on the moment when its end could
        // take the longer effect away.
        run(seconds: shorter.endTime / 1000.0 - 0.1);
        Assert.Equal(effects, describeEffects());
        // An endless effect has no end that the shorter one could outlast, so the second half
        // doesn't apply.
        if (longer.endTime == Skill.ENDLESS)
            return;

        give(longer);
        // Now the shorter effect starts 0.3 seconds before the longer one ends, and the check
        // comes 0.2 seconds after that end. For a longer effect of 5000 ms these are the seconds
        // 4.7 and 5.2. The hero must still look the same, now because of the shorter effect alone.
        run(seconds: longer.endTime / 1000.0 - 0.3);
        give(shorter);
        run(seconds: 0.5);
        Assert.Equal(effects, describeEffects());
    }

    [Fact]
    public void Every_skill_of_a_hero_restores_it_when_its_effects_have_ended()
    {
        foreach (SkillInfoEx skill in SkillReader.getInstance().getAllItem().Values.Where(skill => skill.getFileName()!.StartsWith("skill/hero/")))
        {
            var context = new SkillUseContext();
            // The caster fills the context with the hero as both user and target, and useSkill
            // then works with that context.
            new SkillCaster().apply(hero, hero, skill, context);
            Assert.True(hero.skill.useSkill(skill, level: 1, context), skill.getFileName());
            // An effect that lasts longer than these 40 seconds would be reported as a leftover.
            run(seconds: 40);
            assertRestored(skill.getFileName()!);
        }
    }

    /// <summary>
    /// Takes the first empty slot that suits the item, so two pieces of the same kind in a suit
    /// land in different slots. It throws if none is empty, which is why a suit has to be taken off
    /// before the next one.
    /// </summary>
    private EQUIP_SLOT_TYPE wear(uint itemID)
    {
        Item item = ItemManager.createItem((int)itemID, battle.randomGenerator)!;
        EQUIP_SLOT_TYPE slot = hero.equip.getEquipSlotTypeList(item)!.First(slot => hero.equip.getEquip(slot) == null);
        equip(slot, item);
        return slot;
    }

    private void equip(EQUIP_SLOT_TYPE slot, Item? item)
    {
        // A null item empties the slot. The second that follows lets the attributes settle before
        // a snapshot is taken.
        hero.equip.setItem(slot, item);
        hero.attribute.setDuty();
        run(seconds: 1);
    }

    /// <summary>
    /// The first value of the skill parameter is the id of the buff, and its end time is how long
    /// the buff lasts.
    /// </summary>
    private void give(SkillParamInfo buff) => give(BuffReader.getInstance().getItem((uint)buff.getValue(0, 0))!, buff.endTime);

    private void give(BuffInfo buff, int time, bool resetTime = true)
    {
        var context = new SkillUseContext();
        context.setTarget(hero, hero, hero);
        hero.buff.tryAdd((int)buff.id, 1, time, context, SkillReader.getInstance().getSkillInfoByBuff(buff), 1, 0, resetTime);
    }

    private void run(double seconds)
    {
        // Runs whole logic frames and rounds up: if a frame took 50 ms, 0.12 seconds would be 3
        // steps.
        for (var time = 0; time < seconds * 1000; time += LOGIC_FRAME)
        {
            step(battle);
            // Filling up the health after each step keeps harmful effects from adding up to the
            // hero's death during long runs.
            hero.attribute.hp = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
        }
    }

    private void assertRestored(string cause)
    {
        // Each line carries a label and a value, so a changed value is a line that m_bare lacks. A
        // shield that stays, for example, is reported as "shield 50".
        string[] changes = [.. describeHero().Except(m_bare)];
        Assert.True(changes.Length == 0, $"{cause} leaves {string.Join(", ", changes)}");
    }

    private List<string> describeEffects() => describeHero().FindAll(static line => !line.StartsWith("buffs"));

    /// <summary>
    /// Whatever an effect could leave behind needs a line here, or the tests can't see it. The
    /// prefix "buffs" is also what describeEffects and the test of the buffs filter by, so it must
    /// not change alone, and no other line may start with it.
    /// </summary>
    private List<string> describeHero() =>
    [
        .. Enum.GetValues<BATTLE_ATTRIBUTE_TYPE>().Where(type => type < BATTLE_ATTRIBUTE_TYPE.COUNT)
            .Select(type => $"{type} {hero.attribute.getRunAttribute(type)}"),
        .. Enum.GetValues<FORBID_ABILITY_TYPE>().Select(type => $"{type} {hero.ability.getForbidAbility(type)}"),
        .. Enum.GetValues<ABILITY_TYPE>().Select(type => $"{type} {hero.ability.hasAbility(type)}"),
        .. hero.skill.slots.Select(slot => $"slot {slot.getIndex()} skill {slot.id} level {slot.getLevel()} locked {slot.locked}"),
        .. SkillReader.getInstance().getAllItem().Values.Select(skill => skill.getInfo().id)
            .Select(id => $"skill {id} +{hero.skill.getSkillEnhanceLevel(id)} levels +{hero.skill.getSkillEnhanceDamage(id)} damage"),
        $"buffs {hero.buff.getBuffs().Count}",
        $"shield {hero.shield.getTotalValue()}",
        $"blocks its cell {hero.location.blockCell}",
        $"actions locked {hero.action.isLocked(autoRelease: false)}",
    ];
}
