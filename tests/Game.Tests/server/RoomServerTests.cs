/*
 * Plays the life of a room: matching, readiness, start, lost connections and rewards. Most tests
 * bring players to the camp with InCamp and put them into a hunt room with Match; StartHunt goes
 * on until the battle may be created. From there a test calls Create to get a battle's id or GoTo
 * to be in it, and this difference decides what a returning player finds.
 */
using brav.vrk.battle.logic.net.command;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.DIFFICULTY_TYPE;

namespace Game.Tests.server;

public sealed class RoomServerTests : ServerFixture
{
    [Theory]
    [InlineData(DT_NORMAL, "lamp", 2)]
    [InlineData(DT_NORMAL, "moth", 1)]
    [InlineData(DT_HUNT, "lamp", 1)]
    [InlineData(DT_HUNT, "moth", 2)]
    public void Code_2_means_full_for_a_team_and_wrong_password_for_a_hunt(DIFFICULTY_TYPE type, string password, int code)
    {
        // A room for one is full with its creator. The right password therefore shows the code for
        // a full room, and the wrong one shows that the password is checked first.
        var create = new P_CS_CreateRoom_Req { instanceType = (byte)type, instanceID = 1, maxCount = 1, password = "lamp", charData = new() };
        var roomID = InCamp("ann").Ask<P_SC_CreateRoom_Ack>(create).room.roomID;
        Assert.Equal(code, InCamp("bob").Ask<P_SC_JoinRoom_Ack>(new P_CS_JoinRoom_Req { roomID = roomID, password = password, charData = new() }).code);
    }

    [Fact]
    public void Matching_fills_a_room_before_it_opens_the_next()
    {
        List<int> roomIDs = [.. ((string[])["ann", "bob", "cid", "dan"]).Select(name => Match(InCamp(name)).room.roomID)];
        // CountBy keeps the order of first appearance: three players share the first room and the
        // fourth opens another.
        Assert.Equal([3, 1], roomIDs.CountBy(id => id).Select(room => room.Value));
        // Level 1 is too low for this hunt and is refused with code 4.
        Assert.Equal(4, Match(InCamp("eve", level: 1)).code);
    }

    [Fact]
    public void Only_the_owner_kicks_and_starts_and_the_next_member_inherits_the_room()
    {
        var (ann, bob) = (InCamp("ann"), InCamp("bob"));
        Match(ann);
        Match(bob);
        Assert.NotEqual(0, bob.Ask<P_SC_KickUser_Ack>(new P_CS_KickUser_Req { index = 0 }).code);
        // Ann is the owner, but bob hasn't reported that he is ready.
        Assert.NotEqual(0, ann.Ask<P_SC_StartBattle_Ack>(new P_CS_StartBattle_Req()).code);

        // Going to a floor takes ann out of the room, so the last update lists bob alone, as its
        // owner.
        ann.GoTo(ScriptedPeer.Floor(1));

        Assert.True(Assert.Single(bob.TakeAll<P_SC_UpdateRoomData_Ntf>()[^1].room.charList).roomOwner);
    }

    [Fact]
    public void A_room_whose_battle_never_starts_is_dissolved()
    {
        var ann = InCamp("ann");
        Match(ann);
        Assert.Equal(0, ann.Ask<P_SC_StartBattle_Ack>(new P_CS_StartBattle_Req()).code);
        // Ann never creates the battle after the start, and after 20 seconds the room is emptied.
        Game.Clock.Date += TimeSpan.FromSeconds(20);
        Assert.Empty(ann.Await<P_SC_UpdateRoomData_Ntf>().room.charList);
    }

    /// <summary>
    /// Bob reconnects in both cases, so the owner's reason alone decides: a reconnect leads both
    /// back to the hunt, a new login leads both to the lobby.
    /// </summary>
    [Theory]
    [InlineData(BattleReason.RECONNECT, BATTLEFIELD_TYPE.BFT_HUNT)]
    [InlineData(BattleReason.LOGIN, BATTLEFIELD_TYPE.BFT_LOBBY)]
    public void A_team_that_loses_its_connections_on_the_way_is_together_afterwards(string ownersReason, BATTLEFIELD_TYPE place)
    {
        var (ann, bob) = StartHunt();
        // Creates the battle without entering it, so the connections are lost on the way there.
        ann.Create(Hunt());
        Disconnect(ann, bob);
        // The tuple is evaluated from left to right, so the owner returns before the member.
        Assert.Equal((place, place), (Return("ann", ownersReason), Return("bob", BattleReason.RECONNECT)));
    }

    [Fact]
    public void A_member_comes_after_an_owner_who_has_lost_the_connection_there()
    {
        var (ann, bob) = StartHunt();
        // Here the owner has entered the battle. Bob is led there although ann doesn't come back.
        ann.GoTo(Hunt());
        Disconnect(ann, bob);
        Assert.Equal(BATTLEFIELD_TYPE.BFT_HUNT, Return("bob", BattleReason.RECONNECT));
    }

    [Fact]
    public void A_raid_report_is_rewarded_after_the_pass_and_draws_only_once()
    {
        var ann = InCamp("ann");
        // Without a raid the report is refused; during one it is accepted, but brings no rewards
        // before the pass.
        Assert.NotEqual(0, ann.Ask<P_SC_InstanceBattleResult_Ack>(new P_CS_InstanceBattleResult_Req()).code);
        ann.GoTo(new P_CB_CreateBattle_Req { instanceType = (byte)DT_TEAMRAID, raidID = 1 });
        var early = ann.Ask<P_SC_InstanceBattleResult_Ack>(new P_CS_InstanceBattleResult_Req());
        Assert.Equal((0, 0), (early.code, early.rewardCount));

        ann.Act(ActionType.AT_BATTLE_PASS, new() { battlePass = new() });
        // Compares the bytes of both answers, since a second draw could give other rewards.
        Assert.Equal(ReportPass(), ReportPass());

        byte[] ReportPass() => Wire.Write(ann.Ask<P_SC_InstanceBattleResult_Ntf>(new P_CS_InstanceBattleResult_Req()));
    }

    /// <summary>
    /// The lodge adds 2,000 to the 500 only if the whole party belongs to the guild.
    /// </summary>
    [Theory]
    [InlineData(3, 2_500)]
    [InlineData(2, 500)]
    public void Three_hunters_of_one_guild_earn_the_gold_of_its_lodge(int guildMates, int gold)
    {
        List<ScriptedPeer> party = [InCamp("ann"), InCamp("bob"), InCamp("cid")];
        var ann = party[0];
        Game.Transact(() =>
        {
            var guild = Guild.Found(Game, "Lamps", declaration: "", icon: 0, funds: 0);
            foreach (var peer in party.Take(guildMates))
                guild.Enrol(new GuidUserData { userID = peer.UserID }, peer == ann ? POSITION_TYPE.PT_PRESIDENT : POSITION_TYPE.PT_ELITE);
        });
        party.ForEach(peer => Match(peer));
        // Each member must be ready, or the start is refused.
        party.ForEach(peer => peer.Ask<P_SC_SetStateRoom_Ack>(new P_CS_SetStateRoom_Req { state = (byte)ROOMSTATE.RS_READY }));
        ann.Ask<P_SC_StartBattle_Ack>(new P_CS_StartBattle_Req());
        ann.GoTo(Hunt()).GoTo(ScriptedPeer.Camp());
        // Read after the hunt and the return to the camp, so that only the reward makes the
        // difference.
        var before = Game.Transact(() => ann.Player.Detail.gcash);

        // Says isGuild in both cases, so the claim alone can't earn the bonus; the membership
        // decides.
        Game.Raise(new HuntPassed(ann.Player, new() { instanceID = 1, isGuild = true }));
        ann.Ask<P_SC_HuntingPassReward_Ack>(new P_CS_HuntingPassReward_Req { instanceID = 1 });

        Assert.Equal(before + gold, Game.Transact(() => ann.Player.Detail.gcash));
    }

    [Fact]
    public void A_friend_in_a_team_room_counts_as_busy()
    {
        var bob = InCamp("bob", level: 60);
        Assert.Equal(FRIEND_STATE.FS_IDLE, State());
        bob.GoTo(new P_CB_CreateBattle_Req { instanceType = (byte)DT_TEAMROOM, floor = 1, raidID = 1, teamInfo = [bob.UserID] });
        Assert.Equal(FRIEND_STATE.FS_BATTLE, State());

        FRIEND_STATE State() => (FRIEND_STATE)Game.Transact(() => bob.Player.User.Describe().state);
    }

    private static P_CB_CreateBattle_Req Hunt() => new() { instanceType = (byte)DT_HUNT, floor = 1 };

    /// <summary>
    /// Seats three, so a fourth player gets a new room. The room's type and instance are the same
    /// for everyone.
    /// </summary>
    private static P_SC_QuickStart_Ack Match(ScriptedPeer peer) =>
        peer.Ask<P_SC_QuickStart_Ack>(new P_CS_QuickStart_Req { instanceType = (byte)DT_HUNT, instanceID = 1, maxCount = 3, charData = new() });

    /// <summary>Ann owns the room and hasn't created the battle yet.</summary>
    private (ScriptedPeer Ann, ScriptedPeer Bob) StartHunt()
    {
        var (ann, bob) = (InCamp("ann"), InCamp("bob"));
        Match(ann);
        Match(bob);
        bob.Ask<P_SC_SetStateRoom_Ack>(new P_CS_SetStateRoom_Req { state = (byte)ROOMSTATE.RS_READY });
        ann.Ask<P_SC_StartBattle_Ack>(new P_CS_StartBattle_Req());
        return (ann, bob);
    }

    private void Disconnect(params ScriptedPeer[] peers)
    {
        Array.ForEach(peers, peer => peer.Dispose());
        // The server needs a step to notice that the connections are gone.
        Step();
    }

    /// <summary>Signs in again, asks for the camp as a client does, and returns the kind of battle that the server leads to.</summary>
    private BATTLEFIELD_TYPE Return(string name, string reason)
    {
        var request = ScriptedPeer.Camp();
        request.reason = reason;
        // Create returns the id of the battle that the server chose, which needn't be the camp
        // that was asked for.
        return Game.Battles.Find(Play(name).Create(request))!.Type;
    }

    /// <summary>
    /// The level is set before the player enters the camp; the default of 20 is enough for the
    /// hunts here.
    /// </summary>
    private ScriptedPeer InCamp(string name, int level = 20)
    {
        var peer = Play(name);
        Game.Transact(() => peer.Player.Detail.level = level);
        return peer.GoTo(ScriptedPeer.Camp());
    }
}
