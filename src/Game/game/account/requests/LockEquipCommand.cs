using brav.vrk.battle.logic.equip.e;

namespace brav.vrk.item.command;

public sealed class LockEquipCommand(ChosenItem item, bool needLock) : ItemCommand(item)
{
    /// <summary>The player sees the outcome by the lock on the item.</summary>
    protected override bool expectsRefusal(int code) => true;

    protected override void excute() => session.LockEquipReq(item.bagType, item.bagIndex, item.pos, item.uuid, needLock);

    protected override void registerCommand() => onAnswer<P_SC_LockItem_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        // Other items get their lock from the server's item update.
        if (item.bagType == (byte)BAG_TYPE.BT_AMULET)
            account?.amuletControl.lockAmulet(item.uuid, needLock);
        EventModule.raise<LockEquipEvent>(e => (e.uuid, e.isLock) = (item.uuid, needLock));
    }
}
