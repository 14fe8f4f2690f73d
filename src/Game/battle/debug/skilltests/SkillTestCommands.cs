using brav.debug.profile;

namespace brav.vrk.battle.logic.debug.command;

/// <summary>Walks the first hero to a cell of the map.</summary>
public sealed class HeroMoveCommand(int x, int y) : HeroTestCommand
{
    public override void start()
    {
        if (findHeroes() is [var hero, ..])
        {
            m_hero = hero;
            return;
        }
        debuger.error($"{nameof(HeroMoveCommand)} needs a battle with a hero");
        finish(false);
    }

    public override void routine()
    {
        var progress = walkTo(x, y);
        if (progress != Walk.UnderWay)
            finish(progress == Walk.Arrived);
    }
}

/// <summary>Casts a skill at the dummy, and fails unless the damage lies in a range.</summary>
public sealed class TestSkillDamageCommand(int skillID, int minDamage, int maxDamage) : HeroTestCommand
{
    public override void start()
    {
        if (!tryFindHeroAndDummy() || !tryCast(skillID))
            finish(false);
    }

    public override void routine()
    {
        if (!isCastOver)
            return;

        var (damage, profile) = (damageMeter.getTotalDamage(), ProfileModule.getInstance());
        var isInRange = damage >= minDamage && damage <= maxDamage;
        if (profile.testSkillLog)
        {
            profile.startLog(PROFILE_TYPE.PT_LOG, $"skill:{skillID} ");
            profile.appendLog(isInRange ? "success,damage:{0}" : "failed,damage:{0}", damage);
            profile.finishLog();
        }
        finish(isInRange);
    }
}

/// <summary>Casts a range of skills at the dummy, first without abilities and then under every combination of a range of them.</summary>
public sealed class TestAllSkillDamageCommand(int minAbilityID, int maxAbilityID, int minskillID, int maxskillID) : HeroTestCommand
{
    /// <summary>Both coordinates of the cell that a hero who has strayed from the dummy walks towards.</summary>
    private const int HOME_CELL = 10;

    private const int DUMMY_REACH = 3;

    /// <summary>A bit for each ability of the range; counting up passes through all combinations.</summary>
    private long m_combination;

    private int m_skillOffset;

    private int abilityCount => (int)Math.Clamp((long)maxAbilityID - minAbilityID + 1, 0, 62);

    public override void start()
    {
        if (!tryFindHeroAndDummy())
        {
            finish(false);
            return;
        }
        battle.sendDebugCommand("ability show ");
        sendAbilities();
        castNext();
    }

    public override void routine()
    {
        if (!isCastOver)
            return;
        if (m_hero.location.getCell() is { } here && Utils.getCellDistance(here, m_target.location.getCell()!) < DUMMY_REACH)
        {
            stopWalking();
            castNext();
            return;
        }

        var progress = walkTo(HOME_CELL, HOME_CELL);
        if (progress != Walk.UnderWay)
            finish(progress == Walk.Arrived);
    }

    private void castNext()
    {
        if (minskillID + m_skillOffset > maxskillID)
        {
            (m_combination, m_skillOffset) = (m_combination + 1, 0);
            if (m_combination >> abilityCount != 0)
            {
                finish(true);
                return;
            }
            sendAbilities();
        }

        var skillID = minskillID + m_skillOffset++;
        debuger.log("currSkillId{0}", skillID);
        if (!tryCast(skillID))
            finish(false);
    }

    private void sendAbilities()
    {
        battle.sendDebugCommand("ability clear ");
        foreach (var bit in Enumerable.Range(0, abilityCount).Where(bit => ((m_combination >> bit) & 1) != 0))
            battle.sendDebugCommand($"ability add {minAbilityID + bit}");
    }
}
