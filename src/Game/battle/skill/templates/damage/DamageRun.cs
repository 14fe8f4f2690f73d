using brav.vrk.battle.logic.ability;
using static ProtoC.ABILITY_TYPE;
using static ProtoC.SKILL_DAMAGE_TYPE;
using static ProtoC.SkillUseContext;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// One hit on one victim, from its formula to its after-effects. The damage templates call these steps in their own order.
/// Pooled: the skill's use context carries the damage context from <see cref="open"/> until the run is released.
/// </summary>
public sealed class DamageRun : IClassObject
{
    private readonly AbilityContext m_abilityContext = new();
    private readonly int[] m_damageByType = new int[(int)SDT_COUNT];
    private SkillDamageContext? m_outerContext;
    private int m_total;

    public Skill skill { get; private set; }

    public BattleUnit? attacker { get; private set; }

    public BattleUnit victim { get; private set; }

    public SkillDamageContext context { get; } = new();

    /// <summary>The attacker, or the skill's own unit if there is none.</summary>
    public BattleUnit? dealer { get; private set; }

    public void open(Skill skill, BattleUnit? attacker, BattleUnit victim, DAMAGE_LOGIC_TYPE type)
    {
        this.skill = m_abilityContext.skill = skill;
        this.attacker = m_abilityContext.attacker = attacker;
        this.victim = m_abilityContext.defender = victim;
        dealer = attacker ?? skill.getUnit(SKILL_TARGET.ST_SELF);
        context.damageLogicType = type;
        context.skillEnhanceDamage = 0;
        m_outerContext = skill.context.damageContext;
        skill.context.damageContext = context;
    }

    void IClassObject.onClassObjectRelease()
    {
        skill.context.damageContext = m_outerContext;
        context.clear();
        m_abilityContext.clear();
    }

    /// <summary>Fills the values that all parts of a formula share.</summary>
    public void beginFormula(int paramID, BattleUnit? from) =>
        DamageHelper.initCommonContext(skill, (uint)paramID, from, victim, m_abilityContext);

    public void addPart(int paramID, SKILL_DAMAGE_TYPE type, SKILL_ATTACK_TYPE attackType, bool isMainWeapon, bool forbidDefense) =>
        DamageHelper.doDamage(skill, (uint)paramID, dealer, victim, type, attackType, m_abilityContext, isMainWeapon, forbidDefense);

    public void addWeaponPart(int paramID, SKILL_DAMAGE_TYPE type, bool isMainWeapon, bool forbidDefense)
    {
        SKILL_ATTACK_TYPE attackType = type == SDT_PHYSICAL ? SKILL_ATTACK_TYPE.SAT_WEAPON_PHYSICAL : SKILL_ATTACK_TYPE.SAT_ELEMENT;
        addPart(paramID, type, attackType, isMainWeapon, forbidDefense);
    }

    /// <summary>Sums the parts. The attacker's scripts can still change them; the victim's run after the sum.</summary>
    /// <param name="withDamageInfo">Whether the scripts get a damage info.</param>
    public int sumParts(ABILITY_TYPE victimHook, bool withDamageInfo)
    {
        runHook(attacker, AT_BEFORE_CALC_TOTAL_DAMAGE_RATE_USECOMBINE, withDamageInfo ? 0 : null);

        Array.Clear(m_damageByType);
        m_total = 0;
        context.isBlock = false;
        for (var i = 0; i < context.damages.Count; i++)
        {
            SkillDamage part = context.damages[i]!;
            if (part.type < m_damageByType.Length) // a definition can name SDT_COUNT
                m_damageByType[part.type] += part.damage;
            m_total += part.damage;
            context.isBlock |= part.blockValue != 0;
        }

        runHook(victim, victimHook, withDamageInfo ? m_total : null);
        return m_total;
    }

    public int applyAttackerAbilities(int damage) =>
        attacker == null ? damage : DamageHelper.AddFinalDamageByAbility(attacker, victim, skill, damage, m_abilityContext);

    /// <param name="hpType">The attribute of which an ability may cap a hit at a percentage.</param>
    public int applyVictimAbilities(int damage, BATTLE_ATTRIBUTE_TYPE hpType)
    {
        AbilityControl ability = victim.ability;
        damage = ability.getAbilityValue(AT_BEAR_DAMAGE, damage, skill, autoReduce: true, m_abilityContext);
        if (ability.findAbilityByType(AT_MAX_HP_DAMAGE, autoReduce: false, skill) == null)
            return damage;
        int percent = ability.getAbilityValue(AT_MAX_HP_DAMAGE, 100, skill, autoReduce: true, m_abilityContext);
        return percent == 100 ? damage : (int)Math.Min(damage, victim.attribute.getRunAttribute(hpType) * percent / 100);
    }

    public int applyDamageRate(int damage) => (int)((long)skill.context.damageRate * damage / 100);

    /// <summary>Runs the attacker's damage-value scripts with a chance of <paramref name="damage"/> in <paramref name="hp"/>.</summary>
    /// <returns>False if there is an attacker and the victim is dead afterwards, which ends the hit.</returns>
    public bool runValueHook(int damage, long hp)
    {
        if (attacker == null)
            return true;
        if (DamageHelper.isHit(skill.getBattle().randomGenerator, damage, Math.Max(1, hp), DamageHelper.TRY_RANDOM_TYPE.TRT_NOTPRINT))
            runHook(attacker, AT_DAMAGE_VALUE_RATE_USE_COMBINE, damage);
        return !victim.isDead();
    }

    public void triggerCriticalEffects()
    {
        if (attacker == null || context.isCritical != CRITICALSTATE_TYPE.CST_ISCIRTICAL)
            return;
        DamageHelper.crticalRecoverHP(attacker, skill);
        DamageHelper.crticalRecoverMP(attacker, skill);
        DamageHelper.onCrtical(attacker, skill);
    }

    /// <summary>Gives the attacker's ignite, freeze or shock abilities their chance.</summary>
    public void triggerElementEffects(SKILL_DAMAGE_TYPE type, int damage)
    {
        if (attacker == null)
            return;
        switch (type)
        {
            case SDT_FLAME:
                DamageHelper.burn(damage, attacker, victim, skill);
                break;
            case SDT_FREEZE:
                DamageHelper.frozen(attacker, victim, skill, damage);
                DamageHelper.frozen2(attacker, victim, skill);
                break;
            case SDT_FLASH:
                DamageHelper.electricShock(attacker, victim, skill);
                break;
        }
    }

    /// <summary>Triggers the effects of each element in the hit, with that element's share of the damage.</summary>
    public void triggerElementEffectsByShare(int damage)
    {
        for (SKILL_DAMAGE_TYPE type = SDT_FLAME; type <= SDT_FLASH; type++)
            if (m_damageByType[(int)type] is not 0 and var part)
                triggerElementEffects(type, (int)((long)part * damage).over(m_total));
    }

    /// <summary>Applies the result of a formula and leaves it in the use context for later templates.</summary>
    public void applyFormula(int damage, BattleUnit? credited, bool isResist, bool canMakeAreaDamage, bool hidePerform)
    {
        skill.context.damage = damage;
        using var _ = Pooled.take(out DamageInfo info);
        info.damage = damage;
        info.isCritical = context.isCritical == CRITICALSTATE_TYPE.CST_ISCIRTICAL;
        info.isResist = isResist;
        info.isBlock = context.isBlock;
        info.isResistByAbility = skill.context.isResist;
        info.attacker = credited;
        info.canMakeAreaDamage = canMakeAreaDamage;
        int taken = victim.attribute.onDamage(skill, info, hidePerform);

        if (m_total != 0 && skill.getBattle().floor.isLobby())
            DamageHelper.saveStatDamage(victim, m_damageByType, taken, m_total);
        PlainDamage.triggerVictimEffects(skill, attacker, victim, taken);
    }

    /// <param name="infoDamage">The damage of the damage info that the scripts get; null for no damage info.</param>
    private void runHook(BattleUnit? unit, ABILITY_TYPE type, int? infoDamage)
    {
        if (unit == null)
            return;
        using var contextLease = Pooled.take(out SkillUseContext useContext);
        using var infoLease = Pooled.take(out DamageInfo info);
        info.damageContext = useContext.damageContext = context;
        info.damage = infoDamage ?? 0;
        useContext.damageInfo = infoDamage == null ? null : info;
        unit.ability.tryUseSkillCombinByAbility(skill.getOriginConfig(), type, m_abilityContext, useContext);
    }
}
