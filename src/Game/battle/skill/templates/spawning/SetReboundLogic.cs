namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Switches on or off whether a bullet bounces off walls.</summary>
[Record]
public partial class SetReboundLogic : SkillTemplateLogic
{
    public bool enable;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        skill.addLog(data, $"set bullet {unit} rebound ability");
        CollideParam param = unit.collider.param;
        param.slideWallType = (byte)(enable ? SLIDE_WALL_TYPE.SWT_REFRACTION : SLIDE_WALL_TYPE.SWT_NONE);
        if (!enable)
            param.slideWallAngle = 0; // Not saved without a slide type, so it must not come back with the next one.
    }
}
