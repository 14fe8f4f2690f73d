using brav.conf;
using brav.ui;
using brav.vrk.battle.logic.net.command;
using brav.vrk.swapName.command;
using Engine.Widgets;
using static ProtoC;

namespace Game.Tests.game.social;

public sealed class FriendTests : SocialFixture
{
    private const string PANEL = UIPaths.BATTLE + "/FriendsUI/";

    [Fact]
    public void A_friend_is_added_whispered_to_and_deleted()
    {
        var bob = meet("bob");
        openFriends();
        tap(PANEL + "Window/Add");
        enterText(PANEL + "NewFriend/Name", "bob");
        tap(PANEL + "NewFriend/Add");
        var requester = bob.Await<P_SC_InviteFriend_Ntf>().info.userID;
        Assert.Equal(0, bob.Ask<P_SC_ConfirmFriend_Ack>(new P_CS_ConfirmFriend_Req { accept = 1, userID = requester }).code);
        settle();
        Assert.Equal("1/50", text(PANEL + "Window/Count"));

        tap(PANEL + "Window/Friends/View/Rows/Row (0)");
        tap(PANEL + "Menu/Grid/Talk");
        runSeconds(0.5f);
        enterText(FIELD, "psst");
        tap(SEND);

        // The word check is still pending, and switching the tab must not send the whisper to the world channel.
        tap(CHAT + "Tabs/World");
        var whisper = awaitChat(bob);
        Assert.Equal(((byte)CHAT_CHANNEL_TYPE.CCT_PRIVATE, "psst"), (whisper.type, (string)whisper.content.content));

        tap(CHAT + "Close");
        openFriends();
        tap(PANEL + "Window/Friends/View/Rows/Row (0)");
        tap(PANEL + "Menu/Grid/Delete");
        server.Distance.RoundTrip = new(300, 300);
        tap(UIPaths.COMMIT + "/Tip/Button/Commit");
        Assert.True(node(PANEL + "Window/Friends/Empty").Active);
        Assert.Equal(requester, bob.Await<P_SC_DeleteFriend_Ntf>().userID);
        Assert.Empty(account.friendControl.friendList);
    }

    [Fact]
    public void The_panel_is_closed_after_a_journey()
    {
        enterCamp();
        openFriends();
        Assert.True(node(PANEL + "Window").ActiveInTree);
        goToFloor(1);
        Assert.False(node(PANEL + "Window").ActiveInTree);
        openFriends();
        Assert.True(node(PANEL + "Window").ActiveInTree);
    }

    [Fact]
    public void A_guild_invitation_that_came_while_a_screen_covered_the_panel_is_listed()
    {
        enterCamp();
        arrange(static player => player.QualifyForGuilds());
        reenterCamp();
        GMConfig.Instance.showGuildMask = 1;
        openFriends();
        node(PANEL + "Window/Tabs/GuildInvitations").Need<Toggle>().Value = true;
        open(UIPaths.HANDBOOK);
        account.friendControl.addGuildInvitation("Lamps", guildLevel: 1, "bob", presidentLevel: 20);
        UIModule.getInstance().close(UIPaths.HANDBOOK);
        runUntil(() => node(PANEL + "Window/GuildInvitations").shownTexts().Contains("Lamps"));
    }

    [Fact]
    public void Only_a_sent_friend_request_can_be_confirmed()
    {
        enterCamp();
        var bob = addPeer("bob");
        Assert.NotEqual(0, bob.Ask<P_SC_ConfirmFriend_Ack>(new P_CS_ConfirmFriend_Req { accept = 1, userID = (ulong)account.userID }).code);
        Assert.Equal(0, bob.Ask<P_SC_AddFriend_Ack>(new P_CS_AddFriend_Req { nickname = character.charData.nickname }).code);

        reenterCamp();
        openFriends();
        tap(PANEL + "Window/Tabs/Invitations");
        press(PANEL + "Window/Invitations/View/Rows/Row (0)/Accept");
        Assert.Equal("bob", Assert.Single(account.friendControl.friendList).name);
    }

    [Fact]
    public void A_double_tap_refuses_only_one_of_two_requests()
    {
        foreach (var peer in (ScriptedPeer[])[meet("bob"), addPeer("cleo")])
            Assert.Equal(0, peer.Ask<P_SC_AddFriend_Ack>(new P_CS_AddFriend_Req { nickname = character.charData.nickname }).code);
        openFriends();
        press(PANEL + "Window/Tabs/Invitations");
        doubleTap(node(PANEL + "Window/Invitations/View/Rows/Row (0)/Refuse"));
        Assert.Equal("cleo", Assert.Single(account.friendControl.invitationList).name);
    }

    [Theory, InlineData(0), InlineData(600)]
    public void Three_requests_a_second_are_accepted_at_any_distance(int roundTrip)
    {
        foreach (var peer in (ScriptedPeer[])[meet("bob"), addPeer("cleo"), addPeer("dora")])
            Assert.Equal(0, peer.Ask<P_SC_AddFriend_Ack>(new P_CS_AddFriend_Req { nickname = character.charData.nickname }).code);
        openFriends();
        press(PANEL + "Window/Tabs/Invitations");
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        for (var request = 0; request < 3; request++)
        {
            tap(PANEL + "Window/Invitations/View/Rows/Row (0)/Accept");
            runSeconds(0.3f);
        }
        settle();
        Assert.Equal(3, account.friendControl.friendList.Count);
    }

    [Fact]
    public void A_request_whose_answer_was_lost_is_gone_after_the_reconnect()
    {
        var bob = meet("bob");
        Assert.Equal(0, bob.Ask<P_SC_AddFriend_Ack>(new P_CS_AddFriend_Req { nickname = character.charData.nickname }).code);
        openFriends();
        press(PANEL + "Window/Tabs/Invitations");
        server.Distance.RoundTrip = new(600, 600);
        tap(PANEL + "Window/Invitations/View/Rows/Row (0)/Accept");
        runSeconds(0.4f);
        session.close();
        Assert.Single(account.friendControl.invitationList);

        runUntil(() => !isPlaying);
        awaitArrival();
        Assert.Single(account.friendControl.friendList);
        Assert.Empty(account.friendControl.invitationList);
    }

    [Fact]
    public void Two_players_who_have_asked_each_other_keep_no_request()
    {
        var bob = meet("bob");
        Assert.Equal(0, bob.Ask<P_SC_AddFriend_Ack>(new P_CS_AddFriend_Req { nickname = character.charData.nickname }).code);
        run(new AddFriendCommand("bob"));
        var requester = Assert.Single(account.friendControl.invitationList).userID;

        bob.Ask<P_SC_ConfirmFriend_Ack>(new P_CS_ConfirmFriend_Req { accept = 1, userID = (ulong)account.userID });
        settle();
        Assert.Equal((1, 0), (account.friendControl.friendList.Count, account.friendControl.invitationList.Count));

        run(new ConfirmFriendCommand(accept: 1, requester)); // as if tapped before the notice arrived
        Assert.NotEqual("该好友请求已失效", lastToast);
    }

    [Fact]
    public void Renaming_takes_a_card_and_a_free_name()
    {
        const int RENAME_CARD = 2801;
        meet("bob");
        run(new SwapNameCommand("anna"));
        arrange(player => player.Inventory.Add(server.Items.Create(RENAME_CARD)));
        run(new SwapNameCommand("bob"));
        Assert.Equal("ann", stored(player => player.Nickname));

        run(new SwapNameCommand("anna"));
        Assert.Equal("anna", hero.asHero().charDetailData.nickname);
        Assert.Equal("anna", character.charData.nickname); // although the rename screen isn't open
        Assert.Equal(0, stored(player => player.Inventory.Count(RENAME_CARD)));
    }
}
