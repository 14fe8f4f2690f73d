using brav.core;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.e;
using game;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.attribute;

public class HitPointTests : BattleFixture
{
    private readonly Skill m_skill = new(SKILL_TYPE.ST_SKILL) { context = new() };

    private AttributeControl attribute => monster.attribute;

    public HitPointTests()
    {
        m_skill.setBattle(battle);
        hero.location.isInMap = true;
    }

    [Theory]
    [InlineData(250, 100, 0, 0, 2, 50)]
    [InlineData(250, 150, 0, 0, 1, 100)]
    [InlineData(150, 150, 0, 0, 1, 0)]
    [InlineData(250, 200, 50, 0, 2, 50)]
    [InlineData(250, 300, 0, 1, 1, 1)]
    [InlineData(250, 300, 0, 100, 1, 100)] // the minimum is one full life
    public void Damage_carries_over_to_the_next_life(int before, int damage, int leastPercent, int least, int life, int hp)
    {
        setLives(before);
        attribute.setAttrChange(MIN_HP_PER, leastPercent, 0);
        attribute.setAttrChange(LOWESTHP, least, 0);
        attribute.setHp(damage, hero, m_skill);
        Assert.Equal((life, hp), ((int)attribute.life, attribute.hp));
        Assert.Equal(hp == 0, monster.isDead());
        Assert.Equal(hp == 0 ? (int)HERO : -1, monster.killerID);
    }

    [Theory]
    [InlineData(50, 30, 80)]
    [InlineData(50, 200, 250)]
    [InlineData(50, 900, 300)]
    [InlineData(50, -10, 50)]
    public void Healing_fills_one_life_after_the_other(int before, int cure, int after)
    {
        setLives(before);
        attribute.onCure(cure, sharePhyBonus: false, hero, hidePerform: false);
        Assert.Equal(after, attribute.getRealHp());
    }

    [Fact]
    public void A_hit_updates_the_statistics_raises_its_event_and_steals_life()
    {
        var shown = new Recorder();
        EventModule.getInstance().registerGlobalEventHandle(typeof(BattleInfoEvent), shown);
        hero.attribute.setAttrChange(LIFE_STEAL, 500, 0);
        hero.attribute.maxLiftSteal = 20;
        hero.attribute.hp = 900;
        Assert.Equal(600, hit(600));
        Assert.Equal((400, 920, 0), (attribute.hp, hero.attribute.hp, hero.attribute.maxLiftSteal));
        Assert.Equal((600, 20, 20), (hero.statistics.damage, hero.statistics.heal, hero.statistics.healed));
        Assert.Equal(["Critical 600", "Recover_HP 20"], shown.texts);

        Assert.Equal(1, hit(-5));
        hero.location.isInMap = false;
        Assert.Equal(0, hit(50));
        attribute.hp = 0;
        hero.location.isInMap = true;
        Assert.Equal(50, hit(50));
    }

    [Theory]
    [InlineData(40, 1000, 0, 61)]
    [InlineData(200, 1000, 149, 50)]
    [InlineData(200, 500, 200, 50)]
    [InlineData(26, 1999, 0, 50)] // a point of mana absorbs almost two of damage, but is charged for one
    public void A_mana_shield_absorbs_half_of_the_damage(int mana, int ratio, int left, int damage)
    {
        attribute.mp = (uint)mana;
        attribute.setAttrChange(MANASHIELD, 1, 0);
        attribute.setAttrChange(MANASHIELDRATIO, ratio - 1000, 0);
        hit(101);
        Assert.Equal((left, 1000 - damage), ((int)attribute.mp, attribute.hp));
    }

    [Fact]
    public void Shields_absorb_in_the_order_of_their_buffs()
    {
        Skill first = grantShield(30, buff: 1), second = grantShield(50, buff: 2);
        Assert.Equal(0, hit(40));
        Assert.Equal((1000, 40), (attribute.hp, monster.shield.getTotalValue()));
        monster.shield.routine(LOGIC_FRAME);
        Assert.Equal((true, false, 1), (first.isForceStop, second.isForceStop, monster.shield.shields.Count));

        Skill again = grantShield(10, buff: 2);
        Assert.Equal((true, 10), (second.isForceStop, monster.shield.getTotalValue()));
        battle.skillPool.release(again);
        Assert.Equal(0, monster.shield.getTotalValue());
    }

    [Fact]
    public void A_death_raises_its_event_and_is_counted()
    {
        battle.playerControl.playerList[0].handle = hero.handle;
        monster.getInfo()!.rewards = [];
        var kills = new List<KillMonsterEvent>();
        var deaths = new List<BattleUnit>();
        EventModule.getInstance().dispatchCenter += occurrence =>
        {
            if (occurrence is KillMonsterEvent kill)
                kills.Add(kill);
            if (occurrence is HeroDeadEvent death)
                deaths.Add(death.deadHero);
        };

        hit(1000);
        Assert.Equal((MONSTER, 1, monster.handle), (Assert.Single(kills).monsterID, kills[0].team, kills[0].handle));
        Assert.Equal((1, 0), ((int)hero.statistics.killCount, monster.killerType));
        hero.attribute.setHp(1000, null, null);
        Assert.Equal([hero], deaths);
        Assert.Equal((1, 0, 1), ((int)hero.statistics.deadCount, hero.killerID, hero.killerType));
    }

    [Fact]
    public void Experience_raises_levels()
    {
        Put(new ExpInfo { id = 1, level = 1, exp = 100 }, new ExpInfo { id = 2, level = 2, exp = 40 }, new ExpInfo { id = 3, level = 3, exp = 900 });
        GameDataCenter.getInstance().currentCharacter = new();
        hero.asHero().characterMaxLevel = 3;
        hero.attribute.setAttrChange(GAIN_EXP, 50, 0);
        hero.attribute.addExp(100);
        Assert.Equal((3, 10), ((int)hero.attribute.level, hero.attribute.exp));
        hero.attribute.addExp(100);
        Assert.Equal((3, 10), ((int)hero.attribute.level, hero.attribute.exp));
    }

    private void setLives(int total)
    {
        monster.getInfo()!.life = 3;
        attribute.baseAttribute.maxHp = 300;
        attribute.life = (ushort)((total + 99) / 100);
        attribute.hp = total - 100 * (attribute.life - 1);
    }

    private int hit(int damage) =>
        attribute.onDamage(m_skill, new DamageInfo { damage = damage, attacker = hero, isCritical = true }, hidePerform: false);

    private Skill grantShield(int value, uint buff)
    {
        Skill skill = battle.skillPool.spawnObject(new());
        skill.body.buff = new() { buffID = buff };
        monster.shield.addShieldByDamage(skill, value, maxid: 0);
        return skill;
    }

    private sealed class Recorder : brav.core.EventHandler
    {
        public readonly List<string> texts = [];

        public override void onEvent(EventBase e) => texts.Add($"{((BattleInfoEvent)e).type} {((BattleInfoEvent)e).value}");
    }
}
