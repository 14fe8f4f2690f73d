using brav.ui;
using game.ui.uidata.raid;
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

        press(WINDOW + "ClaimAll");
        Assert.Equal((gold + 120, potions + 10), stored(player => (player.Wallet[CCT_GCASH], player.Inventory.Count(SampleItems.Potion))));
        Assert.IsType<RaidRewardUIData>(UIModule.getInstance().getTop());
        var shown = Assert.Single(character.item.uiRewardDataList).rewardData.itemList;
        Assert.Equal(10, shown.Where(entry => entry.getItemInfo()?.id == SampleItems.Potion).Sum(entry => entry.getCount()));

        UIModule.getInstance().close(UIModule.getInstance().getTop()!.Node.Name);
        press(WINDOW + "Delete");
        Assert.True(node(WINDOW + "Empty").ActiveInTree);
        Assert.Equal(0, stored(player => player.Mailbox.All.Count()));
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
}
