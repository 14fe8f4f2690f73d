/*
 * Repeats each way out of the camp and closes the client's session once the server has received
 * the first, the second and so on up to the sixteenth message after departure.
 * breakAfterEachMessage drives the rounds: it resets both players, prepares, arms a countdown,
 * departs, waits for rest and checks where everyone is and what was paid. The countdown and the
 * cut flag are shared with the handlers that the constructor attaches to the server.
 */
using brav.core;
using brav.ui;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.room;
using Engine;
using game;
using game.scenes;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.BATTLEFIELD_TYPE;
using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.DIFFICULTY_TYPE;

namespace Game.Tests.net.session;

/// <summary>The connection breaks after each message on the ways out of the camp, and the answer to it is lost.</summary>
public sealed class BrokenRoadTests : RoomFixture
{
    /// <summary>After these, the client only loads what every sign-in loads.</summary>
    private const int MESSAGES = 16;

    /// <summary>
    /// Balance at the start of each round, so GOLD minus the wallet is what that round has cost.
    /// </summary>
    private const int GOLD = 50_000;
    /// <summary>
    /// The owner starts the battle with the same button that the member uses to get ready.
    /// </summary>
    private const string READY_OR_START = UIPaths.HUNTER + "/Team/Room/Status";

    /// <summary>
    /// The cut is due when a decrement lands on 0, so a value of 0 or less is disarmed.
    /// </summary>
    private int m_messagesLeft;
    private bool m_isCut;

    public BrokenRoadTests()
    {
        needExtras();
        server.Clock.Date = GuildFixture.SATURDAY_NOON;
        // The or-assignment keeps the flag if further messages in the same step push the count to
        // -1.
        server.Received += _ => m_isCut |= --m_messagesLeft == 0;
        onServerStepped = () =>
        {
            if (m_isCut)
                session.close();
            m_isCut = false;
        };
    }

    private static bool isOnCharacterScreen =>
        Scenes.Current == SelectCharScene.PATH && !BattleTransition.isLoading && !CommandModule.getInstance().hasCommand();

    [Fact]
    public void The_way_to_the_character_screen_never_ends_in_the_loading_screen() =>
        breakAfterEachMessage(static () => { }, Cmd_Frame.unitLeaveBattle.backToSelectChar, static () => { });

    [Fact]
    public void A_guild_battle_counts_and_costs_only_once_the_player_has_arrived()
    {
        joinBobsGuild();
        breakAfterEachMessage(
            () => arrange(player =>
            {
                // The count starts each round at 1, so an arrival must give 2 and 5,000 gold
                // spent, anything else 1 and none.
                player.User.Counters.All(Period.Week).Clear();
                player.User.Counters.Add(Period.Week, DAILY_TYPE.DT_GUILD_BATTLE_COUNT);
            }),
            static () =>
            {
                GameDataCenter.getInstance().currentFloorLevel = 1;
                Cmd_Frame.unitLeaveBattle.leaveGuildBattle();
            },
            () => Assert.Equal(battle.floor.isGuildBattle() ? (5_000, 2) : (0, 1), stored(player =>
                (GOLD - player.Wallet[CCT_GCASH], player.User.Counters.Get(Period.Week, DAILY_TYPE.DT_GUILD_BATTLE_COUNT)))));
    }

    [Fact]
    public void Whoever_has_paid_for_an_activity_battle_gets_there()
    {
        const ushort RACE = 8;
        const float WAIT_FOR_OTHERS = 11.2f;
        breakAfterEachMessage(
            static () => { },
            static () =>
            {
                CommandModule.getInstance().addCommand(new JoinActivityCommand(RACE));
                // Without this wait, awaitRest could take the camp before the battle for the place
                // of rest.
                runSeconds(WAIT_FOR_OTHERS);
            },
            () => Assert.Equal(battle.floor.getBattleFieldType() == BFT_ACTIVITYINSTANCE ? 2_000 : 0, stored(player => GOLD - player.Wallet[CCT_GCASH])));
    }

    [Fact]
    public void The_owner_of_a_room_and_its_member_end_up_together() => breakAfterEachMessage(
        () =>
        {
            open(UIPaths.HUNTER);
            press(UIPaths.HUNTER + "/Mission/Menu/ChallengeList/Grid/Info (0)");
            press(UIPaths.HUNTER + "/Team/Lobby/EnterRoom/Add_Button_Grid/Create");
            bobJoins(room.roomID);
            bobGetsReady();
        },
        () => tap(READY_OR_START),
        () =>
        {
            // Bob follows only if the start got through; otherwise both may have stayed in camp.
            if (bob.Waiting.Contains(SC_ROOMENTERBATTLE_NTF))
                bobFollows();
            assertTogether();
        });

    [Fact]
    public void The_member_of_a_room_ends_up_with_its_owner() => breakAfterEachMessage(
        () =>
        {
            var roomID = bobCreates(DT_HUNT, instanceID: 1, size: 3);
            open(UIPaths.HUNTER);
            run(new SearchRoomCommand(roomID, "", ChallengeRoomControl.JOIN_TYPE.SEARCH));
            press(READY_OR_START);
        },
        () =>
        {
            bob.Ask<P_SC_StartBattle_Ack>(new P_CS_StartBattle_Req());
            bob.GoTo(new P_CB_CreateBattle_Req { instanceType = (byte)DT_HUNT, floor = 1 });
        },
        assertTogether);

    private void assertTogether()
    {
        // Two different lobbies also count as together, because a cut before the start leaves both
        // players at home.
        var bobsBattle = server.Battles.Find(bob.BattleID)!;
        Assert.True(bobsBattle.ID == battle.id || (bobsBattle.Type == BFT_LOBBY && battle.floor.isLobby()), $"Bob is in {bobsBattle.Type}.");
    }

    private void breakAfterEachMessage(System.Action prepare, System.Action depart, System.Action check)
    {
        for (var message = 1; message <= MESSAGES; message++)
        {
            if (server.Battles.Find(bob.BattleID)!.Type != BFT_LOBBY)
                bob.GoTo(ScriptedPeer.Camp());
            returnToCamp();
            setBalance(CCT_GCASH, GOLD);
            prepare();

            // Armed only after the preparation, whose messages must not use up the count.
            m_messagesLeft = message;
            depart();
            awaitRest();
            // A round with fewer messages than the count would otherwise be cut during the check
            // or the next preparation.
            m_messagesLeft = 0;
            check();
        }
    }

    private void returnToCamp()
    {
        server.Transact(() =>
        {
            var user = server.FindUser(account.userID)!;
            user.LastPlayer!.Journey.MoveTo("");
            user.FindChampion()?.Journey.MoveTo("");
        });
        reenterCamp();
    }

    /// <summary>Waits until the player has been in one place for a second.</summary>
    private void awaitRest()
    {
        var calmFrames = 0;
        // One frame in neither place sets the count back to 0, so loading screens never add up to
        // rest.
        runUntil(() => (calmFrames = isPlaying || isOnCharacterScreen ? calmFrames + 1 : 0) * FRAME > 1);
    }
}
