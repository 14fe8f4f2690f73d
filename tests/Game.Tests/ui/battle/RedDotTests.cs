using brav.ui;
using Engine.Widgets;
using static ProtoC;

namespace Game.Tests.ui.battle;

public sealed class RedDotTests : LiveHudFixture
{
    private const string MAILS = UIPaths.MAIL + "/Window/";

    private static bool isMailMarked => node(HUD + "LinkGroup/Grid/Youjian/Red").Active;

    private static bool isBagMarked => node(HUD + "RightSidebar/Bag/NewInfo").Need<Sprite>().Enabled;

    [Fact]
    public void The_mail_is_marked_while_it_has_something_to_take_or_to_read()
    {
        account.mailControl.clearMail();
        arrange(player => player.Mailbox.Send(new MultilingualMailData { mailInfoID = 1, gcash = 10, deadLine = player.Now - 60 }));
        step();
        Assert.False(isMailMarked);

        arrange(player => player.Mailbox.Send(new MultilingualMailData { mailInfoID = 1, gcash = 10 }));
        step();
        Assert.True(isMailMarked);

        open(UIPaths.MAIL);
        press(MAILS + "List/Mail (0)/Claim");
        Assert.False(account.mailControl.hasNewMail());
    }

    [Fact]
    public void The_bag_is_marked_until_its_new_piece_was_sorted_in()
    {
        enterQuietFloor(1);
        hero.asHero().attributeIncrease.point = 0; // the other reason for the mark
        Assert.Equal(BagControl.BagErrorCode.OK, hero.asHero().bag.pickItemEx(server.Items.Create(SampleItems.KnightSword)));
        step();
        Assert.True(isBagMarked);

        hero.asHero().bag.arrangeAll();
        step();
        Assert.False(isBagMarked);
    }
}
