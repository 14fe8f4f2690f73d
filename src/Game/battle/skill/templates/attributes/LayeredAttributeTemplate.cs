namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of attribute changes that are applied once, and again whenever a buff's layer changes. For a single unit.</summary>
public abstract class LayeredAttributeTemplate : AttributeTemplate
{
    public override void buildData(SkillTemplate data) => data.useSetAttributeBody();

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        SkillTemplate.BODY.SetAttribute applied = data.body.setAttribute;
        var layer = (byte)skill.getLayerIndex();
        if (layer == applied.layer || findParam(paramID) is not { } param || chooseValue(skill, param, unit) is not { } value)
            return;

        doLeave(skill, data);
        applied.layer = layer;
        applied.value = value;
        apply(skill, unit, value);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        SkillTemplate.BODY.SetAttribute applied = data.body.setAttribute;
        if (applied.layer != SkillTemplate.NONE && skill.getUnit(target) is { } unit)
            withdraw(skill, unit, applied.value);
        applied.layer = SkillTemplate.NONE; // a template that another one runs leaves more than once
    }

    /// <summary>Returns null to keep what is applied and try again on the next run.</summary>
    protected abstract int? chooseValue(Skill skill, SkillParamInfo param, BattleUnit unit);
}
