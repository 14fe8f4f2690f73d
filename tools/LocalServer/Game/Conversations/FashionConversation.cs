using game.ui.uidata.fashion;

namespace LocalServer.Game.Conversations;

/// <summary>Fashions belong to the user, permanently or for a time; each character wears its own set.</summary>
[Conversation]
public static class FashionConversation
{
    public static void GetFashionData(Player player, P_CS_GetFashionData_Req _)
    {
        var owned = OwnedBy(player);
        player.Send(new P_SC_GetFashionData_Ack { count = (uint)owned.Count });
        player.User.SendInBatches(owned, batch => new P_SC_FashionData_Ntf { data = batch });
    }

    public static P_SC_GetCurrentFashion_Ack GetCurrentFashion(Player player, P_CS_GetCurrentFashion_Req _) =>
        new() { equipFashionList = player.Progress.fashions };

    public static P_SC_BuyFashion_Ack BuyFashion(Player player, P_CS_BuyFashion_Req request)
    {
        var fashion = FashionReader.getInstance().getItem((uint)request.fashionID) ?? throw new Refusal();
        var price = (CostType)request.type switch
        {
            CostType.mCash => fashion.costs,
            CostType.fCash => fashion.costs2,
            _ => [],
        };
        Refusal.Unless(price.Count > 0 && fashion.fashionWays.Contains((byte)GetFashionWay.Cash));
        player.Wallet.Pay(price);
        Grant(player, fashion.id, FashionData.FOREVER);
        return new();
    }

    public static P_SC_UseFashionItem_Ack UseFashionItem(Player player, P_CS_UseFashionItem_Req request)
    {
        var inventory = player.InventoryInCamp();
        var box = inventory.UseUp(Slot.InBag(request.bagIndex, request.pos), ITEM_TYPE.IT_FASHION).body.fashion;
        Refusal.Unless(player.User.Meets(box.condition));
        Grant(player, (uint)box.fashionID, box.duration);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_EquipFashion_Ack EquipFashion(Player player, P_CS_EquipFashion_Req request)
    {
        var set = EquipFashionData.createSet(request.equipFashionList);
        Refusal.Unless(set.TrueForAll(worn => MayWear(player, worn)));
        Wear(player, set);
        return new();
    }

    public static void TakeOffExpired(CharacterSelected selected) => TakeOffExpired(selected.Player);

    public static void TakeOffExpired(SecondPassed tick)
    {
        foreach (var player in tick.Game.OnlinePlayers)
            TakeOffExpired(player);
    }

    /// <summary>Grants a fashion or extends it. Refuses the request if the user owns it permanently.</summary>
    /// <param name="duration">Seconds, or <see cref="FashionData.FOREVER"/>.</param>
    internal static void Grant(Player player, uint fashionID, int duration)
    {
        var owned = OwnedBy(player);
        var fashion = owned.FindOrAdd(entry => entry.id == fashionID, () => new FashionData { id = fashionID });
        Refusal.If(fashion.time == FashionData.FOREVER);
        fashion.time = duration == FashionData.FOREVER ? FashionData.FOREVER : Math.Max(fashion.time, player.Now) + duration;
        player.Send(new P_SC_UpdateFashionData_Ntf { data = fashion });
    }

    internal static List<FashionData> OwnedBy(Player player) => player.User.Section<Wardrobe>().fashions;

    private static bool MayWear(Player player, EquipFashionData worn) =>
        worn.fashionID == EquipFashionData.NONE
        || (FashionReader.getInstance().getItem((uint)worn.fashionID)?.slotTypes.Contains(worn.slotType) == true
            && Owns(player, (uint)worn.fashionID));

    private static bool Owns(Player player, uint fashionID) =>
        OwnedBy(player).Exists(owned =>
            owned.id == fashionID && (owned.time == FashionData.FOREVER || owned.time > player.Now));

    private static void TakeOffExpired(Player player)
    {
        var set = player.Progress.fashions;
        var expired = set.FindAll(worn => worn.fashionID != EquipFashionData.NONE && !Owns(player, (uint)worn.fashionID));
        expired.ForEach(worn => worn.resetFashionID());
        if (expired.Count > 0)
            Wear(player, set);
    }

    private static void Wear(Player player, List<EquipFashionData> set)
    {
        player.Progress.fashions = set;
        player.Act(ActionType.AT_CHANGE_FASHION, new ProtoC.Action.BODY.ChangeFashion { equipFashionDatas = set });
    }
}

[Record]
public sealed partial class Wardrobe
{
    public List<FashionData> fashions = [];
}
