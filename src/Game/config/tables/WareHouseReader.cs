namespace brav.vrk.battle.logic.warehouse.etc;

public sealed class WareHouseReader : DataReader<WareHouseReader, BuyBagsInfo>
{
    private const int FREE_BAGS = 3;

    /// <summary>The most bags that a warehouse can have.</summary>
    public int getMaxCount() => FREE_BAGS + getAllItem().Count;
}
