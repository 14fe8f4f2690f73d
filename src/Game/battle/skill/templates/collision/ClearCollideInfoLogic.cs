namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Empties a unit's current hits, and optionally its hit history.</summary>
[Record]
public partial class ClearCollideInfoLogic : SkillTemplateLogic
{
    public bool clearHistory;
    public bool clearCurrent; // if false, the current hits move into the history

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        CollideControl collider = unit.collider;
        skill.addLog(data, $"clear {unit} history collide info, count = {collider.collideds.Count} ");
        if (clearHistory)
            collider.collideds.Clear();
        if (!clearCurrent)
        {
            foreach (ProtoC.CollideInfo hit in collider.collides)
            {
                collider.collideds.Add(hit.target);
                skill.addLog(data, $"add {unit} history collide info:{hit.target} ");
            }
        }
        collider.clearCollides();
    }
}
