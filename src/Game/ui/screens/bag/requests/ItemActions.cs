using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.item;
using brav.vrk.item.command;
using Engine;

namespace game.ui.uidata.bag;

/// <summary>Sends battle actions for items. They name an item by its place, which is that of the frame in which they happen.</summary>
internal static class ItemActions
{
    private const int PATIENCE = 1_000;

    /// <summary>
    /// Sends an action at once, or after what the player has already asked for, if that can move the item. Does nothing if the item
    /// has left its container by then.
    /// </summary>
    public static void send(ChosenItem chosen, Action<Item> sendAction)
    {
        if (chosen.find() is not { } item)
            return;
        if (isMoving(item))
            UIRootManager.getInstance().getUIRoot().Run(sendLater(chosen, sendAction)); // the screen's own tasks would end with it
        else
            sendAction(item);
    }

    private static bool isMoving(Item item) => LocalPlayer.battle is { } battle && (FrameCommandUtils.isMoving(battle, item)
        || (battle.floor.isLobby() && (AssetsCommandModule.getInstance().hasCommand<ItemCommand>()
            || LocalPlayer.character?.item.version != LocalPlayer.hero?.itemVersion)));

    private static IEnumerator<Wait> sendLater(ChosenItem chosen, Action<Item> sendAction)
    {
        var (battle, patience) = (LocalPlayer.battle, new Countdown(PATIENCE));
        while (LocalPlayer.battle == battle && chosen.find() is { } item)
        {
            if (!isMoving(item))
            {
                sendAction(item);
                yield break;
            }
            if (patience.tick())
            {
                Toast.middle(CommonStringTable.RequestTooSoon);
                yield break;
            }
            yield return Wait.NextFrame;
        }
    }
}
