using brav.vrk.battle.logic.skill.templates;
using static ProtoC;
using static ProtoC.TEMPLATE_RUNNER_DIRECTION_TYPE;
using static ProtoC.UNIT_ACTION_TYPE;

namespace Content.Skills;

/// <summary>Refuses parameters that are well formed, but that a battle can't work with.</summary>
public static class ParameterRules
{
    /// <summary>The largest number, in either direction. Products of larger ones overflow.</summary>
    public const int MaxNumber = 10_000_000;

    /// <summary>How many scripts a template may start at once.</summary>
    private const int MaxScripts = 100;

    /// <summary>How often a template may run in one go: a short one gets all its ticks in its first frame.</summary>
    private const int MaxTicks = 1000;

    /// <summary>In thousandths of a cell.</summary>
    private const int HeroRadius = 500;

    /// <summary>Returns what is wrong with a template, a component or a part of one, or null.</summary>
    public static string? FindError(object record) => record switch
    {
        Interval range when range.min > range.max => $"the range begins at {range.min}, after its end at {range.max}",
        EtcInterval range when range.min > range.max => $"the range begins at {range.min}, after its end at {range.max}",
        DistributedInfo area when area.monsterMinNum > area.monsterMaxNum => "monsterMinNum is more than monsterMaxNum",
        ChangeMoneyLogic money when money.lowerBound < 0 || money.upperBound < money.lowerBound => "the bounds are negative or in the wrong order",
        AddAttributeTurnLogic turn when HasPermillage(turn) => "per mille isn't supported here",
        SetStateLogic { channel: >= UNIT_ACTION_CHANNEL_TYPE.UACT_COUNT } => "the action needs a channel",
        TemplateCondition.BODY.State { channel: >= (byte)UNIT_ACTION_CHANNEL_TYPE.UACT_COUNT } => "the condition needs a channel",
        SetStateLogic { caster.type: (byte)UAT_ZUANDI or (byte)UAT_XUANKONG or (byte)UAT_FUKONG } => "this template can't start that action",
        StrikeFlyLogic2 { upStayFrame: < 0 or > byte.MaxValue } => "a unit stays in the air for 0 to 255 frames",
        ChangeCurseBottleLogic { skillID: 0 } => "the bottle needs a skill, or -1 to keep the one it has",
        ChangeUnitOriginLogic { id: 0 } => "there is no unit to change into",
        BLinkLogic { steer.kind: not (TRDT_TARGET or TRDT_DIRECTION or TRDT_AREA) } => "a blink leads to a target, ahead or to an area",
        RandomPointInAreaLogic { count: > MaxScripts } or RandomPointInRangeLogic { count: > MaxScripts } => $"there are more than {MaxScripts} points",
        Metronome { body.times.times: > MaxTicks } => $"there are more than {MaxTicks} ticks",
        _ => null,
    };

    /// <summary>Returns what is wrong with the templates of one definition together, or null.</summary>
    public static string? FindError(IReadOnlyCollection<SkillTemplateBase> definition)
    {
        foreach (var warning in definition.OfType<SkillWarningPerform>().Where(warning => !IsRectangle(warning)))
            foreach (var hit in definition.OfType<HitLogic>().Where(hit => hit.target == warning.target))
                if (ReachOf(hit) + HeroRadius > warning.skillWarning.radius)
                    return $"the warning ends at {warning.skillWarning.radius}, but a hero is hit up to {ReachOf(hit) + HeroRadius}";

        // An ability can skip the time of a spell, and with it what is due by then but stands before the spell.
        var beforeSpell = definition.TakeWhile(static template => template is not SetStateLogic { caster.type: (byte)UAT_SPELL });
        if (beforeSpell.Count() < definition.Count && beforeSpell.FirstOrDefault(static template => template.time > 0) is { } late)
            return $"{late.GetType().Name} begins during the spell, so it has to stand behind its {nameof(SetStateLogic)}";
        return null;
    }

    /// <summary>Returns the first presentation template that begins after the last logic template has ended, or null. A skill ends then, a buff doesn't.</summary>
    public static SkillTemplateBase? FindUnreached(IReadOnlyCollection<SkillTemplateBase> definition)
    {
        var end = definition.Where(template => template.isLogic() && template.active != 0).Max(template => (int?)(template.time + template.length)) ?? 0;
        return definition.FirstOrDefault(template => !template.isLogic() && template.active != 0 && template.time > end);
    }

    private static bool IsRectangle(SkillWarningPerform warning) => warning.skillWarning.type == (byte)SKILL_WARNING_TYPE.RECTANGLE;

    private static int ReachOf(HitLogic hit) => hit.collider.body.circle?.radius ?? hit.collider.body.sector?.radius ?? 0;

    private static bool HasPermillage(AddAttributeTurnLogic turn) =>
        VALUE_TYPE.VT_PERMILLAGE == turn.fromValueType || VALUE_TYPE.VT_PERMILLAGE == turn.toValueType || VALUE_TYPE.VT_PERMILLAGE == turn.maxValueType;
}
