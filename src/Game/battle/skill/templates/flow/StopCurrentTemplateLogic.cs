/*
 * Looks up a template of the same skill by its index when a unit is entered and force-stops it; an
 * index that finds no template only logs an error.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Stops one template of the running skill.</summary>
[Record]
public partial class StopCurrentTemplateLogic : SkillTemplateLogic
{
    [TemplateIndex] public byte templateIndex;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.getTemplate(templateIndex) is { } other)
            other.forceStop();
        else
            debuger.error("stop wrong template. the index = {0} is not exist", templateIndex);
    }
}
