/*
 * Plays scripted clients against the battle host and checks what it records, refuses and keeps
 * across crashes and restarts. Ann starts on floor 1 in every test; others come in through Play.
 * Actions sent by Act come back in frames and are listed in SeenActions, while a lone player can
 * upload frames of her own, which must continue the record where it ended. Leaving takes two
 * steps: Create makes the next battle and has a leave recorded, then Leave reports the gains for
 * booking. Server state is read inside Game.Transact.
 */
using brav.vrk.battle.logic.framesynchr.command;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.ActionType;
using static ScriptedPeer;

namespace Game.Tests.server;

public sealed class BattleHostTests : ServerFixture
{
    private const int RED_CHIP = 3101;
    private const uint WEEKS = 4_000_000_000; // more frames than can have run

    private readonly ScriptedPeer _ann;

    /// <summary>
    /// Keeps the data on disk, because several tests stop the server and need it again afterwards.
    /// </summary>
    public BattleHostTests() : base(isOnDisk: true) => _ann = Play("ann").GoTo(Floor(1));

    /// <summary>
    /// Builds a new Player for the read, so the result is what the server has booked and not what a
    /// client believes.
    /// </summary>
    private int Gold => Game.Transact(() => new Player(new User(Game, _ann.UserID), 0).Detail.gcash);

    [Fact]
    public void Repeated_and_server_only_actions_are_dropped()
    {
        var action = new ProtoC.Action { index = 5, PlayerID = 9, type = (byte)AT_PING, body = new() { ping = new() } };
        var ping = new P_CB_BattleAction_Ntf { action = action };
        _ann.Act(AT_SERVER_UPDATE_UNIT_MONEY, new() { serverUpdateUnitMoney = new() });
        _ann.Act(AT_UNIT_LEAVE_BATTLE, new()
        {
            unitLeaveBattle = new() { battleID = _ann.BattleID, serverAddress = "", battleType = (byte)LeaveKind.WholeTeam, reason = "" },
        });
        _ann.Send(ping);
        _ann.AwaitOwn(AT_PING);
        // The same action with the same index; it must not appear although three more frames run.
        _ann.Send(ping);
        RunFrames(_ann, 3);

        Assert.Equal([AT_PUTUNIT, AT_PING], _ann.SeenActions.Select(seen => seen.Type));
    }

    [Fact]
    public void A_joiner_waits_for_the_frames_that_a_lone_player_has_run()
    {
        var (frame, bob) = JoinLonePlayer();
        // Ann says how far she has run beyond her last upload, and the battle that Bob receives
        // must end at that frame, 20 later.
        _ann.Send(new P_CB_Beckon_Ack { frameNum = frame + 20 });
        Assert.Equal(frame + 20, bob.Await<P_BC_BattleSaveFile_Ntf>().frame);
        Assert.Equal(1, _ann.Ask<P_BC_BattleIdel_Ack>(new P_CB_BattleIdel_Req()).code);
    }

    [Fact]
    public void A_joiner_is_spared_frames_that_cannot_have_run()
    {
        var (frame, bob) = JoinLonePlayer();
        // Nobody can have run that far, so Bob gets the last confirmed frame instead.
        _ann.Send(new P_CB_Beckon_Ack { frameNum = WEEKS });
        Assert.Equal(frame, bob.Await<P_BC_BattleSaveFile_Ntf>().frame);
    }

    /// <summary>
    /// The first upload claims to follow frame + 5, but the record ends at frame. The second
    /// follows correctly but lies impossibly far ahead.
    /// </summary>
    [Theory]
    [InlineData(10, 5)]
    [InlineData(WEEKS, 0)]
    public void An_upload_that_cannot_continue_the_record_ends_the_connection(uint uploaded, uint previous)
    {
        var frame = _ann.Ask<P_BC_BattleIdel_Ack>(new P_CB_BattleIdel_Req()).frameNum;
        Upload(frame + uploaded, after: frame + previous);
        _ann.WaitUntil(() => _ann.IsClosed, "the end of the connection");
    }

    [Fact]
    public void A_confirmed_frame_survives_a_crash()
    {
        var frame = _ann.Ask<P_BC_BattleIdel_Ack>(new P_CB_BattleIdel_Req()).frameNum;
        Upload(frame + 10, after: frame);
        Upload(frame + 20, after: frame + 10);
        _ann.Await<P_BC_ConfirmSingleBattleAction_Ntf>();
        Assert.Equal(frame + 20, _ann.Await<P_BC_ConfirmSingleBattleAction_Ntf>().frameNum);
        CrashServer();

        // Ann's unit is already in the record, so she enters without putting it there again.
        var again = Play("ann").Enter(_ann.BattleID, putUnit: false);
        Assert.Equal(frame + 20, again.Await<P_BC_BattleSaveFile_Ntf>().frame);
    }

    [Fact]
    public void An_action_that_no_frame_can_hold_is_refused()
    {
        // Gives Ann the right to the console, so that the length of the command is what gets it
        // refused.
        Game.HasDevelopers = true;
        Type(new string('x', 65517));
        Assert.Equal([AT_PUTUNIT], _ann.SeenActions.Select(seen => seen.Type));
    }

    /// <summary>
    /// additem needs a developer; the other two lines are open to anyone. The same rule must hold
    /// for a live action, which is dropped, and for an uploaded one, which ends the connection.
    /// </summary>
    [Theory]
    [InlineData("additem 2101 5", false, false)]
    [InlineData("additem 2101 5", true, true)]
    [InlineData("arrangebag 1", false, true)]
    [InlineData("removeSkillItem 0", false, true)]
    public void Only_a_developer_can_change_a_battle_from_the_console(string line, bool isDeveloper, bool counts)
    {
        Game.HasDevelopers = isDeveloper;
        Type(line);
        Assert.Equal(counts, _ann.SeenActions.Exists(seen => seen.Type == AT_DEBUG_COMMAND));

        var frame = _ann.Ask<P_BC_BattleIdel_Ack>(new P_CB_BattleIdel_Req()).frameNum;
        Upload(frame + 10, after: frame, AT_DEBUG_COMMAND, new() { debugCommand = new() { command = line } });
        if (counts)
            _ann.Await<P_BC_ConfirmSingleBattleAction_Ntf>();
        else
            _ann.WaitUntil(() => _ann.IsClosed, "the end of the connection");
    }

    [Fact]
    public void An_update_restarts_the_floor_for_everybody_who_is_still_there()
    {
        // The three differ at the restart: Ann is still there, Cat has left and reported her
        // gains, and Bob has a recorded leave without a report, so he still counts as present.
        var (old, bob, cat) = (_ann.BattleID, Play("bob").Join(_ann.BattleID), Play("cat").Join(_ann.BattleID));
        cat.Create(Camp());
        cat.Leave(Winning(100));
        bob.Create(Floor(2));
        bob.AwaitOwn(AT_UNIT_LEAVE_BATTLE);
        RestartServer();
        // Has to change before anyone signs in, as it is after signing in that Ann is told of the
        // new floor.
        Game.BattleRules = "changed";

        var again = Connect();
        again.SignIn("ann");
        var restarted = again.Await<P_BC_LastBattleInfo_Ntf>().battleID;
        Assert.NotEqual(old, restarted);
        again.Play("ann").Enter(restarted).AwaitOwn(AT_PUTUNIT);
        Assert.Equal(MultilingualMailData.FLOOR_RESTARTED, again.Await<P_SC_UpdateMail_Ntf>().mailList.Single().mailInfoID);

        // His client still asks for the battle that it knows.
        again = Play("bob");
        Assert.Equal(BattleCodes.Moved, again.Ask<P_BC_EnterBattle_Ack>(new P_CB_EnterBattle_Req { battleID = old }).Code);
        Assert.Equal(restarted, again.Await<P_BC_LastBattleInfo_Ntf>().battleIDLoading);
        again.Enter(restarted).AwaitOwn(AT_PUTUNIT);

        // Outside a team they would be enemies.
        Assert.Equal([_ann.UserID, bob.UserID], Game.Transact(() => Game.Battles.Find(restarted)!.Param.body.adventure.teamInfo).Order());

        // Cat's leave is still to be validated.
        Assert.NotEqual(0, again.Ask<P_BC_BattleSaveFile_Ntf>(new P_CB_DownloadBattle_Req { battleID = old }).actionSize);
    }

    [Fact]
    public void Gains_are_booked_once_and_exclude_gold_from_the_server()
    {
        var camp = _ann.Create(Camp());
        _ann.AwaitOwn(AT_UNIT_LEAVE_BATTLE);
        // This call and the next carry the same total, so the second adds nothing to the 100.
        _ann.Report(Winning(100));
        _ann.Leave(Winning(100));
        Assert.Equal(100, Gold);

        _ann.Enter(camp);
        Game.Transact(() => _ann.Player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_GCASH, 30));
        _ann.Create(Floor(1));
        // The -30 is what the server itself took and has already booked; counting it again would
        // give 40 instead of 70.
        _ann.Leave(Winning(-30));
        Assert.Equal(70, Gold);
    }

    [Fact]
    public void A_leave_whose_gains_were_lost_is_repeated_after_a_restart()
    {
        var next = _ann.Create(Floor(2));
        _ann.AwaitOwn(AT_UNIT_LEAVE_BATTLE);
        // The leave is the last action seen; after the restart it must come back at the same
        // frame.
        var leaveFrame = _ann.SeenActions[^1].Frame;
        RestartServer();

        var again = Connect();
        again.SignIn("ann");
        Assert.Equal(_ann.BattleID, again.Await<P_BC_LastBattleInfo_Ntf>().battleID);
        again.Play("ann").Enter(_ann.BattleID, putUnit: false);
        Assert.Equal((leaveFrame, _ann.UserID, AT_UNIT_LEAVE_BATTLE), again.SeenActions.Single());
        again.Leave(Winning(100));
        again.Enter(next);
        Assert.Equal(100, Gold);
    }

    [Fact]
    public void Whoever_was_away_when_the_team_went_down_follows_even_if_nobody_is_there_any_more()
    {
        var (floor, bob) = (_ann.BattleID, Play("bob").Join(_ann.BattleID));
        // Ann is offline when Bob's new floor names her as a member. Bob then leaves that floor
        // too, so it is empty when she returns. There is no assertion: the test passes if she gets
        // through to the last Enter.
        _ann.Dispose();
        var request = Floor(2);
        request.teamInfo = [bob.UserID, _ann.UserID];
        bob.GoTo(request);
        var next = bob.BattleID;
        bob.GoTo(Camp());

        var again = Play("ann").Enter(floor, putUnit: false);
        again.Leave(again.Totals());
        again.Enter(next);
    }

    [Fact]
    public void A_disconnect_frees_the_seat_and_records_a_queued_leave()
    {
        // Taken before the disconnect, as the connection is the way to the host.
        var host = Game.Connections.Single().Seat!.Host;
        _ann.Create(Camp());
        _ann.Dispose();
        Step();

        Assert.Empty(host.Seats);
        Assert.Single(Game.Transact(() => _ann.Player.Journey.leave));
    }

    [Fact]
    public void Players_who_ask_for_a_match_share_a_floor_until_it_is_full()
    {
        var request = Floor(6);
        request.isMatch = true;
        _ann.GoTo(request);

        Assert.Equal(_ann.BattleID, Play("bob").GoTo(request).BattleID);
        // Ann and Bob fill the floor, so Cat gets another.
        Assert.NotEqual(_ann.BattleID, Play("cat").GoTo(request).BattleID);
    }

    [Fact]
    public void A_battle_cannot_be_entered_without_an_invitation() =>
        Assert.Equal(BattleCodes.Gone, Play("bob").Ask<P_BC_EnterBattle_Ack>(new P_CB_EnterBattle_Req { battleID = _ann.BattleID }).Code);

    [Theory]
    [InlineData(AT_SERVER_CLEAR_BAG)]
    [InlineData(AT_SERVER_UPDATE_BATTLE_ITEM)]
    public void A_lone_player_who_records_an_action_of_the_server_is_disconnected(ActionType type)
    {
        var frame = _ann.Ask<P_BC_BattleIdel_Ack>(new P_CB_BattleIdel_Req()).frameNum;
        // One body serves both cases, since the type tells which part applies.
        Upload(frame + 10, after: frame, type, new() { serverClearBag = new(), serverUpdateBattleItem = new() { item = Item.EmptyItem } });
        _ann.WaitUntil(() => _ann.IsClosed, "the end of the connection");
    }

    [Fact]
    public void A_won_amulet_does_not_replace_one_that_was_left_behind()
    {
        // One more than the limit for carrying, so one amulet stays behind.
        const int OWNED = AmuletBags.MaxCarried + 1;
        var amulet = Game.Items.CreateAmuletOrChip(SampleItems.LampAmulet, level: 1);
        Game.Transact(() =>
        {
            for (var i = 0; i < OWNED; i++)
                new AmuletBags(_ann.Player.Inventory).Add(amulet);
        });
        _ann.Create(Camp());

        // Counted from the first spare place, this is the place of amulet number MaxCarried + 1,
        // the one left behind. If it were overwritten, the count would stay at OWNED.
        amulet.pos = Slot.FirstSpareAmuletPos + AmuletBags.MaxCarried;
        _ann.Leave(_ann.Totals(), new P_CS_SaveItem_Ntf { bagType = (byte)BAG_TYPE.BT_AMULET, items = [amulet] });

        Assert.Equal(OWNED + 1, Game.Transact(() => _ann.Player.Inventory.In(BAG_TYPE.BT_AMULET).Count));
    }

    [Fact]
    public void A_won_chip_joins_its_stack_although_another_has_filled_a_gap()
    {
        const int LAST = Slot.FirstSpareAmuletPos + AmuletBags.MaxCarried;
        // Puts one chip into each of MaxCarried places and leaves the first spare place empty as
        // the gap.
        Game.Transact(() =>
        {
            for (var pos = Slot.FirstSpareAmuletPos + 1; pos <= LAST; pos++)
                _ann.Player.Inventory.Put(new Slot(BAG_TYPE.BT_CHIP, pos), Chips(pos, count: 1));
        });
        _ann.Create(Camp());

        // One chip goes to the gap and the stack at LAST grows from 1 to 2, so MaxCarried chips
        // become MaxCarried + 2.
        var gains = new P_CS_SaveItem_Ntf { bagType = (byte)BAG_TYPE.BT_CHIP, items = [Chips(Slot.FirstSpareAmuletPos, 1), Chips(LAST, 2)] };
        _ann.Leave(_ann.Totals(), gains);

        Assert.Equal(AmuletBags.MaxCarried + 2, Game.Transact(() => _ann.Player.Inventory.In(BAG_TYPE.BT_CHIP).Sum(chip => chip.count)));
    }

    /// <summary>Returns the last frame that Ann has uploaded, and Bob, who waits for the rest.</summary>
    private (uint Frame, ScriptedPeer Bob) JoinLonePlayer()
    {
        var frame = _ann.Ask<P_BC_BattleIdel_Ack>(new P_CB_BattleIdel_Req()).frameNum;
        Upload(frame + 10, after: frame);
        Assert.Equal(frame + 10, _ann.Await<P_BC_ConfirmSingleBattleAction_Ntf>().frameNum);

        var bob = Play("bob").GoTo(Camp());
        bob.Ask<P_BC_SetLoadingBattle_Ack>(new P_CB_SetLoadingBattle_Req { battleID = _ann.BattleID });
        bob.Leave(bob.Totals());
        bob.Send(new P_CB_EnterBattle_Req { battleID = _ann.BattleID });
        // The server asks Ann for her current frame first, so Bob must not have an answer yet.
        _ann.Await<P_BC_Beckon_Req>();
        Assert.Empty(bob.TakeAll<P_BC_EnterBattle_Ack>());
        return (frame + 10, bob);
    }

    private Item Chips(int pos, uint count)
    {
        var chips = Game.Items.CreateAmuletOrChip(RED_CHIP, level: 1);
        (chips.pos, chips.count) = (pos, count);
        return chips;
    }

    private static P_CB_BattleGainsStart_Ntf Winning(int gold) => new() { level = 1, gcash = gold };

    /// <summary>
    /// Lets frames pass so that an accepted action would show up before a test claims that there
    /// was none.
    /// </summary>
    private static void RunFrames(ScriptedPeer peer, int count)
    {
        var end = peer.Frame + count;
        peer.WaitUntil(() => peer.Frame >= end, "more frames");
    }

    private void Type(string line)
    {
        _ann.Act(AT_DEBUG_COMMAND, new() { debugCommand = new() { command = line } });
        RunFrames(_ann, 3);
    }

    /// <summary>
    /// Sends one action as part of a lone player's record: frame is where the upload ends, and
    /// after must be the frame where the server's record ended before. The type and the filled part
    /// of body have to match; without a body it is a ping.
    /// </summary>
    private void Upload(uint frame, uint after, ActionType type = AT_PING, ProtoC.Action.BODY? body = null)
    {
        body ??= new() { ping = new() };
        _ann.Send(new P_CB_SingleBattleActionStart_Ntf { frameNum = frame, lastFrameNum = after, count = 1 });
        _ann.Send(new P_CB_SingleBattleAction_Ntf { action = new() { type = (byte)type, body = body } });
    }
}
