using brav.vrk.battle.logic.bags.e;
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Opens a gift from the bags and shows what was in it.</summary>
public sealed class UseGiftCommand(int bagIndex, int pos) : ItemCommand
{
    private uint m_itemID;

    protected override void excute()
    {
        items.serverRewardData.clear();
        m_itemID = m_hero.asHero().bag.findItem(bagIndex, pos)?.id ?? 0;
        session.sendUseGift(bagIndex, pos);
    }

    protected override void registerCommand() => onAnswer<P_SC_UserGiftItem_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<UseGiftEvent>(e => (e.handle, e.itemID, e.code) = (m_hero.handle, m_itemID, ack.code));
    });

    protected override void onSuccessImp()
    {
        markNewItems();
        items.queueRewardPopup(
            DIFFICULTY_TYPE.DT_LOBBY, ItemReader.getInstance().getItem(m_itemID)?.name.getText() ?? "", refresh: true);
    }
}
