/*
 * Works once for each entered unit: it checks the lock on fixed fields, computes the amount with
 * getAmount and lets DamageFields write it. It does nothing without an open damage context or for
 * a type past the last field.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// Changes any field of the current hit, optionally scaled by an attribute. The field that was fixed last refuses
/// relative changes.
/// </summary>
[Record]
public partial class SetDamageContext2Logic : SkillTemplateLogic
{
    public SKILL_DAMAGE_CONTEXT_TOTAL_TYPE type;
    public ATTRIBUTE_CHANGE_TYPE changeType;
    public BATTLE_ATTRIBUTE_TYPE attributeType;
    public int value;
    public int maxValue; // 0 for no limit
    public bool affectedByAttribute;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.context.damageContext is not { } context || type > SKILL_DAMAGE_CONTEXT_TOTAL_TYPE.SDCT_FINAL_DAMAGE_NUMBER)
            return;

        int mark = 1 << (int)type;
        if (changeType == ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE)
        {
            context.fixedValues = mark;
        }
        else if (context.fixedValues == mark)
        {
            skill.addLog(data, "change damage context failed because it is set fixed value");
            return;
        }
        DamageFields.change(skill.context, type, changeType, getAmount(unit));
    }

    private int getAmount(BattleUnit unit)
    {
        int amount = value;
        if (affectedByAttribute)
        {
            long attribute = unit.attribute.getRunAttribute(attributeType);
            // The divisor fits the product to the field's scale. Where 1 is stored as FULL_RATE it
            // is 1, so an attribute of 300 and a value of 2 give 600; where 1 is stored as 1, the
            // product is divided by the whole FULL_RATE.
            amount = (int)(attribute * value / (SkillDamage.FULL_RATE / DamageFields.getAccuracy(type)));
        }
        // The limit works only upwards: with a maxValue of 100, 150 becomes 100 but -150 stays.
        return maxValue == 0 ? amount : Math.Min(amount, maxValue);
    }
}
