using static ProtoC;
using static ProtoC.DIFFICULTY_TYPE;

namespace Game.Tests.game.social.rooms;

/// <summary>Invitations into a raid's team whose answer comes late.</summary>
public sealed class LateInvitationTests : RoomFixture
{
    private static readonly string[] OTHERS = ["cid", "dan", "eve", "fay"];

    [Theory]
    [InlineData(DT_TEAMROOM, "房间已满")]
    [InlineData(DT_TEAMRAID, "房间已满")]
    [InlineData(DT_TEAMROOM, "房间已失效")]
    [InlineData(DT_TEAMROOM, "船已经出发了")]
    public void The_player_stays_in_the_camp_and_is_told_why(DIFFICULTY_TYPE place, string reason)
    {
        needExtras();
        bobInvitesFrom(place);
        switch (reason)
        {
            case "房间已满":
                Array.ForEach(OTHERS, name => addPeer(name).Join(bob.BattleID));
                break;
            case "房间已失效":
                bob.GoTo(ScriptedPeer.Camp());
                break;
            default:
                bob.GoTo(requestFor(DT_TEAMRAID));
                break;
        }
        confirm();
        Assert.Equal((reason, true), (lastToast, battle.floor.isLobby()));
    }

    [Fact]
    public void A_guest_who_is_still_on_the_way_when_the_team_leaves_follows_it()
    {
        needExtras(); // a plain server would let the guest set out only after the team
        bobInvitesFrom(DT_TEAMROOM);
        travel(() =>
        {
            confirm();
            bob.GoTo(requestFor(DT_TEAMRAID));
        });
        runUntil(() => isPlaying && battle.id == bob.BattleID);
        Assert.True(hero.asHero().team.isTeamMate(heroOf(bob)));
    }

    [Theory]
    [InlineData(DT_TEAMROOM)]
    [InlineData(DT_TEAMRAID)]
    public void A_player_who_finds_no_place_on_arrival_is_brought_back_to_the_camp(DIFFICULTY_TYPE place)
    {
        bobInvitesFrom(place);
        var peers = Array.ConvertAll(OTHERS, name => addPeer(name).Join(bob.BattleID));
        server.Transact(() => peers[0].Player.Journey.MoveTo("")); // its hero stays

        confirm();
        runUntil(() => lastToast == "战场人数已满，即将返回主城");
        awaitArrival();
        Assert.True(battle.floor.isLobby());
    }

    [Fact]
    public void A_room_can_invite_again_after_its_question_was_left_open()
    {
        bobCreates(DT_HUNT, instanceID: 1, size: 3);
        invite();
        goToFloor(1);
        goHome();
        invite();
        confirm();
        Assert.Equal(2, room.charList.Count);

        void invite()
        {
            Assert.Equal(0, bob.Ask<P_SC_InviteFriendJoinRoom_Ack>(new P_CS_InviteFriendJoinRoom_Req { userID = account.userID }).code);
            settle();
        }
    }

    private static P_CB_CreateBattle_Req requestFor(DIFFICULTY_TYPE place) => new() { instanceType = (byte)place, floor = 1, raidID = 1 };

    private void bobInvitesFrom(DIFFICULTY_TYPE place)
    {
        bob.GoTo(requestFor(place));
        Assert.Equal(0, bob.Ask<P_BC_InviteBattle_Ack>(new P_CB_InviteBattle_Req { userID = (uint)account.userID }).code);
        settle();
    }
}
