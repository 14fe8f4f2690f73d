/*
 * Searches two shop tables by a column other than the key: checkContains tells whether any row has
 * the relateID, and getItemByPayID returns the first match or null.
 */
namespace brav.vrk.common.etc;

public sealed class ConditionShowGoodsReader : DataReader<ConditionShowGoodsReader, ConditionShowGoodsInfo>
{
    public bool checkContains(uint relateID) => findFirst(relateID, static (row, id) => row.relateID == id) != null;
}

public sealed class DirectPayInfoReader : DataReader<DirectPayInfoReader, DirectPayInfo>
{
    public DirectPayInfo? getItemByPayID(uint payID) => findFirst(payID, static (row, id) => row.payID == id);
}
