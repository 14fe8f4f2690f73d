using System.Numerics;
using brav.ui;
using brav.vrk.common.etc;
using Engine;
using Engine.Widgets;
using game;
using game.ui.uidata.chat;
using LocalServer.Game.Conversations;
using static ProtoC;

namespace Game.Tests.game.social;

public sealed class ChatTests : SocialFixture
{
    private const string REPORT = UIPaths.BATTLE + "/Liantian_bg/Report/";
    private const string MENU = CHAT + "Messages/Menu/Window/Grid/";
    /// <summary>The rows in use, from the top down.</summary>
    private static List<Node> rows =>
        [.. node(CHAT + "Messages/MessageScrollView/Grid").Children.Where(row => row.Active).OrderByDescending(row => row.LocalPosition.Y)];

    private static (string first, string last) shownRange => (rows[0].Need<Label>("Content").Text, rows[^1].Need<Label>("Content").Text);

    [Theory]
    [InlineData("#ab# #ab#", "[item=0][FFAA00]#ab#[-][/item] [item=2][00AAFF]#ab#[-][/item]")]
    [InlineData("# #ab#!", "# [item=0][FFAA00]#ab#[-][/item]!")]
    [InlineData("#a# #x#", "#a# #x#")]
    public void Only_intact_links_are_restored(string edited, string expected) =>
        Assert.Equal(expected, ItemLinks.restore("[item=0][FFAA00]#ab#[-][/item] [item=2][00AAFF]#ab#[-][/item]", edited));

    [Fact]
    public void A_link_that_was_edited_loses_its_item_and_the_other_shows_its_tip()
    {
        var bob = meet("bob");
        arrange(player =>
        {
            player.Inventory.Add(server.Items.Create(SampleItems.EmberDust));
            player.Inventory.Add(server.Items.Create(SampleItems.Potion));
        });
        openChat();
        tap(CHAT + "Bar/Input/OpenBag");
        link(SampleItems.Potion);
        link(SampleItems.EmberDust);
        var field = node(FIELD).Need<FChatInput>();
        field.IsSelected = true;
        field.Value = field.Value[1..];
        tap(SEND);

        var attached = Assert.Single(awaitChat(bob).content.attachedItem);
        Assert.Equal((1, SampleItems.EmberDust), (attached.index, (int)attached.item.id));
        var content = rows[0].Need<Label>("Content");
        touch(Screen.FromWorld(content.Node.ToWorld(new Vector3(-30, -15, 0))));
        Assert.Contains(tipScreen.shownTexts(), shown => shown.Contains(attached.item.getInfo().name.getText()!));
    }

    [Fact]
    public void The_history_is_paged_and_a_speaker_is_reported_and_blocked()
    {
        var bob = meet("bob");
        server.Transact(() => bob.Player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_MCASH, 1000));
        for (var i = 0; i < 35; i++)
            Assert.Equal(0, say(bob, $"{i}", useMCash: 1));
        openChat();
        Assert.Equal(("15", "34"), shownRange);

        pullPast(top: true);
        Assert.Equal(("5", "24"), shownRange);
        pullPast(top: true);
        Assert.Equal(("0", "19"), shownRange);
        pullPast(top: false);
        say(bob, "35", useMCash: 1);
        settle();
        Assert.Equal(("10", "29"), shownRange);
        tap(CHAT + "Follow");
        Assert.Equal(("16", "35"), shownRange);

        tap(rows[^1].Need("Speaker"));
        tap(MENU + "Report");
        tap(REPORT + "Reasons/Abuse");
        tap(REPORT + "Reasons/Fraud");
        press(REPORT + "Submit");
        Assert.Equal(0b101, server.Transact(() => bob.Player.User.Section<ChatReports>().reports.Single().reportMask));

        tap(rows[^1].Need("Speaker"));
        press(MENU + "Black");
        Assert.Empty(rows);
        tap(CHAT + "Tabs/Blacklist");
        tap(node(CHAT + "Blacklist/List/grid").Children.Single(row => row.Active).Need("Delete"));
        confirm();
        tap(CHAT + "Tabs/World");
        Assert.Equal(("16", "35"), shownRange);
    }

    [Fact]
    public void World_chat_costs_diamonds_after_the_free_messages()
    {
        var bob = meet("bob");
        var freeTimes = GlobalConfigReader.getInstance().free_world_chat_times;
        for (var i = 0; i < freeTimes; i++)
            Assert.Equal(0, say(bob, "free", useMCash: 0));
        Assert.Equal((1, 3), (say(bob, "cheat", useMCash: 0), say(bob, "broke", useMCash: 1)));

        reenterCamp();
        Assert.Equal((int)freeTimes, account.chatControl.getWorldChatInfo().Count);
        Assert.False(account.chatControl.hasWorldNew());
    }

    [Fact]
    public void A_message_that_cannot_be_sent_stays_in_its_writers_field()
    {
        meet("bob");
        openChat();
        tap(CHAT + "Tabs/Stranger");
        enterText(FIELD, "anybody there?");
        press(SEND);

        Assert.Equal(("请先选择私聊对象", "anybody there?"), (lastToast, node(FIELD).Need<FChatInput>().Value));

        tap(CHAT + "Tabs/World");
        Assert.Equal("", node(FIELD).Need<FChatInput>().Value);
        tap(CHAT + "Tabs/Stranger");
        Assert.Equal("anybody there?", node(FIELD).Need<FChatInput>().Value);

        GameCore.returnToLauncher();
        settle();
        runSeconds(3);
        enterCamp("carl");
        openChat();
        tap(CHAT + "Tabs/Stranger");
        Assert.Equal("", node(FIELD).Need<FChatInput>().Value);
    }

    [Fact]
    public void A_quick_text_appears_above_the_hero()
    {
        enterCamp();
        tap(UIPaths.BATTLE + "/RightSidebar/expression");
        runSeconds(0.3f);
        press(UIPaths.BATTLE + "/Expression/w_bg/bg/ContextArea/Scroll View2/Grid/textbg (1)");
        Assert.Equal("跟我来！", hero.expression.chatContent.content);
        Assert.False(node(UIPaths.BATTLE + "/Expression").Active);
    }

    [Fact]
    public void Whispers_stay_unread_through_journeys_and_lost_connections_until_they_are_read()
    {
        const string UNREAD = UIPaths.BATTLE + "/Liaotian_s/Sprite/New";
        var (bob, carl) = (meet("bob"), addPeer("carl"));
        server.Transact(() => carl.Player.Detail.level = bob.Player.Detail.level);
        whisper(bob);
        whisper(carl);
        settle();
        reconnect();
        Assert.True(node(UNREAD).Active);

        goToFloor(1);
        account.chatControl.clearPrivateNew(new() { userID = (uint)bob.Player.ID });
        reconnect();
        Assert.Equal((false, true), (isUnread(bob), isUnread(carl)));

        account.chatControl.clearPrivateNew(new() { userID = (uint)carl.Player.ID });
        reconnect();
        Assert.False(account.chatControl.hasStrangerNew());

        // The next sign-in only knows what has arrived.
        whisper(bob);
        settle();
        reenterCamp();
        Assert.False(account.chatControl.hasStrangerNew());

        bool isUnread(ScriptedPeer peer) => account.chatControl.hasPrivateNewByChatUser(new() { userID = (uint)peer.Player.ID });

        void whisper(ScriptedPeer peer) => Assert.Equal(0, say(peer, "psst", target: (uint)account.userID));

        void reconnect()
        {
            session.close();
            awaitArrival();
        }
    }

    private static int say(ScriptedPeer peer, string text, byte useMCash = 0, uint target = 0) => peer.Ask<P_SC_Chat_Ack>(new P_CS_Chat_Req
    {
        type = (byte)(target == 0 ? CHAT_CHANNEL_TYPE.CCT_WORLD : CHAT_CHANNEL_TYPE.CCT_PRIVATE),
        speakerColor = "1",
        target = new() { userID = target },
        contents = new() { content = text, attachedItem = [] },
        useMCash = useMCash,
    }).code;

    private void openChat()
    {
        settle();
        tap(UIPaths.BATTLE + "/Liaotian_s/Sprite");
    }

    private void link(int itemID)
    {
        var pos = stored(player => player.Inventory.In(BAG_TYPE.BT_BAG).First(item => item.id == itemID).pos);
        tap(node(CHAT + "Bar/Input/Picker/Items").Children[0].Need($"Bag_Bg/Grid/Item ({pos})"));
        tap(tipScreen.FindBelow("Share")!.Need("Add"));
    }

    private void pullPast(bool top)
    {
        var view = node(CHAT + "Messages");
        view.Need<ScrollView>("MessageScrollView").ForgetBounds();
        view.Need<ScrollView>("MessageScrollView").ScrollTo(0, top ? 0 : 1);
        drag(centreOf(view), new Vector2(0, top ? -350 : 350));
        runSeconds(1);
    }
}
