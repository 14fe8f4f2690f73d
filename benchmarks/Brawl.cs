/*
 * Drives a battle on one floor in which a hero and a chosen number of monsters fight without
 * anyone dying for good. The constructor swaps the floor's monsters for its own crowd, raises
 * everyone's maximum HP and runs the warm-up. After that each RunFrame refills the HP, lets the
 * hero cast if it is free, and advances the logic by one frame. The hero must stay at index 0 of
 * m_fighters with the monsters after it, since target choice and warm-up count on that order.
 */
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;
using lumo.math;
using static ProtoC;

namespace Benchmarks;

/// <summary>The logic of a fight that never ends: a hero casts all its attacks in turn while every monster hunts it.</summary>
internal sealed class Brawl : IDisposable
{
    private const uint FLOOR = 1;
    private const int HP = 1_000_000;
    private const int WARM_UP_FRAMES = 1000;

    private readonly ValidatedBattle m_run = new(FLOOR);
    private readonly List<BattleUnit> m_fighters = [];
    private readonly SkillInfoEx[] m_skills = [.. SkillReader.getInstance().getAllItem().Values.Where(isHeroAttack)];
    private readonly SkillCaster m_caster = new();
    private readonly SkillUseContext m_context = new();
    private int m_castCount;

    /// <summary>Replaces the floor's monsters with as many of the same kinds on the free cells nearest to the hero.</summary>
    public Brawl(int monsterCount)
    {
        // One entry for each monster removed, duplicates included, so the new crowd is mixed like
        // the old one. The floor must hold at least one monster, or the modulo below has a zero
        // divisor.
        List<uint> kinds = removeMonsters();
        m_fighters.Add(hero);
        // OrderBy reads all free cells before it yields the first, so spawning in the loop doesn't
        // disturb the scan. With fewer free cells than monsterCount, fewer monsters appear.
        foreach (VInt3 position in getFreePlaces().OrderBy(place => VInt3.Distance(place, hero.location.position)).Take(monsterCount))
        {
            BattleUnit monster = m_run.Spawn(kinds[m_fighters.Count % kinds.Count]);
            ValidatedBattle.Place(monster, CAMP_TYPE.CT_MONSTER, position);
            monster.ai!.target = hero.handle;
            m_fighters.Add(monster);
        }
        foreach (BattleUnit fighter in m_fighters)
            fighter.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MAX_HP, HP, percent: 0);
        warmUp();
    }

    private Battle battle => m_run.Battle;

    private BattleUnit hero => m_run.Hero;

    public void RunFrame()
    {
        // Refilled before the frame and not after it, so that the damage of the frame can still be
        // seen when RunFrame returns; warmUp reads it.
        foreach (BattleUnit fighter in m_fighters)
            fighter.attribute.hp = HP;
        if (hero.action.testStopAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL))
            castNextSkill();
        m_run.RunUpTo(battle.frame.currentFrame + 1);
    }

    public IdleDiagnostics CreateDiagnostics() => new(battle);

    public void Dispose() => m_run.Dispose();

    /// <summary>
    /// Keeps skills that have a template for the enemy and whose own template lies under
    /// skill/hero/.
    /// </summary>
    private static bool isHeroAttack(SkillInfoEx skill) =>
        skill.getInfo() is { templateOnEnemy.Length: > 0 } row && row.templatePath.StartsWith("skill/hero/", StringComparison.Ordinal);

    private void castNextSkill()
    {
        // The count goes up here, so the target below uses the new value: with 30 monsters the
        // first cast takes skill 0 and fighter 2, and the 30th aims at fighter 1.
        SkillInfoEx skill = m_skills[m_castCount++ % m_skills.Length];
        m_caster.apply(hero, m_fighters[1 + m_castCount % (m_fighters.Count - 1)], skill, m_context);
        hero.skill.useSkill(skill, level: 1, m_context);
    }

    private List<uint> removeMonsters()
    {
        List<uint> kinds = [];
        foreach (BattleUnit unit in battle.unitPool)
        {
            if (unit.getMonsterInfo() == null)
                continue;
            kinds.Add(unit.id);
            unit.close();
            battle.unitPool.release(unit);
        }
        return kinds;
    }

    /// <summary>
    /// Both limits are inclusive, and positions without a cell are skipped.
    /// </summary>
    private IEnumerable<VInt3> getFreePlaces()
    {
        var map = battle.mapControl.getMap();
        for (var x = 0; x <= map.getXLimit(); x++)
            for (var y = 0; y <= map.getYLimit(); y++)
                if (map.getCell(x, y) is { } cell && cell.getCellUnit() == null)
                    yield return cell.getCenterPos3();
    }

    /// <summary>Fills the pools, and makes sure that what is measured is a fight.</summary>
    private void warmUp()
    {
        (bool isHeroHit, bool isMonsterHit) = (false, false);
        for (var frame = 0; frame < WARM_UP_FRAMES; frame++)
        {
            RunFrame();
            // The next frame's refill wipes out the damage, so hits are collected frame by frame.
            isHeroHit |= isHurt(hero);
            isMonsterHit |= m_fighters.Skip(1).Any(isHurt);
        }
        if (!isHeroHit || !isMonsterHit)
            throw new InvalidOperationException("The two sides don't hit each other.");

        static bool isHurt(BattleUnit unit) => unit.attribute.hp < HP;
    }
}
