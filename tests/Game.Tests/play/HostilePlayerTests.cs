/*
 * Sends malformed or untrue data from a second, scripted player and checks that the server and the
 * real client carry on. Items and chat lines are built by hand, while battle actions and requests
 * are filled with random values. After each kind of message the tests look at the errors list, so
 * a failure names the kind that caused it. Several end with reenterCamp, which shows that the real
 * player can still sign in.
 */
using System.Reflection;
using brav.ui;
using brav.vrk.rank;
using game.ui.uidata.bag;
using game.ui.uidata.battle;
using LocalServer.Game;
using LocalServer.Game.Conversations;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.play;

/// <summary>Another player's modified client sends what it likes. The real client plays on, and its next sign-in works.</summary>
public sealed class HostilePlayerTests : SocialFixture
{
    /// <summary>
    /// The 0 is an index into attachedItem, so messages with this text carry their item first in
    /// that list.
    /// </summary>
    private const string LINK = "[item=0]sword[/item]";

    /// <summary>
    /// A fixed seed makes the random values repeat from run to run, so a failure can be reproduced.
    /// </summary>
    private readonly Random m_random = new(1);

    [Fact]
    public void Altered_items_are_shown_or_skipped()
    {
        const int COUNT = 2000;
        enterCamp();
        var shown = 0;
        for (var i = 0; i < COUNT; i++)
        {
            var message = new FChatContent { content = LINK, attachedItem = [new() { item = Tampering.createItem(battle, m_random) }] };
            ChatContentUtils.toSafeMarkup(message);
            if (ChatContentUtils.findItem(message, 0) is not { } item)
                continue;
            BagUIUtils.showItemTip(item, default, hero);
            shown++;
        }
        // At least one item must be shown and at least one skipped; otherwise the loop would have
        // tried only one of the two outcomes.
        Assert.InRange(shown, 1, COUNT - 1);
    }

    [Fact]
    public void Others_get_the_speakers_own_item_or_none()
    {
        var bob = meet("bob");
        var sword = server.Transact(() => bob.Player.Inventory.In(BAG_TYPE.BT_EQUIP)[0]);
        // Copies a real id and type, but its uuid belongs to nothing bob owns. The next item has
        // the real uuid with a false owner name and blank equipment.
        var madeUp = new Item { id = sword.id, type = sword.type, uuid = "x", ownerName = "", body = { equip = new() } };
        var altered = new Item { id = sword.id, type = sword.type, uuid = sword.uuid, ownerName = new string('1', 5000), body = { equip = new() } };

        Assert.Equal(0, say(bob, "1", madeUp));
        Assert.Equal(0, say(bob, "1", altered));
        // A speakerColor of nine characters is already refused, as is a huge one, and neither line
        // may reach the others.
        Assert.NotEqual(0, say(bob, new string('1', 9), sword));
        Assert.NotEqual(0, say(bob, new string('1', 65_000), sword));
        settle();

        var heard = account.chatControl.getWorldChatInfo().ConvertAll(line => line.content.attachedItem);
        // The invented item is dropped, though its line is still heard.
        Assert.Empty(heard[0]);
        // The altered item carried blank equipment, so a matching generateID shows that the server
        // sent its own stored copy.
        Assert.Equal(sword.body.equip.generateID, Assert.Single(heard[1]).item.body.equip.generateID);
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void A_stored_line_that_cannot_be_sent_is_left_out()
    {
        enterCamp();
        // Writes straight to the store, past the checks that a chat request would meet. Only the
        // short line may come back when the client reads the history on its next entry.
        server.Transact(() => server.Store.Get<ChatHistory>("chat/world").messages.AddRange(createLine(65_500), createLine(1)));
        reenterCamp();
        Assert.Single(account.chatControl.getWorldChatInfo());

        ChatInfo createLine(int size) => new()
        {
            type = (byte)CHAT_CHANNEL_TYPE.CCT_WORLD,
            time = server.Clock.Now,
            speaker = new() { nickname = "bob" },
            speakerColor = new string('1', size),
            content = new() { content = "hello", attachedItem = [] },
            target = new() { nickname = "" },
        };
    }

    [Fact]
    public void A_ranked_players_unknown_skill_can_be_tapped()
    {
        var bob = meet("bob");
        // Gives bob a skill id at the very top of the ushort range, in the slot that is pressed
        // below. There is no assertion: the tap only has to go through without an exception.
        server.Transact(() => bob.Player.Progress.skills = [new() { index = 0, id = ushort.MaxValue }]);
        open(UIPaths.ALL_RANK);
        run(new QueryRankUserCommand((uint)bob.UserID, charIndex: 0));
        press(UIPaths.ALL_RANK + "/Preview/SkillSlots/Grid/Slot (0)");
    }

    [Fact]
    public void Absurd_actions_end_nobodys_battle()
    {
        enterCamp();
        goToFloor(1);
        var bob = addPeer("bob").Join(battle.id);
        runUntil(() => heroOf(bob) != null);
        // The two kinds left out would take bob out of the fight, and the kinds after them would
        // then test nothing.
        foreach (var kind in NonsenseAction.KINDS.Except([ActionType.AT_UNIT_LEAVE_BATTLE, ActionType.AT_ENTER_SUMMATION]))
        {
            for (var i = 0; i < 10; i++)
                bob.Act(kind, new NonsenseAction(battle, m_random).create(kind).body);
            runSeconds(0.2f);
            Assert.True(errors.Count == 0, $"{kind}: {errors.FirstOrDefault()}");
        }
        reenterCamp();
    }

    [Fact]
    public void Absurd_requests_harm_nobody_else()
    {
        // Faults on the server are accepted in this test; what counts is that the errors list
        // stays empty and that the other player can go on.
        toleratesServerFaults = true;
        var bob = meet("bob").GoTo(ScriptedPeer.Camp());
        foreach (var type in typeof(ProtoC).GetNestedTypes().Where(isRequest))
        {
            for (var i = 0; i < 5; i++)
                bob.Send(createNonsense(type));
            runSeconds(0.1f);
            Assert.True(errors.Count == 0, $"{type.Name}: {errors.FirstOrDefault()}");

            // Some of them sign him out.
            if (bob.IsClosed || !server.OnlinePlayers.Any(player => player.ID == bob.UserID))
                bob = addPeer("bob").GoTo(ScriptedPeer.Camp());
        }
        reenterCamp();
    }

    /// <summary>
    /// Asks as a scripted peer, so no client code checks the message first. Returns the server's
    /// answer code, where 0 means accepted.
    /// </summary>
    private static int say(ScriptedPeer peer, string speakerColor, Item attached) => peer.Ask<P_SC_Chat_Ack>(new P_CS_Chat_Req
    {
        type = (byte)CHAT_CHANNEL_TYPE.CCT_WORLD,
        speakerColor = speakerColor,
        target = new(),
        contents = new() { content = LINK, attachedItem = [new() { item = attached }] },
    }).code;

    /// <summary>
    /// Accepts message types with the P_C prefix that the server has a handler for, and leaves out
    /// those with an action field.
    /// </summary>
    private static bool isRequest(Type type) =>
        type.Name.StartsWith("P_C", StringComparison.Ordinal) && type.GetField("action") == null
        && type.GetCustomAttribute<MessageAttribute>() is { } message && Handlers.Exists(message.Id);

    private Packable createNonsense(Type type)
    {
        var blank = new StreamMessage();
        blank.writeData(new byte[1000]);
        var request = (Packable)Activator.CreateInstance(type)!;
        // Loading from a blank buffer gives the request decoded values to start from, before fill
        // puts in random ones.
        request.load(blank);
        new NonsenseAction(battle, m_random).fill(request);
        return request;
    }
}
