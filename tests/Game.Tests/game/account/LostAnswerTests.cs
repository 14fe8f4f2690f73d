using brav.core;
using brav.ui;
using brav.vrk.amulet.command;
using brav.vrk.battle.logic.net.command;
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.game.account;

/// <summary>Requests whose answer is lost with the connection. The server repeats it after the state has been loaded anew.</summary>
public sealed class LostAnswerTests : ClientFixture
{
    private const ushort BOARD = 5;
    private const int LOTTERY = 4;

    public LostAnswerTests() => enterCamp();

    [Fact]
    public void A_draw_is_counted_once_and_shown_after_the_reconnect()
    {
        arrange(player =>
        {
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_MCASH, 5000);
            player.Inventory.Put(Slot.InBag(0, 9), server.Items.Create(SampleItems.Gift));
        });
        foreach (Command draw in (Command[])
        [
            new AmuletLotteryCommand(), new StartLeTouCommand(type: 1, BOARD, useItem: false), new LotteryCommand(LOTTERY, type: 0, useItem: false),
            new UseGiftCommand(new(bagItem(9)!)),
        ])
        {
            runWithLostAnswer(draw);
            runUntil(() => isShown(UIPaths.RAID_REWARD));
            runSeconds(1);
            press(UIPaths.RAID_REWARD + "/Group/Buttons/Claim");
            Assert.Empty(character.item.uiRewardDataList);
        }
        Assert.Equal((1, 10), (account.amuletControl.getLotteryCount(), account.leTouControl.getCurRewardCount(BOARD)));
    }

    private void runWithLostAnswer(Command command)
    {
        server.Received += cut;
        AssetsCommandModule.getInstance().addCommand(command);
        runUntil(() => !account.isLogin);
        awaitArrival();

        void cut(ushort request)
        {
            server.Received -= cut;
            session.close();
        }
    }
}
