using brav.vrk.battle.logic.net.command;

namespace game.ui.uidata.fashion;

public enum CostType : byte
{
    mCash,
    fCash,
}

/// <summary>Queues the fashion requests.</summary>
public static class FashionCommand
{
    /// <param name="fashions">One entry for each slot.</param>
    public static void doSaveFashion(List<EquipFashionData> fashions)
    {
        debuger.assert(fashions.Count == (int)FASHION_SLOT_TYPE.FST_COUNT, $"source Data Length not match :{fashions.Count}");
        Requests.send(new SaveEquipFashionDataCommand(fashions));
    }

    public static void sendBuyFashion(uint fashionID, CostType type) =>
        Requests.send(new BuyFashionCommand(fashionID, (byte)type));

    public static void sendUseFashion(Item item) => Requests.send(new UseFashionItemCommand(new(item, BAG_TYPE.BT_BAG)));
}
