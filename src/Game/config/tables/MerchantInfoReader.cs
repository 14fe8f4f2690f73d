/*
 * Treats a unit as a merchant if the table has a row under its id.
 */
namespace brav.vrk.battle.logic.merchant.etc;

public sealed class MerchantInfoReader : DataReader<MerchantInfoReader, MerchantInfo>
{
    public bool isMerchant(uint unitID) => getItem(unitID) != null;
}
