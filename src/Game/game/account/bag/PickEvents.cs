namespace brav.vrk.battle.logic.bags.e;

/// <summary>A hero has gained an item.</summary>
public sealed class GetItemEvent : EventBase
{
    public Item item;
    public BattleUnit unit;

    public static void raise(Item item, BattleUnit unit) =>
        EventModule.raise<GetItemEvent>(e => (e.item, e.unit) = (item, unit));
}

/// <summary>A hero has tried to pick an item up.</summary>
public sealed class PickItemEvent : EventBase
{
    public readonly PickItemEventContext context = new();

    public static void raise(BagControl.BagErrorCode code, Handle handle, int newItemCountInLobby = 0) =>
        EventModule.raise<PickItemEvent>(e =>
        {
            e.context.code = code;
            e.context.newItemCountInLobby = newItemCountInLobby;
            e.context.handle = handle;
        });
}

public sealed class PickItemEventContext
{
    public BagControl.BagErrorCode code;
    public int newItemCountInLobby; // items that the server has granted but the bags don't hold yet
    public Handle handle;
}

public sealed class PickNoviceEquipEvent : EventBase;
