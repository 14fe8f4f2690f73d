namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives a unit a shield that lasts as long as the running buff.</summary>
[Record]
public partial class AddShieldLogic : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;
    [RowOf<SkillParamInfo>] public int MaxValueParamID; // 0 for no limit

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if ((SKILL_TYPE)skill.type != SKILL_TYPE.ST_BUFF)
            debuger.error("AddShieldLogic 不允许在非buff中使用");
        else if (findParam(paramID) != null)
            unit.shield.addShield(skill, paramID, MaxValueParamID);
    }
}
