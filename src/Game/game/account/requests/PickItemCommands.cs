/*
 * Picks items up by uuid, one request each; a batch waits for the hero's item version once, then
 * queues steps that skip that check and finishes itself.
 */
using brav.vrk.battle.logic.bags.e;

namespace brav.vrk.item.command;

/// <summary>Picks an item up from the ground of the camp.</summary>
public class PickItemCommand(string uuid) : ItemCommand
{
    protected override void excute() => sendInBattle(() => session.sendPickItemReq(uuid));

    protected override void registerCommand() => onAnswer<P_SC_PickItem_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        var newItemCount = 0;
        if (m_hero.shouldSaveDB())
        {
            // Counts only bag items that weren't marked yet, so a pick whose items are all marked
            // already reports 0.
            newItemCount = markNewItems();
            Item picked = Item.EmptyItem;
            picked.uuid = uuid;
            Cmd_Item.sendBattleItem(picked);
        }
        PickItemEvent.raise(BagControl.BagErrorCode.OK, m_hero.handle, m_hero.getBattle().floor.isLobby() ? newItemCount : 0);
    }
}

public sealed class NoCheckPickItemCommand : PickItemCommand
{
    /// <summary>
    /// Without the check, ItemCommand also skips its camp test and its search for an equal request
    /// answered since the press.
    /// </summary>
    public NoCheckPickItemCommand(string uuid) : base(uuid) => m_checkItemVersion = false;
}

/// <summary>Checks the item version once, then queues one request for each item.</summary>
public sealed class StartPickMultiItemCommand(List<string> uuids) : ItemCommand
{
    protected override void excute()
    {
        foreach (string uuid in uuids)
        {
            debuger.assert(!string.IsNullOrEmpty(uuid));
            AssetsCommandModule.getInstance().addCommand(new NoCheckPickItemCommand(uuid));
        }
        finish(true);
    }
}
