namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes the nearest unit of a type the AI's target, dead or alive and of any camp.</summary>
[Record]
public partial class AI_SelectTargetByType : AISelectTemplate
{
    public UNIT_TYPE unitType;
    public bool excludeSelf; // the search still ends at the unit itself

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.ai is not { } ai || unit.location.getCell() is not { } cell)
            return;
        foreach (BattleUnit? found in search(skill, data, unit, cell, count: 1))
        {
            if (found == null || (excludeSelf && found == unit))
                continue;
            ai.target = found.handle;
            skill.addLog(data, $"{unit} set ai target:{found}");
            return;
        }
    }

    protected override bool isCandidate(BattleUnit origin, BattleUnit candidate) => (UNIT_TYPE)candidate.type == unitType;
}
