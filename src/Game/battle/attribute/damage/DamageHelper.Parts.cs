/*
 * Computes the damage of a hit part by part and collects the results in the skill's damage
 * context. initCommonContext comes first and resets the values that the whole hit shares. Then
 * doDamage runs once for each part: initAtkContext clears the current part and fills in the
 * attacker's values, initDefContext adds resistance and pierce, and calcDamage lets scripts
 * intervene, applies critical, block and defence, and stores a copy. The current part is reused,
 * so its values last only until the next part starts.
 */
using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.skill.etc;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;
using static ProtoC.SkillUseContext;

namespace brav.vrk.battle.logic.core;

// A hit has one part for each damage type. A part is computed from the attacker's values, the victim's values and the
// skill's parameters. Values that apply to the whole hit are set with the first part.
public static partial class DamageHelper
{
    // The parameter lists of damage skills.
    private const int ROW_DAMAGE = 0;
    /// <summary>
    /// Flat damage for each skill level above the first.
    /// </summary>
    private const int ROW_PER_LEVEL = 1;
    private const int ROW_ATTACKER_ATTRIBUTE = 3; // each of these is followed by the list of its percentages
    private const int ROW_ATTACKER_ATTRIBUTE2 = 5;
    private const int ROW_VICTIM_ATTRIBUTE = 7;

    /// <summary>Means no attribute or no limit in a parameter list.</summary>
    private const int NOTHING = 255;

    /// <summary>Clamps a value to the limits that follow the attribute type in a parameter list.</summary>
    public static void checkLimit(ref int attribute, List<int> row)
    {
        // Entry 0 is the attribute type, 1 the minimum and 2 the maximum. With limits 10 and 50, a
        // value of 5 becomes 10 and 80 becomes 50. Either limit may be missing, and the maximum
        // wins if they contradict each other.
        if (row.Count > 1 && row[1] != NOTHING)
            attribute = Math.Max(attribute, row[1]);
        if (row.Count > 2 && row[2] != NOTHING)
            attribute = Math.Min(attribute, row[2]);
    }

    /// <summary>Starts a hit and sets the values that all of its parts share.</summary>
    /// <param name="attacker">If null, the skill's own unit is used and the hit has no critical damage.</param>
    public static void initCommonContext(
        Skill skill, uint paramID, BattleUnit? attacker, BattleUnit victim, AbilityContext? abilityContext)
    {
        BattleUnit? dealer = attacker ?? skill.getUnit(SKILL_TARGET.ST_SELF);
        if (SkillParamReader.getInstance().getItem(paramID) is not { } param || victim.isShadow() || dealer == null)
            return;

        SkillDamageContext context = skill.getUseContext().damageContext!;
        // Leaves the decision to the first part that reaches calcDamage. The parts after it reuse
        // the result.
        context.isCritical = CRITICALSTATE_TYPE.CST_NOTSET;
        context.isBlock = false;
        context.isResist = false;
        context.skillEnhanceDamage = 0;
        context.finalDamagePercent = 0;
        context.finalDamageNumber = 0;
        // The rate from both units is the starting value, which the dealer's abilities may change.
        context.criticalRate = dealer.ability.getAbilityValue(
            ABILITY_TYPE.AT_CRITICAL_RATE, getCriticalRate(dealer, victim), skill, autoReduce: false, abilityContext);
        context.criticalDamage = attacker?.ability.getAbilityValue(
            ABILITY_TYPE.AT_CRITICAL_DAMAGE, get(attacker, CRIT_DMAGE), skill, autoReduce: true, abilityContext) ?? 0;
        context.subCrticalDmg = get(victim, CRIT_RESIST);

        int layer = skill.getLayerIndex();
        context.extDamage1 = getExtraDamage(param, ROW_ATTACKER_ATTRIBUTE, attacker, layer);
        context.extDamage2 = getExtraDamage(param, ROW_ATTACKER_ATTRIBUTE2, attacker, layer);
        // The victim's attribute raises the damage here, but only if there is an attacker.
        context.extDamage3 = attacker == null ? 0 : getExtraDamage(param, ROW_VICTIM_ATTRIBUTE, victim, layer);
    }

    /// <summary>Computes one part and adds it to the hit.</summary>
    /// <param name="attacker">If null, nothing is added.</param>
    public static void doDamage(
        Skill skill, uint paramID, BattleUnit? attacker, BattleUnit victim, SKILL_DAMAGE_TYPE damageType,
        SKILL_ATTACK_TYPE attackType, AbilityContext? abilityContext, bool isMainWeapon, bool forbidDefense)
    {
        if (attacker == null)
            return;
        // Must come before initDefContext, because it clears the part and would wipe the
        // resistance and pierce.
        initAtkContext(skill, paramID, attacker, victim, damageType, attackType, abilityContext, isMainWeapon);
        initDefContext(skill, attacker, victim, damageType);
        calcDamage(skill, attacker, victim, attackType, abilityContext, forbidDefense);
    }

    /// <summary>Fills the attacker's side of a part.</summary>
    public static void initAtkContext(
        Skill skill, uint paramID, BattleUnit attacker, BattleUnit victim, SKILL_DAMAGE_TYPE damageType,
        SKILL_ATTACK_TYPE attackType, AbilityContext? abilityContext, bool isMainWeapon)
    {
        if (SkillParamReader.getInstance().getItem(paramID) is not { } param || victim.isShadow())
            return;

        SkillDamageContext context = skill.getUseContext().damageContext!;
        SkillDamage part = context.currentDamage;
        int layer = skill.getLayerIndex();
        part.clear();
        part.type = (byte)damageType;
        // A skill at level 1 gets nothing: 10 per level gives 30 at level 4.
        part.damageRatebyLv = param.getValue(ROW_PER_LEVEL, layer) * (skill.getLevel() - 1);
        switch (attackType)
        {
            case SKILL_ATTACK_TYPE.SAT_WEAPON_PHYSICAL:
                // The enhancement counts twice for weapons.
                context.skillEnhanceDamage += 2 * attacker.skill.getSkillEnhanceDamage(skill.getOriginConfigID());
                int damage = rollWeapon(skill, attacker, abilityContext, isMainWeapon);
                // An attacker with this ability can't be blocked by a weapon hit.
                bool isMaster = attacker.ability.findAbilityByType(ABILITY_TYPE.AT_WEAPONS_MASTER, autoReduce: true, skill: null) != null;
                rollBlock(skill, attacker, victim, context, abilityContext, canBlock: !isMaster);
                part.attributeValue = damage;
                // Multiplying by 1000 brings the percentage to the scale of FULL_RATE. It is
                // applied to the weapon roll in calcDamage.
                part.configPercent = param.getValue(ROW_DAMAGE, layer) * 1000;
                break;

            case SKILL_ATTACK_TYPE.SAT_ELEMENT:
                // Reads the first entry whatever the layer, unlike the other attack types.
                part.configPercent = param.getValue(ROW_DAMAGE, 0) * 1000;
                // Physical and out-of-range types have no element attributes, so the part gets no
                // rolled value.
                if (damageType is <= SKILL_DAMAGE_TYPE.SDT_PHYSICAL or >= SKILL_DAMAGE_TYPE.SDT_COUNT)
                    break;
                // The entries are the attributes for the minimum damage, the maximum damage and
                // the percentage increase.
                BATTLE_ATTRIBUTE_TYPE[] element = AttributeControl.elementDamageType[(int)damageType];
                part.attributeValue = rollBetween(skill, get(attacker, element[0]), get(attacker, element[1]));
                part.extraMagicValue = get(attacker, element[2]);
                break;

            case SKILL_ATTACK_TYPE.SAT_MAGIC_ELEMENT:
                context.skillEnhanceDamage += attacker.skill.getSkillEnhanceDamage(skill.getOriginConfigID());
                // Remains in use for damage without an element, so strength then takes the place
                // of the elemental increase.
                var increase = STRENGTH;
                getAttributeTypeByDamageType(damageType, ref increase);
                part.extraMagicValue = get(attacker, increase);
                // Magic is the reverse of weapons: it can be blocked only if the victim has an
                // ability for it.
                bool canBlock = victim.ability.findAbilityByType(ABILITY_TYPE.AT_BLOCK_MAGIC_DAMAGE, autoReduce: true, skill: null) != null;
                rollBlock(skill, attacker, victim, context, abilityContext, canBlock);
                part.configValue = param.getValue(ROW_DAMAGE, layer);
                // The base is the flat value from the parameters. FULL_RATE keeps it whole, and
                // the attribute adds its percentage on top.
                part.attributePercent = get(attacker, MAGIC_DMG) * 1000 + FULL_RATE;
                break;
        }
    }

    /// <summary>Fills the victim's side of a part.</summary>
    public static void initDefContext(Skill skill, BattleUnit attacker, BattleUnit victim, SKILL_DAMAGE_TYPE damageType)
    {
        // Guards the two tables, which have one entry for each damage type below SDT_COUNT.
        if (damageType >= SKILL_DAMAGE_TYPE.SDT_COUNT)
            return;
        SkillDamage part = skill.getUseContext().damageContext!.currentDamage;
        part.resist = get(victim, g_resistTypes[(int)damageType]);
        part.pierce = get(attacker, g_pierceTypes[(int)damageType]);
    }

    /// <summary>Computes the damage of the current part and adds it to the hit.</summary>
    public static void calcDamage(
        Skill skill, BattleUnit attacker, BattleUnit victim, SKILL_ATTACK_TYPE attackType, AbilityContext? abilityContext,
        bool forbidDefense)
    {
        SkillDamageContext context = skill.getUseContext().damageContext!;
        SkillDamage part = context.currentDamage;
        // Has to run before the part is read below, because scripts can still change its values
        // and extra rates.
        runBeforeCalculation(skill, attacker, victim, abilityContext, context);

        // One draw decides for the whole hit, so its parts are either all critical or all normal.
        if (context.isCritical == CRITICALSTATE_TYPE.CST_NOTSET)
            context.isCritical = isHit(skill.getBattle().randomGenerator, context.criticalRate, FULL_RATE, TRY_RANDOM_TYPE.TRT_CRITICAL)
                ? CRITICALSTATE_TYPE.CST_ISCIRTICAL
                : CRITICALSTATE_TYPE.CST_NOTCRITICAL;
        if (context.isCritical == CRITICALSTATE_TYPE.CST_NOTCRITICAL)
        {
            // FULL_RATE multiplies by one. The victim's critical resistance is dropped too, or
            // getDef would count it against a normal hit.
            context.criticalDamage = FULL_RATE;
            context.subCrticalDmg = 0;
        }
        // The extra rates are factors: FULL_RATE changes nothing and half of it halves the value.
        context.criticalDamage = scale(context.criticalDamage, part.extraCriticalDamage);

        // Calculated as a long because the product with the rates can exceed an int.
        long damage = (long)(part.attributeValue + part.configValue) * (part.attributePercent + part.configPercent) / FULL_RATE;
        // These flat amounts belong to the hit and not to an element, so element parts leave them
        // out.
        if (attackType != SKILL_ATTACK_TYPE.SAT_ELEMENT)
            damage += (long)context.skillEnhanceDamage + context.extDamage1 + context.extDamage2 + context.extDamage3;
        // Added after the skill's percentage but before the increase and the critical factor, so
        // only those two scale it.
        damage += part.damageRatebyLv;
        damage = damage * (part.extraMagicValue + FULL_RATE) / FULL_RATE;
        // Block comes off after the critical factor: 100 damage doubled with a block of 30 leaves
        // 170, not 140. The next line stops a larger block from making the damage negative.
        int attack = (int)(context.criticalDamage * damage / FULL_RATE) - part.blockValue;
        attack = Math.Max(0, scale(attack, part.extraAttackRate));
        // Without defence, getDef isn't called at all, so there is no resistance draw and isResist
        // stays as it was.
        part.damage = forbidDefense
            ? attack
            : getDamage(attack, scale(getDef(skill, attacker, victim, abilityContext), part.extraDefendRate));

        // The list needs its own copy, since the next part clears and overwrites the current one.
        // The copy isn't released here because the list keeps it.
        SkillDamage done = ClassObjectPool<SkillDamage>.getInstance().get();
        done.copyfrom(part);
        context.damages.Add(done);
    }

    /// <summary>Returns the attribute that increases a damage type, or the given default if there is none.</summary>
    public static void getAttributeTypeByDamageType(SKILL_DAMAGE_TYPE damageType, ref BATTLE_ATTRIBUTE_TYPE attributeType)
    {
        // Works by offset, so the elements must have the same order without gaps in both enums.
        // The reverse method below relies on this too.
        if (damageType is > SKILL_DAMAGE_TYPE.SDT_PHYSICAL and < SKILL_DAMAGE_TYPE.SDT_COUNT)
            attributeType = FLAME_DMG_INCREASE + (damageType - SKILL_DAMAGE_TYPE.SDT_FLAME);
    }

    /// <summary>Returns the damage type that an attribute increases, or the given default if there is none.</summary>
    public static void getDamageTypeByAttributeType(ref SKILL_DAMAGE_TYPE damageType, BATTLE_ATTRIBUTE_TYPE attributeType)
    {
        if (attributeType is >= FLAME_DMG_INCREASE and <= DARK_DMG_INCREASE)
            damageType = (SKILL_DAMAGE_TYPE)(attributeType - FLAME_DMG_INCREASE + (int)SKILL_DAMAGE_TYPE.SDT_FLAME);
    }

    /// <summary>
    /// Returns a percentage of one attribute after its limits: 200 capped at 150 with 20 percent
    /// gives 30. The percentages are in the next row, one for each layer.
    /// </summary>
    private static int getExtraDamage(SkillParamInfo param, int row, BattleUnit? unit, int layer)
    {
        if (unit == null || param.getAttributeType(row, 0) is not { } type)
            return 0;
        int value = get(unit, type);
        checkLimit(ref value, param.paramList[row].paramListItems);
        return value * param.getValue(row + 1, layer) / 100;
    }

    /// <summary>
    /// The off-hand has its own minimum and maximum. Abilities change the rolled value, not the
    /// range.
    /// </summary>
    private static int rollWeapon(Skill skill, BattleUnit attacker, AbilityContext? abilityContext, bool isMainWeapon)
    {
        int damage = rollBetween(
            skill,
            get(attacker, isMainWeapon ? PHYSICAL_MIN_DMG : PHYSICAL_MIN_DMG2),
            get(attacker, isMainWeapon ? PHYSICAL_MAX_DMG : PHYSICAL_MAX_DMG2));
        return attacker.ability.getAbilityValue(ABILITY_TYPE.AT_PHYSICAL_DAMAGE, damage, skill, autoReduce: true, abilityContext);
    }

    /// <summary>A modifier on only one end of the range can move it past the other end.</summary>
    private static int rollBetween(Skill skill, int min, int max) =>
        skill.getBattle().randomGenerator.getNextRandomNumber(min, Math.Max(min, max));

    /// <summary>Blocking subtracts a fixed amount from hits that come from the front.</summary>
    private static void rollBlock(
        Skill skill, BattleUnit attacker, BattleUnit victim, SkillDamageContext context, AbilityContext? abilityContext, bool canBlock)
    {
        // Clears the result of an earlier part, so that each return below means "not blocked".
        context.currentDamage.blockValue = 0;
        context.isBlock = false;
        // The order matters for the random sequence: no draw is made if blocking is impossible,
        // but a hit from behind still uses one. A unit that hits itself skips the direction test.
        if (!canBlock
            || !isHit(skill.getBattle().randomGenerator, get(victim, RESIST_RATE), 100, TRY_RANDOM_TYPE.TRT_NOTPRINT)
            || (attacker != victim && !isFrontHit(attacker, victim)))
            return;

        int amount = get(victim, RESIST_VALUE);
        context.currentDamage.blockValue = amount;
        // A block that takes nothing off isn't flagged, although the effects below still run.
        context.isBlock = amount >= 1;
        ResistRecoverMp(victim);
        if (victim.ability.findAbilityByType(ABILITY_TYPE.AT_RESIST, autoReduce: true, skill) != null)
            victim.ability.tryUseSkillCombinByAbility(
                skill.getOriginInfo()?.getInfo(), ABILITY_TYPE.AT_RESIST, abilityContext, skillContext: null);
    }

    /// <summary>Scripts of both sides may still change the part.</summary>
    private static void runBeforeCalculation(
        Skill skill, BattleUnit attacker, BattleUnit victim, AbilityContext? abilityContext, SkillDamageContext damageContext)
    {
        SkillUseContext context = ClassObjectPool<SkillUseContext>.getInstance().get();
        using var _ = Pooled.take(out DamageInfo damageInfo);
        damageInfo.damageContext = skill.getUseContext().damageInfo?.damageContext;
        // Shares the hit's own damage context, so what a script changes there is seen by
        // calcDamage.
        context.damageContext = damageContext;
        context.damageInfo = damageInfo;

        SkillInfo? origin = skill.getOriginInfo()?.getInfo();
        // The attacker's scripts run first, so the victim's scripts see their changes.
        attacker.ability.tryUseSkillCombinByAbility(
            origin, ABILITY_TYPE.AT_ATTACKER_BEFORE_CALC_DAMAGE_RATE_USECOMBINE, abilityContext, context);
        victim.ability.tryUseSkillCombinByAbility(
            origin, ABILITY_TYPE.AT_VICTIM_BEFORE_CALC_DAMAGE_RATE_USECOMBINE, abilityContext, context);

        // Released only after both sides have run, because they use the same context.
        ClassObjectPool<SkillUseContext>.getInstance().release(context);
    }

    /// <summary>
    /// Returns a signed value, so that subtracting one attribute from another can go below zero
    /// instead of wrapping around.
    /// </summary>
    private static int get(BattleUnit unit, BATTLE_ATTRIBUTE_TYPE type) => (int)unit.attribute.getRunAttribute(type);

    /// <summary>
    /// Multiplies as a long and rounds toward zero. A rate of FULL_RATE returns the value
    /// unchanged.
    /// </summary>
    private static int scale(int value, int rate) => (int)((long)rate * value / FULL_RATE);
}
