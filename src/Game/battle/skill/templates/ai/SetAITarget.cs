namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes a unit of the skill the AI's target or friend; a missing unit clears it.</summary>
[Record]
public partial class SetAITarget : SkillTemplateLogic
{
    public SKILL_TARGET param; // AT_TARGET or AT_SUPPORT
    public SKILL_TARGET paramUnit;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.ai is not { } ai)
            return;
        BattleUnit? chosen = skill.getUnit(paramUnit);
        switch (param)
        {
            case SKILL_TARGET.AT_SUPPORT:
                ai.friend = chosen?.handle ?? Handle.INVALID;
                skill.addLog(data, $"{unit} set ai friend:{chosen}");
                break;
            case SKILL_TARGET.AT_TARGET:
                ai.target = chosen?.handle ?? Handle.INVALID;
                skill.addLog(data, $"{unit} set ai target:{chosen}");
                break;
        }
    }
}
