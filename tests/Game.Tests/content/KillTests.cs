/*
 * Strikes a nearly dead boss with one weapon of each type, each damaging skill and a burn, and
 * checks that the hero gets the kill, experience and gold. The constructor first clears a floor,
 * so that nothing else dies during the counts. Both tests hand expectCredit a delegate that starts
 * the attack; it compares the hero's totals before and after, and notes failures in m_faults. The
 * tests assert on that list last, so one run names every attack that fails.
 */
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.common.etc;
using brav.vrk.item;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>A kill counts as the hero's own, whatever it was made with.</summary>
public sealed class KillTests : ClientFixture
{
    private const uint FROSTMANE = 2001;
    private const uint BURN = 1;
    private const string HERO_SKILLS = "skill/hero/";

    /// <summary>
    /// xUnit builds a new instance for each test, so the list starts empty.
    /// </summary>
    private readonly List<string> m_faults = [];

    public KillTests()
    {
        enterCamp();
        goToFloor(1);
        sendLine("ai off");
        monsters.ForEach(slay);
        runSeconds(3);
    }

    [Fact]
    public void Every_kind_of_weapon_earns_experience_gold_and_a_kill()
    {
        // DistinctBy keeps the first rule of each equipment type.
        IEnumerable<EquipGenerateRuleInfo> weapons = EquipGeneraterRuleReader.getInstance().getAllItem().Values
            .Where(rule => rule.damageList.Count > 0)
            .DistinctBy(rule => ItemReader.getInstance().getItem(rule.itemID)!.body.equip.type);
        foreach (EquipGenerateRuleInfo rule in weapons)
        {
            Item weapon = ItemManager.createItemByGenerater((int)rule.id, battle.randomGenerator)!;
            weapon.body.equip.curseType = (byte)EQUIP_CURSE_TYPE.ECT_NONE;
            hero.asHero().charDetailData.baseAttrData = new() { strength = 200, agile = 200, intellect = 200, physique = 200 };
            hero.equip.setItem(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, weapon);
            hero.attribute.setDuty(); // replaces the normal attack by the weapon's own
            runSeconds(0.5f);
            // Stops the test at once, because the strike would prove nothing about a weapon that
            // isn't active.
            Assert.True(hero.equip.isEquipActive(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON), $"weapon {rule.id} can't be used");
            // The slot is read when the strike runs, after setDuty, so the aim fits this weapon's
            // own attack.
            expectCredit($"weapon {rule.id}", boss => hero.skill.useSkill(0, HeroBot.aim(hero, hero.skill.getSlot(0)!, boss)));
        }
        Assert.Empty(m_faults);
    }

    [Fact]
    public void Every_skill_that_hurts_and_its_burns_earn_them_too()
    {
        foreach (SkillInfoEx skill in SkillReader.getInstance().getAllItem().Values.Where(isAttack))
        {
            expectCredit(skill.getInfo().templatePath, boss =>
            {
                var context = new SkillUseContext();
                new SkillCaster().apply(hero, boss, skill, context);
                return hero.skill.useSkill(skill, level: 1, context);
            });
        }

        // The buff goes straight onto the boss without a cast, so no direct hit can take the kill.
        expectCredit("burning", boss =>
        {
            var context = new SkillUseContext();
            context.setTarget(hero, boss, hero);
            SkillInfoEx burn = SkillReader.getInstance().getSkillInfoByBuff(BuffReader.getInstance().getItem(BURN)!);
            return boss.buff.tryAdd((int)BURN, 1, 3000, context, burn, 1, 0, resetTime: true);
        });
        Assert.Empty(m_faults);
    }

    /// <summary>A new level starts with no experience, so levels count for more than any amount of it.</summary>
    private static long totalExperience => hero.attribute.getLevel() * 1_000_000L + hero.attribute.exp;

    private static bool isAttack(SkillInfoEx skill) =>
        skill.getInfo() is { templateOnEnemy.Length: > 0 } info && (info.templatePath.StartsWith(HERO_SKILLS) || info.templatePath == "skill/item/throw_fire");

    /// <summary>Attacks a dying boss, whose gold is certain.</summary>
    private void expectCredit(string attack, Func<BattleUnit, bool> strike)
    {
        BattleUnit boss = spawn(FROSTMANE, hero.location.forward * (VInt)2, CAMP_TYPE.CT_MONSTER);
        boss.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.DODGE_RATE, -1_000_000, 0);
        boss.attribute.life = 1;
        boss.attribute.hp = 1;
        (int kills, long experience, int money) = (hero.statistics.killCount, totalExperience, gold);
        // Earlier attacks may have used up the mana, and a later one would then fail to start.
        hero.attribute.mp = (uint)hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_MP);
        // A failed start doesn't return early: the boss must still be removed below, and "doesn't
        // kill" is usually noted as well.
        if (!strike(boss))
            m_faults.Add($"{attack} doesn't start");
        runSeconds(4);

        // Kills must rise by exactly one: from 5, both 5 and 7 are faults. Levelling up from level
        // 3 with 900 experience to level 4 with 20 still counts as a gain, 3,000,900 to 4,000,020.
        if (!boss.isDead())
            m_faults.Add($"{attack} doesn't kill");
        else if (hero.statistics.killCount != kills + 1 || totalExperience <= experience || gold <= money)
            m_faults.Add($"{attack} earns {hero.statistics.killCount - kills} kills, {totalExperience - experience} experience, {gold - money} gold");
        // Removes a survivor before the next attack; the next call reads its totals afresh after
        // this.
        boss.action.forceDead(0, Handle.INVALID);
        runSeconds(0.5f);
    }
}
