namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that use the full damage formula, with criticals, blocks and defence.</summary>
public abstract class FormulaDamageTemplate : DamageTemplate
{
    /// <summary>The list whose first item is the attribute that increases the hit's element.</summary>
    protected const int ELEMENT_LIST = 2;

    private const int REQUIRED_LISTS = 9;

    protected abstract SkillUseContext.DAMAGE_LOGIC_TYPE logicType { get; }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (findParam(paramID) is not { } param || unit.isShadow())
            return;
        if (param.getListCount() < REQUIRED_LISTS)
        {
            data.forceStop();
            return;
        }

        using var _ = Pooled.take(out DamageRun hit);
        hit.open(skill, skill.getUnit(attacker), unit, logicType);
        if (hit.dealer != null)
            deal(hit, param);
    }

    protected abstract void deal(DamageRun hit, SkillParamInfo param);
}
