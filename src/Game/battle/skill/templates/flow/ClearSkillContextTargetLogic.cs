namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Clears the cast target in the use context, so that scripts started later have none.</summary>
[Record]
public partial class ClearSkillContextTargetLogic : SkillTemplateLogic
{
    public override void routine(Skill skill, SkillTemplate data, int deltaTime)
    {
        skill.addLog(data, "clear skill context target");
        if (skill.context.body.SKillCastTarget is { } cast)
            cast.handle = Handle.INVALID;
    }
}
