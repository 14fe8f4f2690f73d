namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Adds a unit to another's hit history, so that it isn't hit by it.</summary>
[Record]
public partial class AddCollideInfoLogic : SkillTemplateLogic
{
    public SKILL_TARGET param;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (skill.getUnit(param) is not { } spared)
            return;
        unit.collider.collideds.Add(spared.handle);
        skill.addLog(data, $"add {spared} to {unit}'s collide history");
    }
}
