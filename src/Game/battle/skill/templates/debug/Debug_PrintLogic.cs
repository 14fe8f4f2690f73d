namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Does nothing. Carries a note in a definition file.</summary>
[Record]
public partial class Debug_PrintLogic : SkillTemplateLogic
{
    public string info = "";
}
