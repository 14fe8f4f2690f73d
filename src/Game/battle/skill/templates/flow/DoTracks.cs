namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Runs other templates of the skill once each. They enter their units again every time.</summary>
[Record]
public partial class DoTracks : SkillTemplateLogic
{
    public List<Track> templateList = [];

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        skill.addLog(data, "do tracks start");
        foreach (Track track in templateList)
        {
            skill.addLog(data, $"\t call template:{track.index}");
            skill.getTemplate(track.index)?.reenterAndRun(deltaTime);
        }
        skill.addLog(data, "do tracks end");
    }
}
