namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes a unit forget that it has hit another one.</summary>
[Record]
public partial class RemoveCollideInfoLogic : SkillTemplateLogic
{
    public bool clearHistory;
    public bool clearCurrent;
    public SKILL_TARGET removeUnit;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (skill.getUnit(removeUnit) is not { } removed)
        {
            skill.addLog(data, $"remove collide unit:{removeUnit} failed ");
            return;
        }

        skill.addLog(data, $"remove collide unit:{removeUnit}");
        if (clearHistory)
            removeFromHistory(unit.collider.collideds, removed.handle);
        if (clearCurrent)
            removeHits(unit.collider.collides, removed.handle);
    }

    private static void removeFromHistory(List<Handle> history, Handle unit)
    {
        for (int i = history.Count - 1; i >= 0; i--)
            if (history[i] == unit)
                history.RemoveAt(i);
    }

    // The hits don't go back to their pool: the move that found them may still be reading them.
    private static void removeHits(List<ProtoC.CollideInfo> hits, Handle unit)
    {
        for (int i = hits.Count - 1; i >= 0; i--)
            if (hits[i].target == unit)
                hits.RemoveAt(i);
    }
}
