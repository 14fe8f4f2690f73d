using brav.vrk.battle.logic.equip.e;

namespace brav.vrk.item.command;

public sealed class LockEquipCommand(byte bagType, int bagIndex, int pos, string uuid, bool needLock) : ItemCommand
{
    /// <summary>The player sees the outcome by the lock on the item.</summary>
    protected override bool expectsRefusal(int code) => true;

    protected override void excute() => session.LockEquipReq(bagType, bagIndex, pos, uuid, needLock);

    protected override void registerCommand() => onAnswer<P_SC_LockItem_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        // Other items get their lock from the server's item update.
        if (bagType == (byte)BAG_TYPE.BT_AMULET)
            account?.amuletControl.lockAmulet(uuid, needLock);
        EventModule.raise<LockEquipEvent>(e => (e.uuid, e.isLock) = (uuid, needLock));
    }
}
