using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.item;
using brav.vrk.item.command;
using Engine;

namespace game.ui.uidata.bag;

/// <summary>Sends battle actions for items. They name an item by its place, which is that of the frame in which they happen.</summary>
internal static class ItemActions
{
    /// <summary>In seconds.</summary>
    private const double PATIENCE = 1;

    /// <summary>
    /// Sends an action at once, or after what the player has already asked for, if that moves items. Does nothing if the item
    /// has left its container by then.
    /// </summary>
    public static void send(ChosenItem chosen, Action<Item> sendAction)
    {
        if (isMovingItems)
            UIRootManager.getInstance().getUIRoot().Run(sendLater(chosen, sendAction)); // the screen's own tasks would end with it
        else if (chosen.find() is { } item)
            sendAction(item);
    }

    private static bool isMovingItems => LocalPlayer.battle is { } battle && (FrameCommandUtils.isMovingItems(battle)
        || (battle.floor.isLobby() && (AssetsCommandModule.getInstance().hasCommand<ItemCommand>()
            || LocalPlayer.character?.item.version != LocalPlayer.hero?.itemVersion)));

    private static IEnumerator<Wait> sendLater(ChosenItem chosen, Action<Item> sendAction)
    {
        var (battle, end) = (LocalPlayer.battle, World.Now + PATIENCE);
        while (isMovingItems && World.Now < end)
            yield return Wait.NextFrame;
        if (LocalPlayer.battle != battle)
            yield break;
        if (isMovingItems)
            Toast.middle(CommonStringTable.RequestTooSoon);
        else if (chosen.find() is { } item)
            sendAction(item);
    }
}
