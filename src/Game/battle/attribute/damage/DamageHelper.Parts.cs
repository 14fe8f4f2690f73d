using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.skill.etc;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;
using static ProtoC.SkillUseContext;

namespace brav.vrk.battle.logic.core;

// A hit is made of parts, one for each kind of damage. A part is worked out from the attacker's side, the victim's side
// and the numbers of the skill; what holds for the whole hit is settled with the first part.
public static partial class DamageHelper
{
    // The rows of numbers that damage skills have.
    private const int ROW_DAMAGE = 0;
    private const int ROW_PER_LEVEL = 1;
    private const int ROW_ATTACKER_ATTRIBUTE = 3; // each of these is followed by the row of its percentages
    private const int ROW_ATTACKER_ATTRIBUTE2 = 5;
    private const int ROW_VICTIM_ATTRIBUTE = 7;

    /// <summary>Stands for no attribute or no limit in a row.</summary>
    private const int NOTHING = 255;

    /// <summary>Keeps a value within the limits that a row has behind the attribute's type.</summary>
    public static void checkLimit(ref int attribute, List<int> row)
    {
        if (row.Count > 1 && row[1] != NOTHING)
            attribute = Math.Max(attribute, row[1]);
        if (row.Count > 2 && row[2] != NOTHING)
            attribute = Math.Min(attribute, row[2]);
    }

    /// <summary>Begins a hit: fills what holds for all of its parts.</summary>
    /// <param name="attacker">The skill's own unit stands in for a missing one, but such a hit has no critical damage.</param>
    public static void initCommonContext(
        Skill skill, uint paramID, BattleUnit? attacker, BattleUnit victim, AbilityContext? abilityContext)
    {
        BattleUnit? dealer = attacker ?? skill.getUnit(SKILL_TARGET.ST_SELF);
        if (SkillParamReader.getInstance().getItem(paramID) is not { } param || victim.isShadow() || dealer == null)
            return;

        SkillDamageContext context = skill.getUseContext().damageContext!;
        context.isCritical = CRITICALSTATE_TYPE.CST_NOTSET;
        context.isBlock = false;
        context.isResist = false;
        context.skillEnhanceDamage = 0;
        context.finalDamagePercent = 0;
        context.finalDamageNumber = 0;
        context.criticalRate = dealer.ability.getAbilityValue(
            ABILITY_TYPE.AT_CRITICAL_RATE, getCriticalRate(dealer, victim), skill, autoReduce: false, abilityContext);
        context.criticalDamage = attacker?.ability.getAbilityValue(
            ABILITY_TYPE.AT_CRITICAL_DAMAGE, get(attacker, CRIT_DMAGE), skill, autoReduce: true, abilityContext) ?? 0;
        context.subCrticalDmg = get(victim, CRIT_RESIST);

        int layer = skill.getLayerIndex();
        context.extDamage1 = getExtraDamage(param, ROW_ATTACKER_ATTRIBUTE, attacker, layer);
        context.extDamage2 = getExtraDamage(param, ROW_ATTACKER_ATTRIBUTE2, attacker, layer);
        context.extDamage3 = attacker == null ? 0 : getExtraDamage(param, ROW_VICTIM_ATTRIBUTE, victim, layer);
    }

    /// <summary>Works out one part and adds it to those of the hit.</summary>
    /// <param name="attacker">Without one there is no part.</param>
    public static void doDamage(
        Skill skill, uint paramID, BattleUnit? attacker, BattleUnit victim, SKILL_DAMAGE_TYPE damageType,
        SKILL_ATTACK_TYPE attackType, AbilityContext? abilityContext, bool isMainWeapon, bool forbidDefense)
    {
        if (attacker == null)
            return;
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
        part.damageRatebyLv = param.getValue(ROW_PER_LEVEL, layer) * (skill.getLevel() - 1);
        switch (attackType)
        {
            case SKILL_ATTACK_TYPE.SAT_WEAPON_PHYSICAL:
                // The enhancement counts twice for weapons.
                context.skillEnhanceDamage += 2 * attacker.skill.getSkillEnhanceDamage(skill.getOriginConfigID());
                int damage = rollWeapon(skill, attacker, abilityContext, isMainWeapon);
                bool isMaster = attacker.ability.findAbilityByType(ABILITY_TYPE.AT_WEAPONS_MASTER, autoReduce: true, skill: null) != null;
                rollBlock(skill, attacker, victim, context, abilityContext, canBlock: !isMaster);
                part.attributeValue = damage;
                part.configPercent = param.getValue(ROW_DAMAGE, layer) * 1000;
                break;

            case SKILL_ATTACK_TYPE.SAT_ELEMENT:
                part.configPercent = param.getValue(ROW_DAMAGE, 0) * 1000;
                if (damageType is <= SKILL_DAMAGE_TYPE.SDT_PHYSICAL or >= SKILL_DAMAGE_TYPE.SDT_COUNT)
                    break;
                BATTLE_ATTRIBUTE_TYPE[] element = AttributeControl.elementDamageType[(int)damageType];
                part.attributeValue = rollBetween(skill, get(attacker, element[0]), get(attacker, element[1]));
                part.extraMagicValue = get(attacker, element[2]);
                break;

            case SKILL_ATTACK_TYPE.SAT_MAGIC_ELEMENT:
                context.skillEnhanceDamage += attacker.skill.getSkillEnhanceDamage(skill.getOriginConfigID());
                var increase = STRENGTH;
                getAttributeTypeByDamageType(damageType, ref increase);
                part.extraMagicValue = get(attacker, increase);
                bool canBlock = victim.ability.findAbilityByType(ABILITY_TYPE.AT_BLOCK_MAGIC_DAMAGE, autoReduce: true, skill: null) != null;
                rollBlock(skill, attacker, victim, context, abilityContext, canBlock);
                part.configValue = param.getValue(ROW_DAMAGE, layer);
                part.attributePercent = get(attacker, MAGIC_DMG) * 1000 + FULL_RATE;
                break;
        }
    }

    /// <summary>Fills the victim's side of a part.</summary>
    public static void initDefContext(Skill skill, BattleUnit attacker, BattleUnit victim, SKILL_DAMAGE_TYPE damageType)
    {
        if (damageType >= SKILL_DAMAGE_TYPE.SDT_COUNT)
            return;
        SkillDamage part = skill.getUseContext().damageContext!.currentDamage;
        part.resist = get(victim, g_resistTypes[(int)damageType]);
        part.pierce = get(attacker, g_pierceTypes[(int)damageType]);
    }

    /// <summary>Works out what the current part comes to and adds it to those of the hit.</summary>
    public static void calcDamage(
        Skill skill, BattleUnit attacker, BattleUnit victim, SKILL_ATTACK_TYPE attackType, AbilityContext? abilityContext,
        bool forbidDefense)
    {
        SkillDamageContext context = skill.getUseContext().damageContext!;
        SkillDamage part = context.currentDamage;
        runBeforeCalculation(skill, attacker, victim, abilityContext, context);

        if (context.isCritical == CRITICALSTATE_TYPE.CST_NOTSET)
            context.isCritical = isHit(skill.getBattle().randomGenerator, context.criticalRate, FULL_RATE, TRY_RANDOM_TYPE.TRT_CRITICAL)
                ? CRITICALSTATE_TYPE.CST_ISCIRTICAL
                : CRITICALSTATE_TYPE.CST_NOTCRITICAL;
        if (context.isCritical == CRITICALSTATE_TYPE.CST_NOTCRITICAL)
        {
            context.criticalDamage = FULL_RATE;
            context.subCrticalDmg = 0;
        }
        context.criticalDamage = scale(context.criticalDamage, part.extraCriticalDamage);

        long damage = (long)(part.attributeValue + part.configValue) * (part.attributePercent + part.configPercent) / FULL_RATE;
        if (attackType != SKILL_ATTACK_TYPE.SAT_ELEMENT)
            damage += (long)context.skillEnhanceDamage + context.extDamage1 + context.extDamage2 + context.extDamage3;
        damage += part.damageRatebyLv;
        damage = damage * (part.extraMagicValue + FULL_RATE) / FULL_RATE;
        int attack = (int)(context.criticalDamage * damage / FULL_RATE) - part.blockValue;
        attack = Math.Max(0, scale(attack, part.extraAttackRate));
        part.damage = forbidDefense
            ? attack
            : getDamage(attack, scale(getDef(skill, attacker, victim, abilityContext), part.extraDefendRate));

        SkillDamage done = ClassObjectPool<SkillDamage>.getInstance().get();
        done.copyfrom(part);
        context.damages.Add(done);
    }

    /// <summary>The attribute that increases damages of a type; what has none leaves the given one.</summary>
    public static void getAttributeTypeByDamageType(SKILL_DAMAGE_TYPE damageType, ref BATTLE_ATTRIBUTE_TYPE attributeType)
    {
        if (damageType is > SKILL_DAMAGE_TYPE.SDT_PHYSICAL and < SKILL_DAMAGE_TYPE.SDT_COUNT)
            attributeType = FLAME_DMG_INCREASE + (damageType - SKILL_DAMAGE_TYPE.SDT_FLAME);
    }

    /// <summary>The type of the damages that an attribute increases; what increases none leaves the given one.</summary>
    public static void getDamageTypeByAttributeType(ref SKILL_DAMAGE_TYPE damageType, BATTLE_ATTRIBUTE_TYPE attributeType)
    {
        if (attributeType is >= FLAME_DMG_INCREASE and <= DARK_DMG_INCREASE)
            damageType = (SKILL_DAMAGE_TYPE)(attributeType - FLAME_DMG_INCREASE + (int)SKILL_DAMAGE_TYPE.SDT_FLAME);
    }

    private static int getExtraDamage(SkillParamInfo param, int row, BattleUnit? unit, int layer)
    {
        if (unit == null || param.getAttributeType(row, 0) is not { } type)
            return 0;
        int value = get(unit, type);
        checkLimit(ref value, param.paramList[row].paramListItems);
        return value * param.getValue(row + 1, layer) / 100;
    }

    private static int rollWeapon(Skill skill, BattleUnit attacker, AbilityContext? abilityContext, bool isMainWeapon)
    {
        int damage = rollBetween(
            skill,
            get(attacker, isMainWeapon ? PHYSICAL_MIN_DMG : PHYSICAL_MIN_DMG2),
            get(attacker, isMainWeapon ? PHYSICAL_MAX_DMG : PHYSICAL_MAX_DMG2));
        return attacker.ability.getAbilityValue(ABILITY_TYPE.AT_PHYSICAL_DAMAGE, damage, skill, autoReduce: true, abilityContext);
    }

    /// <summary>What changes one end of a range only can bring it past the other.</summary>
    private static int rollBetween(Skill skill, int min, int max) =>
        skill.getBattle().randomGenerator.getNextRandomNumber(min, Math.Max(min, max));

    /// <summary>Blocking takes a fixed amount off, and works against what comes from the front.</summary>
    private static void rollBlock(
        Skill skill, BattleUnit attacker, BattleUnit victim, SkillDamageContext context, AbilityContext? abilityContext, bool canBlock)
    {
        context.currentDamage.blockValue = 0;
        context.isBlock = false;
        if (!canBlock
            || !isHit(skill.getBattle().randomGenerator, get(victim, RESIST_RATE), 100, TRY_RANDOM_TYPE.TRT_NOTPRINT)
            || attacker != victim && !isFrontHit(attacker, victim))
            return;

        int amount = get(victim, RESIST_VALUE);
        context.currentDamage.blockValue = amount;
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
        DamageInfo damageInfo = ClassObjectPool<DamageInfo>.getInstance().get();
        damageInfo.damageContext = skill.getUseContext().damageInfo?.damageContext;
        context.damageContext = damageContext;
        context.damageInfo = damageInfo;

        SkillInfo? origin = skill.getOriginInfo()?.getInfo();
        attacker.ability.tryUseSkillCombinByAbility(
            origin, ABILITY_TYPE.AT_ATTACKER_BEFORE_CALC_DAMAGE_RATE_USECOMBINE, abilityContext, context);
        victim.ability.tryUseSkillCombinByAbility(
            origin, ABILITY_TYPE.AT_VICTIM_BEFORE_CALC_DAMAGE_RATE_USECOMBINE, abilityContext, context);

        ClassObjectPool<SkillUseContext>.getInstance().release(context);
        ClassObjectPool<DamageInfo>.getInstance().release(damageInfo);
    }

    private static int get(BattleUnit unit, BATTLE_ATTRIBUTE_TYPE type) => (int)unit.attribute.getRunAttribute(type);

    private static int scale(int value, int rate) => (int)((long)rate * value / FULL_RATE);
}
