using brav.vrk.battle.logic.skill.etc;
using brav.vrk.common.etc;
using brav.vrk.item;
using Content;
using Engine;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>Runs every skill, buff and AI script of the sample content in the camp, with presentation.</summary>
public sealed class SampleScriptTests : ClientFixture
{
    private const uint DUMMY = 198;
    private const uint STRAY_HOUND = 1103;
    private const uint EMBERLORD = 2004;
    private const ushort EMBER_STORM = 162;
    private const uint FIREFLY = 300;
    private const uint MANA_SPARK = 4;
    private const ushort FIRST_MONSTER_SKILL = 100;

    private readonly List<string> m_faults = [];

    public SampleScriptTests()
    {
        Log.Written += noteWarning;
        enterCamp();
        reportedErrors.Clear();
    }

    private static List<SkillInfo> skills => [.. SkillReader.getInstance().getAllItem().Values.Select(skill => skill.getInfo())];

    public override void Dispose()
    {
        Log.Written -= noteWarning;
        base.Dispose();
    }

    [Fact]
    public void The_attacks_of_heroes_hurt_and_their_cures_heal()
    {
        foreach (SkillInfo skill in skills.Where(skill => skill.id < FIRST_MONSTER_SKILL && skill.templatePath.StartsWith("skill/hero/")))
        {
            BattleUnit dummy = spawnAhead(DUMMY);
            hero.attribute.hp = 1;
            var (definition, context) = (SkillReader.getInstance().getItem(skill.id)!, new SkillUseContext());
            new SkillCaster().apply(hero, dummy, definition, context);
            Assert.True(hero.skill.useSkill(definition, level: 1, context), skill.templatePath);
            runSeconds(3);

            expect(string.IsNullOrEmpty(skill.templateOnEnemy) || dummy.attribute.hp < dummy.attribute.getTotalHp(), $"{skill.templatePath} doesn't hurt");
            expect(skill.templateOnAlly != "skill/hit/mend" || hero.attribute.hp > 20, $"{skill.templatePath} doesn't heal");
            clearStage();
        }
        assertNoFaults();
    }

    [Fact]
    public void Every_monster_hurts_a_hero_and_uses_each_of_its_skills()
    {
        var used = new HashSet<ushort>();
        foreach (UnitInfo kind in UnitReader.getInstance().getAllItem().Values.Where(kind => kind.monsterAI is { Length: > 0 }))
        {
            var hasHurt = false;
            foreach (int distance in (int[])[6, 1])
            {
                BattleUnit monster = spawnAhead(kind.id, distance);
                // Some attacks are for a healthy monster with its target far away, others for a badly wounded one.
                if (distance == 1)
                    (monster.attribute.life, monster.attribute.hp) = (1, (uint)Math.Max(1, monster.attribute.getTotalHp() / 4));
                for (var tick = 0; tick < 50; tick++)
                {
                    hero.attribute.hp = (uint)hero.attribute.getTotalHp();
                    runSeconds(0.2f);
                    hasHurt |= hero.attribute.hp < hero.attribute.getTotalHp();
                    foreach (Skill running in battle.skillPool)
                        used.Add(running.originID);
                }
                clearStage();
            }
            expect(hasHurt || kind.id is DUMMY or STRAY_HOUND, $"{kind.monsterAI} never hurt the hero, who stood six cells and one cell from it towards +z, ten seconds each");
        }
        // A row without a definition only gives a name and an icon to a passive skill.
        foreach (SkillInfo skill in skills.Where(skill => skill.id > FIRST_MONSTER_SKILL && skill.templatePath != "" && skill.id != EMBER_STORM))
            expect(used.Contains(skill.id), $"no monster uses {skill.templatePath}");
        assertNoFaults();
    }

    [Fact]
    public void The_Emberlord_rains_embers_on_his_own_hall()
    {
        goToFloor(20);
        BattleUnit lord = monsters.Single(unit => unit.id == EMBERLORD);
        (lord.attribute.life, lord.attribute.hp) = (1, (uint)lord.attribute.getTotalHp() / 4);
        hero.location.doSetPosition(lord.location.position + new VInt3(3, 0, 0));
        runUntil(() =>
        {
            hero.attribute.hp = (uint)hero.attribute.getTotalHp();
            return isRunning(EMBER_STORM);
        }, "the storm");
    }

    [Fact]
    public void Buffs_and_other_scripts_run_without_errors()
    {
        var context = new SkillUseContext();
        context.setTarget(hero, hero, hero);
        foreach (BuffInfo buff in BuffReader.getInstance().getAllItem().Values)
        {
            hero.buff.tryAdd((int)buff.id, 1, 1000, context, SkillReader.getInstance().getSkillInfoByBuff(buff), 1, 0, resetTime: true);
            runSeconds(1.2f);
        }

        string data = Path.Combine(Repository.Root, Repository.Output, "resources/Data");
        string[] folders = ["skill/camp/", "skill/combine/", "skill/common/", "skill/fapan/", "skill/item/take", "skill/item/drink"];
        foreach (string file in ContentBuild.FilesBelow(data).Where(file => folders.Any(file.StartsWith)))
        {
            // Some scripts kill their trigger, which in the game is a bullet.
            context.setTarget(hero, hero, spawnAhead(DUMMY));
            hero.skill.useSkillCombine(Path.ChangeExtension(file, null), context, currentSkill: null, level: 1);
            runSeconds(1.5f);
            clearStage();
        }
        assertNoFaults();
    }

    [Fact]
    public void A_pet_fetches_what_lies_near_and_comes_back()
    {
        BattleUnit pet = spawnAhead(FIREFLY, camp: CAMP_TYPE.CT_PLAYER);
        pet.camp.setCreater(hero);
        RewardBagItem.rewardItem(hero, ItemManager.createItem((int)MANA_SPARK, battle.randomGenerator)!, hero.location.position + new VInt3(0, 0, -6));
        runSeconds(8);

        Assert.DoesNotContain(units, unit => unit.type == (byte)UNIT_TYPE.HT_ITEM);
        Assert.True((pet.location.position - hero.location.position).magnitude < 4);
    }

    private static BattleUnit spawnAhead(uint id, int distance = 2, CAMP_TYPE camp = CAMP_TYPE.CT_MONSTER) =>
        spawn(id, new VInt3(0, 0, -distance), camp);

    private static bool isRunning(ushort skillID)
    {
        foreach (Skill running in battle.skillPool)
            if (running.originID == skillID)
                return true;
        return false;
    }

    /// <summary>Removes all monsters and traps, and puts the hero back at the entrance.</summary>
    private static void clearStage()
    {
        foreach (BattleUnit unit in units.Where(unit => (UNIT_TYPE)unit.type is UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_TRAP).ToList())
            unit.action.forceDead(0, Handle.INVALID);
        for (var tick = 0; tick < 10; tick++)
        {
            hero.attribute.hp = (uint)hero.attribute.getTotalHp();
            runSeconds(0.3f);
        }
        hero.location.leaveMap();
        hero.location.enterMap(battle.entrancePosList[0], minDistance: 0, autoPadding: false);
    }

    /// <summary>The presentation warns of missing assets, motions and sockets.</summary>
    private void noteWarning(string text, string trace, LogKind kind) => expect(!text.Contains(" has no ") && !text.StartsWith("There is no"), text);

    private void expect(bool holds, string fault)
    {
        if (!holds)
            m_faults.Add(fault);
    }

    private void assertNoFaults() => Assert.True(m_faults.Count + reportedErrors.Count == 0, string.Join('\n', m_faults.Concat(reportedErrors).Distinct()));
}
