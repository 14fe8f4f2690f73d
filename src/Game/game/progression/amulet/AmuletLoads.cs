/*
 * Reloads the account's chips and amulets from the server. Each command empties its half of
 * AmuletControl, sends its request and registers two handlers: the acknowledgement sets the total
 * through expect, and each page places its items by position and adds its size through received.
 * Without an account there is nothing to fill, so the command finishes before sending.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.amulet.command;

public sealed class LoadChipDataCommand : CountedLoadCommand
{
    public override void start()
    {
        if (account?.amuletControl is not { } amulets)
        {
            finish(true);
            return;
        }

        amulets.clearChips();
        session.sendLoadChipData();
        onAnswer<P_SC_GetChipData_Ack>(ack => expect(ack.code == 0 ? ack.itemCount : 0));
        onAnswer<P_SC_GetChipData_Ntf>(page =>
        {
            page.items.ForEach(amulets.place);
            received(page.items.Count);
        });
    }
}

public sealed class LoadAmuletDataCommand : CountedLoadCommand
{
    public override void start()
    {
        if (account?.amuletControl is not { } amulets)
        {
            finish(true);
            return;
        }

        amulets.clearAmulets();
        session.sendLoadAmuletData();
        onAnswer<P_SC_GetAmuletData_Ack>(ack => onAck(amulets, ack));
        onAnswer<P_SC_GetAmuletData_Ntf>(page =>
        {
            page.items.ForEach(amulets.place);
            received(page.items.Count);
        });
    }

    private void onAck(AmuletControl amulets, P_SC_GetAmuletData_Ack ack)
    {
        // By now start has emptied the amulets, so a refused load leaves none, while the lottery
        // data, experience and fragments keep their earlier values.
        if (ack.code != 0)
        {
            finish(true);
            return;
        }

        amulets.copyAmuletLotteryData(ack.lottery);
        (amulets.amuletExp, amulets.amuletFragment) = (ack.amuletExp, ack.amuletFragment);
        amulets.updateRewardTakenList();
        amulets.updateRewardState();
        expect(ack.itemCount);
    }
}
