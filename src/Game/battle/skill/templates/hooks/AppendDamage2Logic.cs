/*
 * Finds the first part of referDamageType in the open damage context and appends a new part
 * computed from its damage. It adds nothing when no context is open, no part matches, or neither
 * the chosen attacker nor the skill's own unit exists.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Adds a part to the hit that is being calculated, as a share of the hit's first part of another type.</summary>
[Record]
public partial class AppendDamage2Logic : SkillTemplateLogic
{
    public SKILL_DAMAGE_TYPE referDamageType;
    public SKILL_DAMAGE_TYPE newDamageType;
    public SKILL_TARGET attacker;
    public int addtion;
    public int percent = 100;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if ((skill.getUnit(attacker) ?? skill.getUnit(SKILL_TARGET.ST_SELF)) == null
            || skill.context.damageContext?.damages is not { } parts
            || findReference(parts) is not { } reference)
            return;
        // With addtion 50, percent 20 and a reference of 1000, the new part gets 50 + 200 = 250.
        int damage = addtion + percentOf(reference.damage, percent);
        if (damage <= 0)
            return;

        SkillDamage part = ClassObjectPool<SkillDamage>.getInstance().get();
        // A pooled object may still carry values from earlier use, so it is cleared before its
        // fields are set.
        part.clear();
        part.damage = damage;
        part.type = (byte)newDamageType;
        parts.Add(part);
    }

    private SkillDamage? findReference(Pool<SkillDamage> parts)
    {
        for (var i = 0; i < parts.Count; i++)
            if (parts[i]!.type == (byte)referDamageType)
                return parts[i];
        return null;
    }
}
