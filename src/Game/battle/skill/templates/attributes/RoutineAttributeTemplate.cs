namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of attribute changes that are reconsidered every frame. For a single unit.</summary>
public abstract class RoutineAttributeTemplate : AttributeTemplate
{
    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_ROUTINE_SET_ATTRIBUTE;
        (data.body.routineSetAttribute ??= new()).value = 0;
    }

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        data.body.routineSetAttribute.value = 0;
        return true;
    }

    public override bool doRoutine(Skill skill, SkillTemplate data, int deltaTime)
    {
        if (skill.getUnit(target) is { } unit && findParam(paramID) is { } param)
            update(skill, param, unit, isAdmitted: getRoutineCount(skill, data, unit) != 0, ref data.body.routineSetAttribute.value);
        return true;
    }

    /// <summary>A fixed value stays until the skill ends.</summary>
    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (changeType != ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE && skill.getUnit(target) is { } unit)
            withdraw(skill, unit, data.body.routineSetAttribute.value);
    }

    /// <param name="isAdmitted">Whether the template's components let it run for the unit.</param>
    /// <param name="applied">The value in force.</param>
    protected abstract void update(Skill skill, SkillParamInfo param, BattleUnit unit, bool isAdmitted, ref int applied);
}
