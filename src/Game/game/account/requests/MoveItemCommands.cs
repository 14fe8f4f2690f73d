using game.ui.uidata.bag;

namespace brav.vrk.item.command;

public class MoveItemCommand(byte fromBagType, int fromBagIndex, int fromPos, byte toBagType, int toBagIndex, int toPos) : ItemCommand
{
    /// <summary>A gesture can send several moves, and the first ones may leave nothing for the others to move.</summary>
    protected override bool expectsRefusal(int code) => true;

    protected override void excute() =>
        sendInBattle(() => session.sendMoveItemReq(fromBagType, fromBagIndex, fromPos, toBagType, toBagIndex, toPos));

    protected override void registerCommand() => onAnswer<P_SC_MoveItem_Ack>(ack => onResult(ack.code, ack.itemVersion));
}

public sealed class NoCheckMoveItemCommand : MoveItemCommand
{
    public NoCheckMoveItemCommand(MoveItemData move)
        : base(move.fromBagType, move.fromBagIndex, move.fromPos, move.toBagType, move.toBagIndex, move.toPos) =>
        m_checkItemVersion = false;
}

/// <summary>Checks the item version once, then sends one request for each move.</summary>
/// <param name="plan">Returns the moves for where everything lies then.</param>
/// <param name="chosen">The item that the player moves. If it has left its container, nothing happens.</param>
public sealed class StartMoveMultiItemCommand(Func<BattleUnit, List<MoveItemData>> plan, params ChosenItem[] chosen) : ItemCommand(chosen)
{
    protected override void excute()
    {
        // Before all that waits, which could move the items again.
        foreach (MoveItemData move in Enumerable.Reverse(plan(m_hero)))
            AssetsCommandModule.getInstance().insertCommand(new NoCheckMoveItemCommand(move));
        finish(true);
    }
}

public sealed class DropItemCommand(ChosenItem item, int count) : ItemCommand(item)
{
    protected override void excute() =>
        sendInBattle(() => session.sendDropItemReq(item.bagType, item.bagIndex, item.pos, count));

    protected override void registerCommand() => onAnswer<P_SC_DropItem_Ack>(ack => onResult(ack.code, ack.itemVersion));
}

/// <param name="bagType">BT_BAGLIST for the hero's bags, BT_WAREHOUSEBAG for the warehouse.</param>
/// <param name="bagIndex">-1 for every bag.</param>
public sealed class ArrangeBagCommand(byte bagType, int bagIndex) : ItemCommand
{
    /// <summary>Runs when the server has done it.</summary>
    public Action? onArranged { get; init; }

    protected override void excute() => sendInBattle(() => session.sendArrangeBagReq(bagType, bagIndex));

    protected override void onSuccessImp() => onArranged?.Invoke();

    protected override void registerCommand() => onAnswer<P_SC_ArrangeBag_Ack>(ack => onResult(ack.code, ack.itemVersion));
}
