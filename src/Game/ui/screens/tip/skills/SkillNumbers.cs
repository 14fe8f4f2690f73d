/*
 * Turns a skill's description template into text for one level and estimates the damage a unit
 * would do with it. The constructor replaces each placeholder through evaluate, which also stores
 * the values in m_values. addDamageLines later reads that list, combines each value with the
 * unit's attributes and adds lines to the caller's builder. All damage is computed in whole
 * numbers, so fractions are cut off.
 */
using System.Globalization;
using System.Text;
using brav.vrk.battle.logic.skill.etc;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace game.ui.uidata.bag;

/// <summary>Fills a skill's description with the values of a level, and computes the resulting damage for a unit.</summary>
public sealed class SkillNumbers
{
    // Values of SkillParamInfo.effectID.
    private const uint DURATION = 2;
    private const uint WEAPON_DAMAGE = 3;
    private const uint MAGIC_DAMAGE = 4;

    /// <summary>
    /// The order here is the order of the elemental lines in the tip.
    /// </summary>
    private static readonly (BATTLE_ATTRIBUTE_TYPE min, BATTLE_ATTRIBUTE_TYPE max, BATTLE_ATTRIBUTE_TYPE increase)[] s_elements =
    [
        (FLAME_MIN_DMG, FLAME_MAX_DMG, FLAME_DMG_INCREASE),
        (FLASH_MIN_DMG, FLASH_MAX_DMG, FLASH_DMG_INCREASE),
        (FREEZE_MIN_DMG, FREEZE_MAX_DMG, FREEZE_DMG_INCREASE),
        (LIGHT_MIN_DMG, LIGHT_MAX_DMG, LIGHT_DMG_INCREASE),
        (DARK_MIN_DMG, DARK_MAX_DMG, DARK_DMG_INCREASE),
    ];

    private readonly List<(SkillParamInfo param, int value)> m_values = [];

    public SkillNumbers(SkillInfo info, byte level)
    {
        var pieces = (info.desc.getText() ?? "").Split('{');
        // The text "Deals {0} for {1}s" splits into "Deals ", "0} for " and "1}s", so the
        // placeholders number one less than the pieces.
        if (pieces.Length - 1 > info.descIDList.Count)
            return;
        var text = new StringBuilder(pieces[0]);
        // Placeholders take the ids by position; what stands inside the braces is ignored, and
        // surplus ids are unused.
        foreach (var (piece, paramID) in pieces.Skip(1).Zip(info.descIDList))
            if (paramID != 0 && SkillParamReader.getInstance().getItem((uint)paramID) is { } param)
                text.Append(evaluate(param, level)).Append(piece.AsSpan(piece.IndexOf('}') + 1));
        description = text.ToString();
    }

    /// <summary>Null if the text has more placeholders than the skill has values.</summary>
    public string? description { get; }

    public void addDamageLines(BattleUnit owner, StringBuilder builder)
    {
        foreach (var (param, value) in m_values)
        {
            if (param.effectID == WEAPON_DAMAGE)
                addWeaponDamage(owner, param, value, builder);
            else if (param.effectID == MAGIC_DAMAGE && value < 0)
                return;
            else if (param.effectID == MAGIC_DAMAGE)
                addMagicDamage(owner, param, value, builder);
        }
    }

    private static long calWeaponDMG(long physical, int skillValue, SkillParamInfo param) =>
        applyRate(physical * skillValue, param);

    /// <summary>
    /// Multiplies before dividing to keep precision: attribute 50, value 150 and increase 20 give
    /// 50 * 150 * 120 / 100 = 9000, and with rate 1 and isPercent the result is 90.
    /// </summary>
    private static long calAttrDMG(long attribute, long increase, int skillValue, SkillParamInfo param) =>
        applyRate(attribute * skillValue * (increase + 100) / 100, param);

    /// <summary>
    /// Both bonuses are percentages on top of 100, hence the 10000: value 200, magic 50 and
    /// increase 20 give 200 * 150 * 120 / 10000 = 360 before the rate.
    /// </summary>
    private static long calMagicDMG(long magic, long increase, int skillValue, SkillParamInfo param) =>
        applyRate(skillValue * (magic + 100) * (increase + 100) / 10000, param);

    /// <summary>
    /// A rate of 0 gives 0 instead of a division by zero.
    /// </summary>
    private static long applyRate(long value, SkillParamInfo param) =>
        param.rate == 0 ? 0 : value / param.rate / (param.isPercent ? 100 : 1);

    private static void addMagicDamage(BattleUnit owner, SkillParamInfo param, int value, StringBuilder builder)
    {
        if (param.getAttributeType(list: 2, index: 0) is not { } increase)
            return;
        // The increase attribute is kept in thousandths of a percent, so 20000 counts as 20.
        var damage = calMagicDMG(
            owner.attribute.getRunAttribute(MAGIC_DMG), owner.attribute.getRunAttribute(increase) / 1000, value, param);
        builder.addLine($"{BagUIUtils.getAttributeName((byte)increase)}    {damage}");
    }

    private static void addWeaponDamage(BattleUnit owner, SkillParamInfo param, int value, StringBuilder builder)
    {
        addRange(PHYSICAL_MIN_DMG, PHYSICAL_MAX_DMG, damage => calWeaponDMG(damage, value, param));
        foreach (var (min, max, increase) in s_elements)
            addRange(min, max, damage => calAttrDMG(damage, owner.attribute.getRunAttribute(increase) / 1000, value, param));

        void addRange(BATTLE_ATTRIBUTE_TYPE min, BATTLE_ATTRIBUTE_TYPE max, Func<long, long> scale)
        {
            var low = scale(owner.attribute.getRunAttribute(min));
            var high = scale(owner.attribute.getRunAttribute(max));
            // Leaves out damage types whose upper end is below 1, such as elements the unit has no
            // damage in.
            if (high >= 1)
                builder.addLine($"{BagUIUtils.getAttributeName((byte)max)} {low}~{high}");
        }
    }

    /// <summary>Returns the text of a parameter's value, and keeps any value but a duration for the damage lines.</summary>
    private string evaluate(SkillParamInfo param, byte level)
    {
        if (param.effectID == DURATION)
            return (param.endTime / 1000f).ToString("0.00", CultureInfo.InvariantCulture);
        // The sign is dropped and the division cuts off the rest: a levelled value of -250 with
        // rate 100 gives 2.
        var value = param.rate == 0 ? 0 : Math.Abs(param.getLeveledValue(level, layerIndex: 0)) / param.rate;
        m_values.Add((param, value));
        return $"{value}";
    }
}
