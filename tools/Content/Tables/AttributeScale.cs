using brav.vrk.battle.logic.skill.templates;
using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses amounts of an attribute that are less than the game shows, such as 10 where 1000 is 1 %.</summary>
internal sealed class AttributeScale(TableSet tables)
{
    private const int Thousand = 1000;

    private readonly Lazy<ILookup<byte, AttributeSortInfo>> _styles = new(() => Read<AttributeSortInfo>(tables).ToLookup(style => style.attributeName));
    private readonly Lazy<ILookup<uint, SkillParamInfo>> _parameters = new(() => Read<SkillParamInfo>(tables).ToLookup(row => row.id));

    private static IEnumerable<T> Read<T>(TableSet tables) => tables.Read(tables.Find(typeof(T))).Cast<T>();

    /// <summary>Returns what is wrong with a part of a row, or null.</summary>
    public string? FindError(object record) => record switch
    {
        AttributeData given => FindError(given.attributeType, given.attributeValue),
        AttributeGenerateInfo { valueType: (byte)VALUE_TYPE.VT_FIX } given => FindError(given.type, given.minValue) ?? FindError(given.type, given.maxValue),
        AttributeTemplate { changeType: ATTRIBUTE_CHANGE_TYPE.ACT_VALUE } change => FindError((byte)change.attributeType, AmountOf(change)),
        _ => null,
    };

    /// <summary>Checks a list that has a place for each attribute.</summary>
    public void Check(SourceFields amounts)
    {
        foreach (var (name, value) in amounts.Items)
            foreach (var word in name != null ? value.Words : [])
                if (int.TryParse(word.Text, out var amount)
                    && FindError((byte)Scalars.FindEnumerator(new SourceWord(word.Line, name!), typeof(BATTLE_ATTRIBUTE_TYPE)), amount) is { } error)
                    throw new TableException(word.Line, error);
    }

    private string? FindError(byte attribute, int amount)
    {
        if (_styles.Value[attribute].FirstOrDefault() is not { decimalNum: > 0 } style)
            return null;
        var isSeen = amount == 0 || Math.Abs(amount) >= Thousand / Math.Pow(10, style.decimalNum);
        return isSeen ? null : $"{amount} is too little to be seen: {Thousand} {(BATTLE_ATTRIBUTE_TYPE)attribute} is 1{(style.isPercent != 0 ? " %" : "")}";
    }

    /// <summary>Returns 0 if the amount also depends on somebody's attributes.</summary>
    private int AmountOf(AttributeTemplate change) =>
        _parameters.Value[(uint)change.paramID].FirstOrDefault() is { } row
        && row.getAttributeType(SkillParamInfo.FIRST_USER_SHARE, 0) == null && row.getAttributeType(SkillParamInfo.SECOND_USER_SHARE, 0) == null
            ? row.getLeveledValue(level: 1, layerIndex: 0)
            : 0;
}
