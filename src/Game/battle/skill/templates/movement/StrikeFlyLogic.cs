namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Knocks a unit into the air, the higher the longer the template or its buff lasts.</summary>
[Record]
public partial class StrikeFlyLogic : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (BattleAction.getTotalTime_Repel(unit) == 0)
        {
            skill.addLog(data, $"skip strikeFly because {unit} repelTime = 0");
            return;
        }
        prepareFlight(skill, data, unit.location);
        int flightTime = (SKILL_TYPE)skill.type == SKILL_TYPE.ST_BUFF ? skill.body.buff.lifeTime : length;
        unit.location.upSpeed = getUpSpeed(flightTime, unit.location.gravity);
        skill.addLog(data, $"set {unit} upSpeed to {unit.location.upSpeed}");
    }

    protected virtual void prepareFlight(Skill skill, SkillTemplate data, LocationControl location) { }

    /// <summary>The unit rises for half of the flight, and its speed drops by the same factor in each frame.</summary>
    private static int getUpSpeed(int flightTime, Gravity gravity)
    {
        int speed = gravity.g;
        for (int frames = flightTime / (2 * FRAME); frames > 1; frames--)
            speed = (speed * gravity.gRate).AsInt();
        return speed;
    }
}
