/*
 * Spends the layers once, on entry, and passes what triggerTag returns to the log that AddTagLogic
 * provides.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Uses up layers of a unit's tag.</summary>
[Record]
public partial class TriggerTagLogic : SkillTemplateLogic
{
    public string name = "";
    public int layer = 1;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        AddTagLogic.log(skill, data, unit, "trigger", name, unit.attribute.triggerTag(name, layer));
}
