using brav.vrk.item;
using brav.vrk.item.command;
using brav.vrk.optgift.e;

namespace brav.vrk.optgift.command;

/// <summary>Opens choice gifts with the chosen rewards.</summary>
public sealed class OptGiftCommand(ChosenItem gift, List<int> selectIndexes, int useNumber) : ItemCommand(gift)
{
    protected override void excute()
    {
        items.serverRewardData.clear();
        session.sendUseOptGift((byte)gift.bagIndex, gift.pos, selectIndexes, useNumber);
    }

    protected override void registerCommand() => onAnswer<P_SC_UserOptGiftItem_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<UseOptGiftFinishEvent>(e => (e.handle, e.code) = (m_hero.handle, ack.code));
    });

    protected override void onSuccessImp()
    {
        markNewItems();
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, gift.found.getInfo().name.getText() ?? "", refresh: true);
    }
}
