using brav.ui;
using brav.vrk.battle.logic.framesynchr.command;
using game;
using game.ui.uidata.raid;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.game.social;

public sealed class MailTests : ClientFixture
{
    private const string WINDOW = UIPaths.MAIL + "/Window/";
    [Fact]
    public void Taking_all_pays_every_mail_but_the_expired_one()
    {
        enterCamp();
        var (gold, potions) = stored(player => (player.Wallet[CCT_GCASH] + player.Mailbox.All.Sum(mail => mail.gcash), player.Inventory.Count(SampleItems.Potion)));
        arrange(player =>
        {
            for (var i = 0; i < 12; i++)
                player.Mailbox.Send(new MultilingualMailData { mailInfoID = 1, gcash = 10 });
            for (var i = 0; i < 5; i++)
                player.Mailbox.Send(new MultilingualMailData { mailInfoID = 1, items = [player.Game.Items.Create(SampleItems.Potion, 2)] });
            player.Mailbox.Send(new MultilingualMailData { mailInfoID = 1, gcash = 5000, deadLine = player.Now - 60 });
        });
        UIModule.getInstance().openOverlay(UIPaths.MAIL);
        Assert.Equal("1/3", text(WINDOW + "Page/Num"));

        press(WINDOW + "List/Mail (0)");
        Assert.Equal(1, stored(player => player.Mailbox.All.Count(mail => mail.isRead)));

        press(WINDOW + "Page/Shift/Right");
        press(WINDOW + "ClaimAll");
        Assert.Equal((gold + 120, potions + 10), stored(player => (player.Wallet[CCT_GCASH], player.Inventory.Count(SampleItems.Potion))));
        Assert.IsType<RaidRewardUIData>(UIModule.getInstance().getTop());
        var shown = Assert.Single(character.item.uiRewardDataList).rewardData.itemList;
        Assert.Equal(10, shown.Where(entry => entry.getItemInfo()?.id == SampleItems.Potion).Sum(entry => entry.getCount()));

        UIModule.getInstance().close(UIModule.getInstance().getTop()!.Node.Name);
        Assert.Equal("2/3", text(WINDOW + "Page/Num"));
        press(WINDOW + "Delete");
        Assert.True(node(WINDOW + "Empty").ActiveInTree);
        Assert.Equal(0, stored(player => player.Mailbox.All.Count()));
    }

    [Fact]
    public void What_exceeds_the_carry_limit_comes_back_in_a_mail_with_the_old_deadline()
    {
        needExtras();
        enterCamp();
        arrange(TestPlayers.RemoveOutfit);
        arrange(player =>
        {
            player.Inventory.Add(server.Items.Create(SampleItems.Potion, 117));
            player.Mailbox.Send(new MultilingualMailData
            {
                mailInfoID = 1,
                gcash = 70,
                items = [server.Items.Create(SampleItems.Potion, 5)],
                deadLine = player.Now + 5000,
            });
        });
        var (before, deadline) = (gold, stored(player => player.Mailbox.All.Last().deadLine));
        UIModule.getInstance().openOverlay(UIPaths.MAIL);

        press(WINDOW + "List/Mail (0)/Claim");
        UIModule.getInstance().close(UIPaths.RAID_REWARD);
        settle();
        press(WINDOW + "List/Mail (0)/Claim");

        Assert.Equal((before + 70, 120, "已到达携带上限"), (gold, owned(SampleItems.Potion), lastToast));
        var rest = stored(player => player.Mailbox.All.Last());
        Assert.Equal((2u, deadline, false), (Assert.Single(rest.items).count, rest.deadLine, rest.isTake));
    }

    [Fact]
    public void A_purchase_mail_is_claimed_automatically_and_only_once()
    {
        enterCamp();
        var diamonds = stored(player => player.Wallet[CCT_MCASH]);
        arrange(player =>
        {
            player.Mailbox.SendPurchase(new PayInfo { productID = "first", rewards = [] }, extraDiamonds: 60);
            player.Mailbox.SendPurchase(new PayInfo { productID = "second", rewards = [] }, extraDiamonds: 7);
        });
        Assert.Equal(diamonds + 67, account.userData.mcash);
    }

    [Fact]
    public void A_purchase_made_on_the_way_out_of_the_camp_is_claimed_on_the_return()
    {
        enterCamp();
        var diamonds = account.userData.mcash;
        GameDataCenter.getInstance().currentDifficulty = (byte)DIFFICULTY_TYPE.DT_NORMAL;
        travel(() =>
        {
            Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, 0, optionIndex: -1);
            runUntil(() => !stored(player => player.IsResting()));
            server.Transact(() => player.Mailbox.SendPurchase(new PayInfo { productID = "first", rewards = [] }, extraDiamonds: 60));
        });
        Assert.Equal((diamonds, "奖励已通过邮件发放"), (account.userData.mcash, lastToast));

        goHome();
        Assert.Equal(diamonds + 60, account.userData.mcash);
    }
}
