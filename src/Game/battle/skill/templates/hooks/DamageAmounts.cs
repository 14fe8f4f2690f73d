namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Reads the amounts of a hit from a script's use context. Null means that the amount isn't available.</summary>
internal static class DamageAmounts
{
    /// <summary>Reads from the damage info that the script was started with.</summary>
    public static int? ofDamageInfo(Skill skill, SKILL_CONTEXT_TYPE type) => type switch
    {
        SKILL_CONTEXT_TYPE.SCT_TOTALDAMAGE => skill.context.damageInfo?.damage,
        SKILL_CONTEXT_TYPE.SCT_TOTALNODEFDAMAGE => skill.context.damageInfo?.damageContext?.getTotalAtkDamage(skill),
        _ => 0,
    };

    /// <summary>Reads from the use context itself and from its open damage context.</summary>
    public static int? ofUseContext(Skill skill, SKILL_CONTEXT_TYPE type) => type switch
    {
        SKILL_CONTEXT_TYPE.SCT_TOTALDAMAGE => skill.context.damage,
        SKILL_CONTEXT_TYPE.SCT_TOTALNODEFDAMAGE => skill.context.damageContext?.getTotalAtkDamage(skill),
        _ => 0,
    };
}
