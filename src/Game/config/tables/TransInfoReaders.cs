/*
 * Looks up the attributes that an ability or a buff is turned into.
 */
namespace brav.vrk.common.etc;

public sealed class AbilityTransInfoReader : DataReader<AbilityTransInfoReader, AbilityTransInfo>
{
    /// <summary>
    /// An empty list still counts as success; on false attrList is null.
    /// </summary>
    public bool tryTransformAbility(uint abilityID, out List<ItemAttr>? attrList) =>
        (attrList = getItem(abilityID)?.attrList) != null;
}

public sealed class BuffTransInfoReader : DataReader<BuffTransInfoReader, BuffTransInfo>
{
    public bool tryTransformBuff(uint buffID, out List<ItemAttr>? attrList) =>
        (attrList = getItem(buffID)?.attrList) != null;
}
