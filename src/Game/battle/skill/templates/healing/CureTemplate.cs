namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that restore an amount from a parameter row, varied at random.</summary>
[Record]
public abstract partial class CureTemplate : SkillTemplateLogic
{
    private const int REQUIRED_LISTS = 2;

    [RowOf<SkillParamInfo>] public int paramID;
    public int randomNum; // the variation in both directions, in percent

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (findParam(paramID) is not { } param)
            return;
        if (param.getListCount() < REQUIRED_LISTS)
        {
            data.forceStop();
            return;
        }

        int amount = param.getLeveledValue(skill);
        int spread = Math.Abs(percentOf(amount, randomNum));
        cure(skill, param, unit, skill.getBattle().randomGenerator.getNextRandomNumber(amount - spread, amount + spread));
    }

    protected abstract void cure(Skill skill, SkillParamInfo param, BattleUnit unit, int amount);
}
