using brav.vrk.battle.logic.framesynchr.command;

namespace game.ui.uidata.bag;

/// <summary>Sends the operations of the bag screen, as frame actions or as item requests.</summary>
public static partial class BagCommand
{
    public static void sendUseItemCommand(int bagIndex, int itemPos)
    {
        ProtoC.Action action = ClassObjectPool<ProtoC.Action>.getInstance().get();
        action.type = (byte)ActionType.AT_USE_ITEM;
        action.body.useItem = new() { bagIndex = bagIndex, pos = itemPos };
        FrameCommandUtils.sendAction(action);
    }
}
