/*
 * Runs the extra effects of a hit: healing, mana, buffs, cooldowns, splash damage and scripts
 * started by abilities. Most methods look up one ability, return if the unit lacks it or the draw
 * fails, and then act through recoverMp, addBuff or useCombine. Scripts get their target and
 * damage through a pooled SkillUseContext, which has to go back to the pool once the script was
 * started. The methods don't call each other's effects, so the caller decides which ones a hit
 * triggers and in which order.
 */
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.skill.etc;
using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.core;

// On-hit abilities of the attacker and the victim. Each chance is one draw from 1 to 100, which is only made if the
// unit has the ability.
public static partial class DamageHelper
{
    public static void crticalRecoverHP(BattleUnit attacker, Skill skill)
    {
        int amount = attacker.ability.getAbilityValue(AT_CRITICAL_RECOVER_HP, 0, skill, autoReduce: true, context: null);
        if (amount == 0)
            return;
        AttributeControl attribute = attacker.attribute;
        // Healing stops at the maximum: 90 of 100 hit points plus 30 gives 100.
        attribute.hp = Math.Min(attribute.hp + (uint)amount, attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP));
    }

    public static void crticalRecoverMP(BattleUnit attacker, Skill skill)
    {
        int amount = attacker.ability.getAbilityValue(AT_CRITICAL_RECOVER_MP, 0, skill, autoReduce: true, context: null);
        if (amount != 0)
            recoverMp(attacker, amount);
    }

    public static void recoverMp(BattleUnit unit, int amount)
    {
        // The event carries the whole amount, even if the maximum cuts it: at 95 of 100 mana, 20
        // is reported and 5 is gained.
        BattleInfoEvent.dispatch(unit, BattleInfoType.Recover_MP, amount);
        AttributeControl attribute = unit.attribute;
        // The sum is made as a long, so a negative amount ends at 0 instead of wrapping around.
        attribute.mp = (uint)Math.Clamp(attribute.mp + (long)amount, 0, get(unit, BATTLE_ATTRIBUTE_TYPE.MAX_MP));
    }

    /// <summary>Blocking can give mana back.</summary>
    public static void ResistRecoverMp(BattleUnit unit)
    {
        if (unit.ability.findAbilityByType(AT_RESIST_RECOVER_MP, autoReduce: false, skill: null) != null)
            recoverMp(unit, unit.ability.getAbilityValue(AT_RESIST_RECOVER_MP, 0, skill: null, autoReduce: true, context: null));
    }

    /// <summary>A critical hit can give the attacker a buff.</summary>
    public static void onCrtical(BattleUnit attacker, Skill skill)
    {
        // The value is the ID of a parameter row, not a strength. Without the ability it is 0, and
        // addBuff then does nothing.
        int paramID = attacker.ability.getAbilityValue(AT_THUNDER_ANGER, 0, skill, autoReduce: true, context: null);
        // Rounds up to one buff level for every five unit levels: 1 to 5 give 1, 6 to 10 give 2.
        addBuff(attacker, attacker, skill, paramID, (byte)((attacker.attribute.level + 4) / 5));
    }

    /// <summary>The victim can put a buff on its attacker.</summary>
    public static void iceProtector(BattleUnit attacker, BattleUnit victim, Skill skill)
    {
        int paramID = victim.ability.getAbilityValue(AT_ICE_PROTECTOR, 0, skill: null, autoReduce: true, context: null);
        // The attacker carries the buff and the victim counts as its trigger. The buff level is
        // fixed.
        addBuff(attacker, victim, skill, paramID, 1);
    }

    /// <summary>
    /// The ability's value is the chance in percent. The script receives the hit's damage, so it
    /// can base its own on it.
    /// </summary>
    public static void burn(int damage, BattleUnit attacker, BattleUnit victim, Skill skill)
    {
        if (findAbility(attacker, AT_IGNITE) is { } ability && hasLuck(attacker, AT_IGNITE, skill))
            useCombine(ability, attacker, victim, damage);
    }

    /// <summary>
    /// Works like burn, but the script gets a damage of 0.
    /// </summary>
    public static void electricShock(BattleUnit attacker, BattleUnit victim, Skill skill)
    {
        if (findAbility(attacker, AT_ELECTRIC_SHOCK) is { } ability && hasLuck(attacker, AT_ELECTRIC_SHOCK, skill))
            useCombine(ability, attacker, victim);
    }

    /// <summary>The chance to freeze grows with the share of hit points lost. A lethal hit doesn't freeze.</summary>
    public static void frozen(BattleUnit attacker, BattleUnit victim, Skill skill, int damage)
    {
        // Compares with the current hit points, so it has to run before this damage is subtracted
        // from them.
        if (findAbility(attacker, AT_EXTREMELY_COLD) is not { } ability || damage >= victim.attribute.hp)
            return;
        int rate = attacker.ability.getAbilityValue(AT_EXTREMELY_COLD, 0, skill, autoReduce: true, context: null);
        // With a rate of 200, a hit for 100 of 1000 total hit points gives 100 * 200 / 1000 = 20
        // percent. Fractions are dropped, and a chance of 0 can't win because the lowest roll is
        // 1.
        long chance = ((long)(damage * rate)).over(victim.attribute.getTotalHp());
        if (chance >= rollPercent(skill.getBattle()))
            useCombine(ability, attacker, victim);
    }

    /// <summary>
    /// Unlike frozen, the chance is the plain ability value. The size of the hit plays no part, and
    /// a lethal hit isn't excluded.
    /// </summary>
    public static void frozen2(BattleUnit attacker, BattleUnit victim, Skill skill)
    {
        if (findAbility(attacker, AT_EXTREMELY_COLD2) is { } ability && hasLuck(attacker, AT_EXTREMELY_COLD2, skill))
            useCombine(ability, attacker, victim);
    }

    /// <summary>Triggers the victim's knife-throwing ability, if it has one.</summary>
    public static void FanOfKnives(BattleUnit unit)
    {
        if (findAbility(unit, AT_ONDAMAGE_FAN_OF_KNIVES) is not { } ability)
            return;
        int chance = unit.ability.getAbilityValue(AT_ONDAMAGE_FAN_OF_KNIVES, 0, skill: null, autoReduce: true, context: null);
        if (chance < rollPercent(unit.getBattle()))
            return;
        // Taken only after the draw has succeeded, because an early return would skip the release
        // in useCombine.
        SkillUseContext context = ClassObjectPool<SkillUseContext>.getInstance().get();
        // The script is aimed at the place where the unit stands, not at a target.
        context.setPoint(unit, unit.location.position);
        useCombine(ability, unit, context);
    }

    /// <summary>Triggers the victim's bandage ability, if it has one.</summary>
    public static void bandageProtector(BattleUnit victim, int damage)
    {
        // There is no draw here: having the ability is enough.
        if (findAbility(victim, AT_BANDAGE) is not { } ability)
            return;
        SkillUseContext context = ClassObjectPool<SkillUseContext>.getInstance().get();
        context.setSelf(victim, victim);
        context.damage = damage;
        useCombine(ability, victim, context);
    }

    /// <summary>Triggers the victim's ability that shortens its cooldowns, if it has one.</summary>
    public static void reduceSkillCD(BattleUnit unit)
    {
        int amount = unit.ability.getAbilityValue(AT_DAMAGE_REDUCE_SKILL_CD, 0, skill: null, autoReduce: true, context: null);
        if (amount == 0)
            return;
        // Each slot gets the same amount, whichever skill it holds.
        foreach (SkillSlot slot in unit.skill.slots)
            slot.setCoolDown(amount);
    }

    /// <summary>Splashes the hit onto the units around the victim.</summary>
    public static void rangeDamage(int damage, BattleUnit attacker, Skill skill, BattleUnit victim)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        // This chance comes from the config and not from an ability, so the draw is made for every
        // attacker.
        if (rollPercent(skill.getBattle()) > config.area_damage_rate)
            return;
        if (skill.getBattle().writeLogFlag)
        {
            skill.addLog(null, "make range damage");
            skill.getBattle().addLog("make range damage");
        }

        using var _ = Pooled.take(out SkillUseContext context);
        context.setTarget(attacker, victim, attacker);
        // The attribute is a percentage of the hit: 20 with a damage of 150 splashes 30.
        context.damage = (int)(attacker.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.AREA_DMG) * damage / 100);
        attacker.skill.useSkillCombine(config.area_damage_template, context, skill, 1);
    }

    private static Ability? findAbility(BattleUnit unit, ABILITY_TYPE type) =>
        unit.ability.findAbilityByType(type, autoReduce: false, skill: null);

    /// <summary>
    /// A value of 30 wins on rolls 1 to 30, so 0 never wins and 100 always does.
    /// </summary>
    private static bool hasLuck(BattleUnit attacker, ABILITY_TYPE type, Skill skill) =>
        attacker.ability.getAbilityValue(type, 0, skill, autoReduce: true, context: null) >= rollPercent(skill.getBattle());

    /// <summary>
    /// Uses the battle's own generator. Adding, removing or moving a draw shifts the results of the
    /// draws after it.
    /// </summary>
    private static int rollPercent(Battle battle) => battle.randomGenerator.getNextRandomNumber(1, 100);

    /// <summary>
    /// Builds a context aimed at the victim and hands it to the overload below, which releases it.
    /// Don't use the context after that call.
    /// </summary>
    private static void useCombine(Ability ability, BattleUnit attacker, BattleUnit victim, int damage = 0)
    {
        SkillUseContext context = ClassObjectPool<SkillUseContext>.getInstance().get();
        context.setTarget(attacker, victim, attacker);
        context.damage = damage;
        useCombine(ability, attacker, context);
    }

    /// <summary>Starts an ability's script and releases the context.</summary>
    private static void useCombine(Ability ability, BattleUnit unit, SkillUseContext context)
    {
        // The script level rises at each multiple of five: unit levels 1 to 4 give 1, level 5
        // already gives 2. This differs from the rounding in onCrtical.
        unit.skill.useSkillCombine(ability.getInfo().useSkillCombine, context, null, (byte)(unit.attribute.level / 5 + 1));
        ClassObjectPool<SkillUseContext>.getInstance().release(context);
    }

    /// <param name="paramID">The parameter row with the buff and its layers.</param>
    private static void addBuff(BattleUnit unit, BattleUnit trigger, Skill skill, int paramID, byte level)
    {
        // A parameter ID of 0 means that the unit lacks the ability. An unknown row also ends here
        // without a buff.
        if (paramID == 0 || SkillParamReader.getInstance().getItem((uint)paramID) is not { } param)
            return;
        int buffID = param.getValue(0, 0);
        if (BuffReader.getInstance().getItem((uint)buffID) is not { } buff
            || SkillReader.getInstance().getSkillInfoByBuff(buff) is not { } skillInfo)
            return;

        using var _ = Pooled.take(out SkillUseContext context);
        context.setSelf(unit, trigger);
        // The buff runs under the skill info that belongs to it. The skill that hit only supplies
        // its origin ID.
        unit.buff.tryAdd(buffID, level, param.endTime, context, skillInfo, param.getValue(1, 0), skill.originID, resetTime: true);
    }
}
