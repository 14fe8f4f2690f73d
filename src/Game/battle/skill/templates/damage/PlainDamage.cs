namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The steps of dealing a given amount, without criticals, blocks or defence.</summary>
internal static class PlainDamage
{
    /// <returns>The damage that the victim took.</returns>
    public static int deal(Skill skill, BattleUnit? attacker, BattleUnit victim, int damage, bool hidePerform, bool ignoreShield = false)
    {
        using var _ = Pooled.take(out DamageInfo info);
        info.damage = damage;
        info.attacker = attacker;
        info.isResistByAbility = skill.context.isResist;
        info.ingnorShield = ignoreShield;
        return victim.attribute.onDamage(skill, info, hidePerform);
    }

    /// <summary>Triggers the victim's abilities that react to being hit.</summary>
    public static void triggerVictimEffects(Skill skill, BattleUnit? attacker, BattleUnit victim, int taken)
    {
        if (attacker == null)
            return;
        DamageHelper.FanOfKnives(victim);
        DamageHelper.iceProtector(attacker, victim, skill);
        if (taken > 1)
            DamageHelper.bandageProtector(victim, taken);
    }

    /// <summary>Returns a unit's damage meter, or null outside the lobby.</summary>
    public static Perform_StatDamageControl? findMeter(BattleUnit victim) =>
        victim.getBattle().floor.isLobby() ? victim.getControl<Perform_StatDamageControl>() : null;
}
