/*
 * Sends the gift's place and, on success, marks the gained items as new and queues a popup of the
 * collected rewards.
 */
using brav.vrk.battle.logic.bags.e;
using brav.vrk.item;
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Opens a gift from the bags and shows what was in it.</summary>
public sealed class UseGiftCommand(ChosenItem gift) : ItemCommand(gift)
{
    protected override void excute()
    {
        // Without this, the popup would also list rewards collected before this request.
        items.serverRewardData.clear();
        session.sendUseGift(gift.bagIndex, gift.pos);
    }

    protected override void registerCommand() => onAnswer<P_SC_UserGiftItem_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        // Raised for refusals too, after onResult has already finished the command.
        EventModule.raise<UseGiftEvent>(e => (e.handle, e.itemID, e.code) = (m_hero.handle, gift.found.id, ack.code));
    });

    protected override void onSuccessImp()
    {
        markNewItems();
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, gift.found.getInfo().name.getText() ?? "", refresh: true);
    }
}
