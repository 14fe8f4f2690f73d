namespace brav.vrk.battle.logic.warehouse.etc;

public sealed class WareHouseReader : DataReader<WareHouseReader, BuyBagsInfo>
{
    /// <summary>The most bags that a warehouse can have.</summary>
    public int getMaxCount() => WareHouseControl.FREE_BAG + getAllItem().Count;
}
