using brav.ui;
using brav.vrk.battle.logic.net.command;
using Engine.Widgets;
using static ProtoC;

namespace Game.Tests.game.social.rooms;

public sealed class CallFriendScreenTests : RoomFixture
{
    private const string AREA = UIPaths.CALL_FRIEND + "/Info/Invite/bg/InviteArea/";

    [Fact]
    public void A_friend_in_the_camp_is_picked_and_invited()
    {
        run(new AddFriendCommand("bob"));
        bob.Ask<P_SC_ConfirmFriend_Ack>(new P_CS_ConfirmFriend_Req { accept = 1, userID = (ulong)account.userID });
        open(UIPaths.FUBEN_INFO);
        travel(() => tap(UIPaths.FUBEN_INFO + "/Join"));
        UIModule.getInstance().open(UIPaths.CALL_FRIEND);
        settle();

        var invite = node(AREA + "InviteBtn").Need<Button>();
        tap(AREA + "Friend_list/View/Rows/Row (0)");
        tap(AREA + "Tab/Guild");
        Assert.False(invite.IsEnabled);

        tap(AREA + "Tab/Friend");
        tap(AREA + "Friend_list/View/Rows/Row (0)");
        press(invite.Node);
        Assert.Single(bob.TakeAll<P_BC_InvitedBattle_Ntf>());
        Assert.False(isShown(UIPaths.CALL_FRIEND));
    }
}
