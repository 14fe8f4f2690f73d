using brav.core;
using brav.ui;
using brav.vrk.guild.command;
using Engine.Widgets;
using game.ui.uidata.battle;
using game.ui.uidata.guild;
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.game.social.guild;

public sealed class GuildMembershipTests : GuildFixture
{
    private const string MEMBERS = PAGES + "Members/";
    private const uint GUILD_QUEST = 16;
    private const string FRIENDS = UIPaths.BATTLE + "/FriendsUI/";

    [Fact]
    public void A_founder_chooses_an_icon_approves_all_appoints_and_kicks()
    {
        openGuild();
        press(GUILD + "Join/Found");
        enterText(GUILD + "Create/Name", NAME);
        enterText(GUILD + "Create/Declaration", "灯在人在");
        press(GUILD + "Create/ChangeIcon");
        press(GUILD + "Create/Icons/List/View/Rows/Row (1)/Icon (2)");
        press(GUILD + "Create/Icons/Confirm");
        press(GUILD + "Create/Confirm");
        Assert.Equal((NAME + " LV1", "灯在人在"), (text(PAGES + "Main/Base/Title"), text(PAGES + "Main/Base/Declaration")));
        Assert.Equal(GuildIcons.spriteOf(6), node(PAGES + "Main/Base/Icon").Need<Sprite>().SpriteName);

        var bob = addQualifiedPeer("bob");
        bob.Ask<P_SC_JoinGuild_Ack>(new P_CS_JoinGuild_Req { guildName = NAME });
        settle();
        Assert.True(node(GUILD + "Tabs/Members/New").Active);
        press(GUILD + "Tabs/Members");
        press(MEMBERS + "ShowApplicants");
        press(MEMBERS + "Applicants/ApproveAll");
        Assert.Equal((5, false), (guild.memberInfoList.Count, node(GUILD + "Tabs/Members/New").Active));
        press(MEMBERS + "Applicants/Close");

        server.Clock.Date += TimeSpan.FromSeconds(Guild.ProbationTime);
        settle();
        tap(rowWith(MEMBERS + "List", "Name", "bob"));
        press(MEMBERS + "Card/Appoint");
        press(MEMBERS + "Card/Positions/Grid/Position (2)");
        Assert.Equal("管理员", rowWith(MEMBERS + "List", "Name", "bob").Need<Label>("Position").Text);

        tap(rowWith(MEMBERS + "List", "Name", "bob"));
        press(MEMBERS + "Card/Kick");
        confirm();
        Assert.Equal(bob.UserID, bob.Await<P_SC_LeaveGuild_Ntf>().userID);
        press(GUILD + "Tabs/Main");
        Assert.Equal("4/25", text(PAGES + "Main/Detail/Figures/Members/Value"));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_kicked_member_leaves_the_list_before_the_answer_and_returns_if_it_is_refused(int refusals, bool isListed)
    {
        found();
        arrange(static player => player.NeedGuild().Enrol(new() { userID = int.MaxValue, nickname = "dan" }, POSITION_TYPE.PT_ELITE));
        run(new LoadMyGuildInfoCommand(openTab: false));
        openGuild("Members");
        press(rowWith(MEMBERS + "List", "Name", "dan"));
        press(MEMBERS + "Card/Kick");
        server.Distance.RoundTrip = new(300, 300);
        refuse(CS_GUILDKICKUSER_REQ, refusals);

        tap(UIPaths.COMMIT + "/Tip/Button/Commit");
        Assert.False(isShown());
        settle();
        Assert.Equal(isListed, isShown());

        static bool isShown() =>
            node(MEMBERS + "List/View/Rows").Children.Any(static row => row.Active && row.Need<Label>("Name").Text == "dan");
    }

    [Fact]
    public void Who_joins_while_the_members_are_loading_is_listed_once()
    {
        joinPeersGuild();
        var cat = addQualifiedPeer("cat");
        server.Distance.RoundTrip = new(300, 300);

        CommandModule.getInstance().addCommand(new LoadMyGuildInfoCommand(openTab: false));
        server.Transact(() => server.FindGuild(NAME)!.Admit(cat.Player.ToGuildUser()));
        settle();

        Assert.Single(guild.memberInfoList, static member => member.data.nickname == "cat");
    }

    [Fact]
    public void A_refused_list_leaves_the_search_and_the_foundation()
    {
        refuse(CS_GETGUILDLIST_REQ);
        openGuild();
        Assert.True(node(GUILD + "Join/Search").ActiveInTree && node(GUILD + "Join/Found").ActiveInTree);
    }

    [Fact]
    public void An_applicant_is_admitted_and_kicked_and_sees_the_next_guild()
    {
        needExtras();
        var bob = addQualifiedPeer("bob");
        bob.Ask<P_SC_CreateGuild_Ack>(new P_CS_CreateGuild_Req { name = NAME, declaration = "" });
        server.Transact(() => server.FindGuild(NAME)!.Detail.skills.Add(new() { skillIndex = 1, level = 2 }));
        var before = strength;
        openGuild();
        enterText(GUILD + "Join/Term", NAME);
        press(GUILD + "Join/Search");
        press(GUILD + "Join/Result/Row/Apply");
        bob.Ask<P_SC_HandleInitiationList_Ack>(new P_CS_HandleInitiationList_Req { userID = account.userID, approval = true });
        settle();
        Assert.Equal("已加入试灯会公会", lastToast);
        press(GUILD + "Tabs/Members");
        Assert.Equal("新人", rowWith(MEMBERS + "List", "Name", "ann").Need<Label>("Position").Text);
        Assert.True(strength > before);

        bob.Ask<P_SC_GuildKickUser_Ack>(new P_CS_GuildKickUser_Req { userID = account.userID });
        settle();
        Assert.Equal((false, before), (isOpen, strength));
        openGuild();
        Assert.True(node(GUILD + "Join/Cooldown").Active);

        arrange(player => player.User.Section<Membership>().leftAt = guild.leaveGuildTime = 0);
        press(GUILD + "Join/List/View/Rows/Row (0)/Apply");
        Assert.True(node(PAGES + "Members").Active);
        Assert.Equal(21, guild.memberInfoList.Count);
    }

    [Fact]
    public void A_member_who_never_opened_the_guild_screen_notices_being_kicked()
    {
        const string UNREAD = UIPaths.BATTLE + "/Liaotian_s/Sprite/New";
        var bob = joinPeersGuild();
        var greeting = new FChatContent { content = "hello", attachedItem = [] };
        bob.Ask<P_SC_Chat_Ack>(new P_CS_Chat_Req { type = (byte)CHAT_CHANNEL_TYPE.CCT_GUILD, contents = greeting, target = new() });
        settle();
        Assert.Single(account.chatControl.getGuildChatInfo());
        Assert.True(node(UNREAD).Active);

        bob.Ask<P_SC_GuildKickUser_Ack>(new P_CS_GuildKickUser_Req { userID = account.userID });
        settle();
        Assert.False(guild.checkHaveMyGuild());
        Assert.Empty(account.chatControl.getGuildChatInfo());
        Assert.False(node(UNREAD).Active);
    }

    [Fact]
    public void A_member_who_is_kicked_while_shopping_is_told_so()
    {
        var bob = joinPeersGuild();
        openGuild("Welfare");
        press(PAGES + "Welfare/Shop/Open");
        bob.Ask<P_SC_GuildKickUser_Ack>(new P_CS_GuildKickUser_Req { userID = account.userID });
        settle();
        Assert.Equal("你已被踢出公会", toastScreen.Need<Label>("info_l/text").Text);

        UIModule.getInstance().close(UIPaths.BAG);
        Assert.True(isShown(UIPaths.BATTLE));
    }

    [Fact]
    public void An_unfinished_notice_stays_until_another_is_published_or_the_screen_closes()
    {
        var notice = () => node(PAGES + "Main/Detail/Notice/Input").Need<TextInput>().Value;
        var bob = joinPeersGuild(POSITION_TYPE.PT_ACTING_PRESIDENT);
        openGuild();
        enterText(PAGES + "Main/Detail/Notice/Input", "八点");
        bob.Ask<P_SC_GuildDeclaration_Ack>(new P_CS_GuildDeclaration_Req { content = "灯在人在" });
        settle();
        Assert.Equal(("灯在人在", "八点"), (text(PAGES + "Main/Base/Declaration"), notice()));
        press(PAGES + "Main/Base/Quests");
        press(UIPaths.ACHIEVEMENT + "/Close");
        Assert.Equal("八点", notice());

        bob.Ask<P_SC_GuildNotice_Ack>(new P_CS_GuildNotice_Req { content = "九点集合" });
        settle();
        Assert.Equal("九点集合", notice());
        enterText(PAGES + "Main/Detail/Notice/Input", "十点");
        press(GUILD + "Window/Close");
        openGuild();
        Assert.Equal("九点集合", notice());
    }

    [Fact]
    public void A_member_appointed_as_officer_sees_the_applicants()
    {
        var bob = joinPeersGuild();
        addQualifiedPeer("cleo").Ask<P_SC_JoinGuild_Ack>(new P_CS_JoinGuild_Req { guildName = NAME });
        signInAgain();
        Assert.Empty(guild.initiationList);

        bob.Ask<P_SC_GuildChangePosition_Ack>(
            new P_CS_GuildChangePosition_Req { userID = account.userID, position = (byte)POSITION_TYPE.PT_ACTING_PRESIDENT });
        settle();
        Assert.Contains(guild.initiationList, applicant => applicant.nickname == "cleo");

        openGuild("Members");
        press(MEMBERS + "ShowApplicants");
        server.Transact(() => server.FindGuild(NAME)!.Record.applicants.Clear()); // another officer has refused them
        press(rowWith(MEMBERS + "Applicants/List", "Name", "cleo").Need("Approve"));
        Assert.True(node(MEMBERS + "Applicants/List/Empty").Active);
    }

    [Fact]
    public void A_president_edits_the_notice_and_the_icon_reads_the_news_and_dissolves()
    {
        found();
        openGuild();
        enterText(PAGES + "Main/Detail/Notice/Input", "八点集合");
        press(PAGES + "Main/Detail/Notice/Submit");
        Assert.Equal("八点集合", guild.selfInfo.mainInfo.notice);
        press(PAGES + "Main/Base/Edit");
        press(GUILD + "Create/ChangeIcon");
        press(GUILD + "Create/Icons/List/View/Rows/Row (0)/Icon (3)");
        press(GUILD + "Create/Icons/Confirm");
        press(GUILD + "Create/Confirm");
        Assert.Equal(3, stored(player => player.NeedGuild().Data.icon));

        guild.loadNewsList([new() { type = (byte)DYNAMIC_TYPE.DYT_POSITION, param = "[ \"a\", \"b\", 9 ]" }, new() { param = "[" }]);
        press(PAGES + "Main/Detail/Buttons/News");
        Assert.Equal(2, node(PAGES + "Main/News/List/View/Rows").Children.Count(row => row.Active));
        press(PAGES + "Main/News/Close");

        press(PAGES + "Main/Detail/Buttons/Dissolve");
        confirm();
        Assert.Equal((false, false), (isOpen, guild.checkHaveMyGuild()));
    }

    [Fact]
    public void An_invited_player_refuses_and_accepts_in_the_friends_panel()
    {
        var bob = addQualifiedPeer("bob");
        bob.Ask<P_SC_CreateGuild_Ack>(new P_CS_CreateGuild_Req { name = NAME, declaration = "" });
        invite();
        openFriends();
        press(FRIENDS + "Window/Tabs/GuildInvitations");
        press(rowWith(FRIENDS + "Window/GuildInvitations", "Name", NAME).Need("Refuse"));
        Assert.Empty(account.friendControl.guildInvitationList);

        invite();
        press(FRIENDS + "Window/Tabs/Friends");
        press(FRIENDS + "Window/Tabs/GuildInvitations");
        press(rowWith(FRIENDS + "Window/GuildInvitations", "Name", NAME).Need("Accept"));

        Assert.Equal((true, "bob"), (guild.checkHaveMyGuild(), guild.hostName));

        void invite()
        {
            Assert.Equal(0, bob.Ask<P_SC_GuildInvitation_Ack>(new P_CS_GuildInvitation_Req { userID = account.userID }).code);
            settle();
        }
    }

    [Fact]
    public void An_unread_invitation_leaves_no_mark_once_the_player_is_admitted()
    {
        const string MARK = UIPaths.BATTLE + "/FloorInfo/Corner/Friend/NewInfo";
        var bob = addQualifiedPeer("bob");
        bob.Ask<P_SC_CreateGuild_Ack>(new P_CS_CreateGuild_Req { name = NAME, declaration = "" });
        bob.Ask<P_SC_GuildInvitation_Ack>(new P_CS_GuildInvitation_Req { userID = account.userID });
        settle();
        Assert.True(node(MARK).Active);

        run(new JoinGuildCommand(NAME));
        bob.Ask<P_SC_HandleInitiationList_Ack>(new P_CS_HandleInitiationList_Req { userID = account.userID, approval = true });
        settle();
        Assert.Equal((true, false), (guild.checkHaveMyGuild(), node(MARK).Active));
    }

    [Fact]
    public void A_president_invites_a_friend_from_the_friends_panel()
    {
        var bob = addQualifiedPeer("bob");
        found();
        arrange(player => player.User.Section<FriendBook>().friendIDs.Add(bob.UserID));
        signInAgain();

        openFriends();
        tap(rowWith(FRIENDS + "Window/Friends", "Name", "bob"));
        press(FRIENDS + "Menu/Grid/GuildInvite");

        Assert.Equal(NAME, bob.Await<P_SC_GuildInvitation_Ntf>().guildName);
    }

    [Fact]
    public void An_officer_rejects_applicants_steps_down_and_leaves()
    {
        var bob = joinPeersGuild(POSITION_TYPE.PT_ACTING_PRESIDENT);
        // The side bar appears after the first floor.
        arrange(player => player.Progress.maxFloorData[0].floor = 1);
        signInAgain();
        press(UIPaths.BATTLE + "/LinkGroup/Grid1/Gonghui");
        press(GUILD + "Tabs/Members");
        press(MEMBERS + "ShowApplicants");
        press(MEMBERS + "Applicants/List/View/Rows/Row (0)/Reject");
        Assert.Equal(2, guild.initiationList.Count);
        press(MEMBERS + "Applicants/RejectAll");
        Assert.Equal((0, 2), (guild.initiationList.Count, guild.memberInfoList.Count));
        press(MEMBERS + "Applicants/Close");

        tap(rowWith(MEMBERS + "List", "Name", "bob"));
        press(MEMBERS + "Card/AddFriend");
        Assert.Equal((ulong)account.userID, bob.Await<P_SC_InviteFriend_Ntf>().info.userID);
        press(MEMBERS + "Card/Close");

        run(new ReMarkCommand("annie"));
        press(MEMBERS + "Resign");
        confirm();
        Assert.Equal("管理员", rowWith(MEMBERS + "List", "Name", "annie").Need<Label>("Position").Text);

        var quest = new Quest { id = GUILD_QUEST, objects = [] };
        Assert.True(CornerButtons.hasReward(quest));
        press(GUILD + "Tabs/Main");
        press(PAGES + "Main/Detail/Buttons/Leave");
        confirm();
        Assert.Equal((false, false, true), (isOpen, guild.checkHaveMyGuild(), guild.getRejoinWait() > 0));
        Assert.False(CornerButtons.hasReward(quest));
    }

    [Theory, InlineData(0), InlineData(600)]
    public void Three_applicants_a_second_are_answered_and_a_double_tap_answers_one(int roundTrip)
    {
        var bob = addQualifiedPeer("bob");
        found();
        bob.Ask<P_SC_JoinGuild_Ack>(new P_CS_JoinGuild_Req { guildName = NAME });
        openGuild("Members");
        press(MEMBERS + "ShowApplicants");
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        for (var applicant = 0; applicant < 2; applicant++)
        {
            tap(MEMBERS + "Applicants/List/View/Rows/Row (0)/Approve");
            runSeconds(0.3f);
        }
        doubleTap(node(MEMBERS + "Applicants/List/View/Rows/Row (0)/Reject"));
        Assert.Equal((1, 3), (guild.initiationList.Count, guild.memberInfoList.Count));
    }

    [Fact]
    public void A_president_silences_a_member_of_the_guild_chat()
    {
        var bob = addQualifiedPeer("bob");
        found();
        arrange(player => player.NeedGuild().Enrol(bob.Player.ToGuildUser(), POSITION_TYPE.PT_ELITE));
        run(new LoadSelfGuildDataCommand());
        press(UIPaths.BATTLE + "/Liaotian_s/Sprite");
        press(CHAT + "Tabs/Guild");
        enterText(FIELD, "hello");
        tap(SEND);
        var heard = awaitChat(bob);

        bob.Ask<P_SC_Chat_Ack>(new P_CS_Chat_Req { type = heard.type, contents = heard.content, target = new() });
        settle();
        press(CHAT + "Messages/MessageScrollView/Grid/Message (1)/Speaker");
        press(CHAT + "Messages/Menu/Window/Grid/Forbid");
        Assert.True(bob.Await<P_SC_GuildForbiddenSpeak_Ntf>().forbiddenSpeakTime > server.Clock.Now);
    }
}
