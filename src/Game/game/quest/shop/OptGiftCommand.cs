using brav.vrk.item.command;
using brav.vrk.optgift.e;

namespace brav.vrk.optgift.command;

/// <summary>Opens choice gifts with the chosen rewards.</summary>
public sealed class OptGiftCommand(byte bagIndex, int pos, List<int> selectIndexes, int useNumber) : ItemCommand
{
    private string m_giftName = "";

    protected override void excute()
    {
        items.serverRewardData.clear();
        m_giftName = m_hero.asHero().bag.findItem(bagIndex, pos)?.getInfo().name.getText() ?? "";
        session.sendUseOptGift(bagIndex, pos, selectIndexes, useNumber);
    }

    protected override void registerCommand() => onAnswer<P_SC_UserOptGiftItem_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<UseOptGiftFinishEvent>(e => (e.handle, e.code) = (m_hero.handle, ack.code));
    });

    protected override void onSuccessImp()
    {
        markNewItems();
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, m_giftName, refresh: true);
    }
}
