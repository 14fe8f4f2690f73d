/*
 * Lets getAmount turn the chosen context value into an amount, which doEnter books, subtracts and
 * displays in that order; a null amount or a missing attacker cancels all three.
 */
using brav.vrk.battle.logic.attribute.e;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Takes an amount from the use context directly off a unit's hit points, past shields and abilities.</summary>
[Record]
public partial class SethpByDamageContextLogic : SkillTemplateLogic
{
    public SKILL_CONTEXT_TYPE contextType;
    public int percent = 100;
    /// <summary>
    /// The flat part, added after percent is applied; it is the whole amount for SCT_FIXED_VALUE.
    /// </summary>
    public int number;
    public SKILL_TARGET attacker;
    public bool hidePerform;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.getUnit(attacker) is not { } from || getAmount(skill.context) is not { } amount)
            return;

        DamageHelper.updateDamageStat(from, unit, amount);
        unit.attribute.setHp(amount, from, skill);
        if (!hidePerform && !unit.isBullet())
            BattleInfoEvent.dispatch(unit, BattleInfoType.Normal, amount);
        if (skill.isLogged)
            unit.addLog("set hp to {0}, lost {1} by {2}", unit.attribute.hp, amount, contextType.ToString());
    }

    private int? getAmount(SkillUseContext context)
    {
        switch (contextType)
        {
            case SKILL_CONTEXT_TYPE.SCT_TOTALDAMAGE:
                // With number 10, percent 50 and 200 damage the amount is 110.
                return number + percentOf(context.damage, percent);
            case SKILL_CONTEXT_TYPE.SCT_FIXED_VALUE:
                return number;
            case SKILL_CONTEXT_TYPE.SCT_BREAKSHIELD:
                // No broken shield gives null rather than number alone, so the flat part isn't
                // charged either.
                return context.breakSheild == 0 ? null : number + percentOf(context.breakSheild, percent);
            case SKILL_CONTEXT_TYPE.SCT_TOTALNODEFDAMAGE:
                debuger.error("not support");
                return null;
            default:
                // Zero is not null: doEnter still goes through its steps with an amount of 0.
                return 0;
        }
    }
}
