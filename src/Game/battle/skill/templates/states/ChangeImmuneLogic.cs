namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sets whether AI can choose a unit as its target. The setting outlasts the template.</summary>
[Record]
public partial class ChangeImmuneLogic : SkillTemplateLogic
{
    public bool canBeFound;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.attribute.canFindByAI = canBeFound;
}
