/*
 * Keeps the bought bag slots and adds WareHouseControl.FREE_BAG for the total.
 */
using brav.vrk.battle.logic.warehouse;

namespace LocalServer.Game;

[Record]
public sealed partial class WarehouseRecord
{
    public int boughtBagSlots;

    public int BagSlotCount => WareHouseControl.FREE_BAG + boughtBagSlots;
}
