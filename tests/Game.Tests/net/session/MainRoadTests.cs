/*
 * Drives the real client from the camp to the floors and home while connections are cut, client or
 * server restart, datagrams get lost and snapshots arrive from a peer. Most tests wait for a
 * certain frame mode or scene, interrupt, wait for the arrival and compare gold, items, levels or
 * the saved bytes of the battle. saveAt makes such bytes comparable by stopping at an exact frame,
 * also while a battle is still being rebuilt. findGold and find place loot in the battle only, so
 * what later turns up in the account must have come from reported gains.
 */
using brav.core;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common.etc;
using brav.vrk.item.command;
using Engine;
using Engine.Input;
using game;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.ActionType;
using static ProtoC.FrameSynchr.FRAME_MODE;

namespace Game.Tests.net.session;

/// <summary>The real client on the way from the camp through the floors and home, with everything that can interrupt it.</summary>
public sealed class MainRoadTests : ClientFixture
{
    /// <summary>
    /// The data lies on disk, which lets it outlive restartServer and gives the tests on uploads
    /// and crash reports a folder to read.
    /// </summary>
    public MainRoadTests() : base(isOnDisk: true) => enterCamp();

    [Fact]
    public void Experience_gold_and_bound_items_arrive_once_and_survive_a_restart()
    {
        goToFloor(1);
        // One bound and one unbound item: both reach floor 2, but only the bound one comes home.
        var (kept, lost) = (find(pos: 10, isBound: true), find(pos: 11, isBound: false));
        findGold(120);
        hero.attribute.addExp(100);
        // The life is set to 7 after the experience has been added, and level and experience are
        // read after it too.
        var (level, exp, hp) = (hero.attribute.level, hero.attribute.exp, hero.attribute.hp = 7);

        goToFloor(2);
        Assert.NotNull(hero.asHero().bag.findItemByUuid(lost));
        // The life may have recovered a little, but a refill on arrival would exceed half of the
        // maximum.
        Assert.InRange(hero.attribute.hp, hp, hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP) / 2);
        findGold(30);
        goHome();
        Assert.Equal(2, character.charData.maxFloorData[0].floor);
        // With server and client both started anew, the values below can only come from what was
        // stored: 120 + 30 = 150 gold.
        restartServer();
        reenterCamp();

        Assert.Equal((150, level, exp), (gold, hero.attribute.level, hero.attribute.exp));
        Assert.NotNull(hero.asHero().bag.findItemByUuid(kept));
        Assert.Null(hero.asHero().bag.findItemByUuid(lost));
        Assert.Equal(2, character.charData.maxFloorData[0].floor);
    }

    [Fact]
    public void A_killed_client_resumes_its_floor_at_the_last_recorded_frame()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
        act(AT_MOVE, new() { move = new() { degree = 90 } });
        // The stop is sent right after this frame is noted, so the save one frame later captures
        // the battle around a fresh action.
        var frame = battle.frame.currentFrame;
        FrameCommandUtils.sendAction(new ProtoC.Action { type = (byte)AT_STOP_MOVE, body = new() { stopMove = new() } });
        var before = saveAt(frame + 1);
        // Two more seconds give the server time to record the frames up to the saved one.
        runSeconds(2);

        restartServer();
        restartClient();
        // The sign-in is only begun, not awaited, so that saveAt can catch the battle while it is
        // being rebuilt.
        beginSignIn();
        Assert.Equal(before, saveAt(frame + 1));
        awaitArrival();
        goHome();
    }

    [Fact]
    public void After_a_restart_a_lone_hero_still_lies_where_it_died()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
        var ahead = new SkillCastContext();
        ahead.setDirection(hero, hero.location.forward);
        act(AT_USE_SKILL, new() { useSkill = new() { skillId = 0, context = ahead } });
        runSeconds(1);
        // Skill and movement take the hero away from its starting point before it dies, so a body
        // shown in the wrong place is noticed.
        act(AT_MOVE, new() { move = new() { degree = 90 } });
        runSeconds(1);
        sendLine("killself");
        runSeconds(2);

        restartClient();
        beginSignIn();
        awaitArrival();

        Assert.True(hero.isDead());
        // Compares the position in the battle's logic with that of the displayed figure.
        Assert.Equal(hero.location.position.AsEngineVector3(), hero.pgoControl!.getPosition2());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Levels_gained_on_a_floor_stay_with_the_account(bool isRestarted)
    {
        goToFloor(1);
        sendLine("lvup 30");
        // A new hero has level 1, so 30 more levels make 31.
        runUntil(() => hero.attribute.level == 31);
        // Either the client forgets everything or it only loses its connection; the level must
        // come through in both cases.
        if (isRestarted)
        {
            restartClient();
            beginSignIn();
        }
        else
        {
            session.close();
            runUntil(() => !isPlaying);
        }
        awaitArrival();
        // Checked on the floor after the return and again at home, since each arrival could bring
        // back an older level.
        assertLevel();
        goHome();
        assertLevel();

        void assertLevel() =>
            Assert.Equal((31, 31, 31), (account.userData.maxLevel, account.getHighestLevel(), character.getCharDetailData().level));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cut_connection_loses_nothing_and_pays_nothing_twice(bool isCutByServer)
    {
        // The cut comes 0 to 23 steps after the departure, to hit the journey at many different
        // stages.
        const int LONGEST_JOURNEY = 24;
        var found = 0;
        for (var delay = 0; delay < LONGEST_JOURNEY; delay++)
        {
            // From the camp to floor 1, on to floor 2 and home again, so each round cuts all three
            // kinds of journey.
            foreach (var floor in (int[])[1, 2, 0])
            {
                // The battle is still the one being left. Gold is found on floors 1 and 2, which
                // makes two pieces a round and 48 in the end.
                if (!battle.floor.isLobby())
                {
                    findGold(1);
                    found++;
                }
                depart(floor);
                step(delay);
                cut(isCutByServer);
                // A cut may have swallowed the departure, so it is repeated while the hero isn't
                // where it should be, at most twice.
                for (var attempt = 0; attempt < 2 && battle.floor.currentFloor != floor; attempt++)
                    travel(() => depart(floor));
                // The delay stands on both sides only so that a failure shows it.
                Assert.Equal((delay, floor, found), (delay, battle.floor.currentFloor, gold));
            }
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(1, false)]
    public void After_a_cut_connection_the_hero_runs_only_while_the_key_is_held(int floor, bool isHeld)
    {
        if (floor > 0)
            goToFloor(floor);
        hold(Key.W);
        runUntil(isRunning);
        session.close();
        // The key is released while the connection is down, so nothing but its present state can
        // tell the hero to stop.
        if (!isHeld)
            letGo(Key.W);
        runUntil(() => !isPlaying);
        awaitArrival();
        // Sixty steps give the hero time to start running again or to come to a halt.
        step(60);
        Assert.Equal(isHeld, isRunning());

        bool isRunning() => hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_MOVE);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_purchase_without_an_answer_is_repeated_only_by_the_same_client(bool isClientKilled)
    {
        needExtras();
        setBalance(CHARACTER_CASH_TYPE.CCT_GCASH, 5000);
        // The session closes as the request reaches the server, so the purchase is made but its
        // answer is lost.
        server.Received += cut;
        AssetsCommandModule.getInstance().addCommand(buy());
        runUntil(() => !account.isLogin);
        restartServer();
        // The repeated request must still be recognized after a restart and on another day.
        server.Clock.Date += TimeSpan.FromDays(1);
        // A killed client no longer knows of its request, so the purchase it makes now is a new
        // one and must count.
        if (isClientKilled)
        {
            reenterCamp();
            AssetsCommandModule.getInstance().addCommand(buy());
            session.close(); // The request is lost, so the client sends it again.
            runUntil(() => !account.isLogin);
        }
        awaitArrival();

        // One purchase gives 10 pieces for 400 gold: the same client ends with 10 and 4600, the
        // killed one with 20 and 4200.
        var count = isClientKilled ? 2 : 1;
        Assert.Equal((10 * count, 5000 - (400 * count)), (owned(SampleItems.IronOre), gold));

        static Command buy() => new BuyShopCommodityCommand((byte)SHOP_TYPE.ST_REGULAR, shopID: 14, goodsID: 1, buyCount: 1);

        void cut(ushort request)
        {
            if (request == MessageID<P_CS_BuyGoods_Req>.value)
                session.close();
        }
    }

    [Fact]
    public void A_request_that_starts_while_the_line_is_down_does_not_precede_the_sign_in()
    {
        session.close();
        while (session.getLinkState() != SessionC.LINK_STATE.LS_CONNECTED)
        {
            // Both queues get a new request in each step, so some are waiting at whatever moment
            // the connection comes back.
            CommandModule.getInstance().addCommand(new GetMailCommand());
            AssetsCommandModule.getInstance().addCommand(new GetMailCommand());
            step();
        }
        awaitArrival();
        Assert.DoesNotContain(serverLog, static line => line.Contains("arrived without"));
    }

    [Fact]
    public void A_player_who_reconnects_after_the_time_limit_is_sent_home()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
        session.close();
        // The limit is set to the frame already reached, so the battle is over time when the
        // player returns.
        GlobalConfigReader.getInstance().battle_max_frame_count = battle.frame.currentFrame;
        runUntil(() => isPlaying && battle.floor.isLobby());
    }

    [Fact]
    public void Players_stay_in_sync_when_datagrams_are_lost_or_reordered()
    {
        // The fixed seed draws the same sequence of numbers in each run.
        var (random, held, delivered) = (new Random(5), new Queue<System.Action>(), 0);
        server.Udp.Link = deliver =>
        {
            // One datagram in five is lost, doubled or held back until after the next.
            var fate = random.Next(15);
            // Of 15 fates, 0 loses the datagram, 1 holds it back, 2 doubles it and the other
            // twelve deliver it once.
            for (var copies = fate switch { 0 or 1 => 0, 2 => 2, _ => 1 }; copies > 0; copies--, delivered++)
                deliver();
            // The queue is emptied before the current datagram is added; otherwise a held one
            // would go out at once and not after the next.
            while (held.TryDequeue(out var late))
                late();
            if (fate == 1)
                held.Enqueue(deliver);
        };
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
        var bob = addPeer("bob").Join(battle.id);
        for (var turn = 0; turn < 40; turn++)
        {
            bob.Act(AT_MOVE, new() { move = new() { degree = (short)random.Next(360) } });
            act(AT_MOVE, new() { move = new() { degree = (short)random.Next(360) } });
        }
        Assert.Equal(2, battle.unitPool.getHeroCount());
        // Makes sure that the battle really used datagrams, since the test would otherwise prove
        // nothing.
        Assert.True(delivered > 100);

        // Five frames ahead, because saveAt can stop exactly only at a frame that hasn't passed
        // yet.
        var frame = battle.frame.currentFrame + 5;
        var ann = saveAt(frame);
        // The scripted peer leaves first, then the real client signs in as Bob and rebuilds the
        // battle on its own.
        bob.Dispose();
        restartClient();
        beginSignIn("bob");
        Assert.Equal(ann, saveAt(frame));
    }

    [Fact]
    public void A_snapshot_from_another_player_leads_to_the_same_battle_as_the_record()
    {
        server.SnapshotAge = 1;
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
        var bob = addPeer("bob").Join(battle.id);
        var head = bob.Await<P_BC_BattleSaveDataStart_Ntf>();
        var chunks = bob.TakeAll<P_BC_BattleSaveData_Ntf>();
        // The move comes after the snapshot was taken, so the returning client has to add later
        // frames to it.
        act(AT_MOVE, new() { move = new() { degree = 90 } });

        // Bob simulates nothing, so he hands Ann's own snapshot back to her.
        session.close();
        var request = bob.Await<P_BC_BattleSaveData_Req>();
        // The answer names the snapshot's frame and size before the chunks follow; the user ID
        // says whom they are for.
        bob.Send(new P_CB_BattleSaveData_Ack { frame = head.frame, totalSize = head.totalSize, userID = request.userID });
        chunks.ForEach(chunk => bob.Send(new P_CB_BattleSaveData_Ntf { data = chunk.data, userID = request.userID }));
        awaitArrival();
        // Shows that the client started from the snapshot's frame.
        Assert.Equal(head.frame, battle.frame.getReadyFrame());
        runSeconds(5);
        var frame = battle.frame.currentFrame + 5;
        var fromSnapshot = saveAt(frame);

        // This time he doesn't answer.
        restartClient();
        beginSignIn();
        // Rebuilt without a snapshot, the battle must have the same bytes at the same frame.
        Assert.Equal(fromSnapshot, saveAt(frame));
    }

    [Fact]
    public void A_damaged_snapshot_from_another_player_costs_nothing()
    {
        server.SnapshotAge = 1;
        goToFloor(1);
        var found = find(pos: 11, isBound: false);
        var (id, bob) = (battle.id, addPeer("bob").Join(battle.id));

        session.close();
        var request = bob.Await<P_BC_BattleSaveData_Req>();
        var snapshot = new TinyBinary { m_buff = new byte[100] };
        // The announced size matches the 100 bytes sent, so only the content is wrong.
        bob.Send(new P_CB_BattleSaveData_Ack { frame = request.frame, totalSize = snapshot.m_buff.Length, userID = request.userID });
        bob.Send(new P_CB_BattleSaveData_Ntf { data = snapshot, userID = request.userID });
        awaitArrival();

        Assert.Equal(id, battle.id);
        // An unbound item is lost on the way home, so finding it shows that the hero never left
        // the floor's battle.
        Assert.NotNull(hero.asHero().bag.findItemByUuid(found));
    }

    [Fact]
    public void A_floor_that_cannot_be_built_leads_home_and_such_a_camp_to_the_sign_in()
    {
        // Emptying the list of maps in the loaded configuration makes the floor impossible to
        // build.
        takeStages(DIFFICULTY_TYPE.DT_NORMAL, floor: 1);
        goToFloor(1);
        Assert.True(battle.floor.isLobby());

        takeStages(DIFFICULTY_TYPE.DT_LOBBY, floor: 0);
        GameDataCenter.getInstance().currentDifficulty = (byte)DIFFICULTY_TYPE.DT_NORMAL;
        // Floor 1 still has no maps and now the camp has none either, so the client can only go
        // back to the launcher.
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, 0, optionIndex: -1);
        runUntil(() => Scenes.Current == "Scenes/Launcher");

        static void takeStages(DIFFICULTY_TYPE difficulty, uint floor) =>
            FloorInfoReader.getInstance().getFloorConfig((uint)difficulty, floor, option: 0)!.body.staticLevel.mapInfoList.Clear();
    }

    [Fact]
    public void Chests_side_by_side_open_although_the_server_has_to_be_called_back_for_each()
    {
        const uint WOODEN_CHEST = 421;
        goToFloor(1);
        BattleUnit[] chests = [spawn(WOODEN_CHEST), spawn(WOODEN_CHEST)];
        foreach (BattleUnit chest in chests)
        {
            // Opening the first chest may change the frame mode, so the wait is repeated before
            // the second.
            runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
            Cmd_Frame.sendTriggerEvent(chest.handle, hasTeam: false);
            runUntil(chest.isDead);
        }
    }

    [Fact]
    public void An_archive_of_logs_reaches_the_server_whole()
    {
        var archive = new byte[400_000];
        new Random(1).NextBytes(archive);
        run(new brav.uploadfile.UploadFilesCommand("../elsewhere.zip", archive));
        // The file is named after the account's ID, whatever path the client gave, and must match
        // all 400,000 random bytes.
        Assert.Equal(archive, File.ReadAllBytes(Path.Combine(server.DataFolder!, "uploads", $"{account.userID}.zip")));
    }

    [Fact]
    public void The_server_keeps_the_latest_crash_reports()
    {
        var file = Path.Combine(server.DataFolder!, "crashes", $"{account.userID}.txt");
        // The middle report nearly fills the 200,000 characters that are kept, so the last one
        // pushes out the first.
        foreach (var crash in new[] { "first", new string('x', 199_000), "last" })
        {
            new CommandInfoReporter().dumpInfo();
            new ErrorReporter().dumpException("", brav.version.VERSION, crash);
            run(new SendErrorLogCommand());
        }
        var reports = File.ReadAllText(file);
        Assert.Equal((200_000, false, true), (reports.Length, reports.Contains("first"), reports.Contains("last")));
    }

    [Fact]
    public void Returning_to_the_character_screen_keeps_the_gains_and_ends_the_run()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
        findGold(40);
        // Waits once more after the gold has arrived, so that the departure starts from a battle
        // in single mode.
        runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
        Cmd_Frame.unitLeaveBattle.backToSelectChar();
        runUntil(() => Engine.Scenes.Current == "Scenes/SelectChar");
        Assert.Equal((40, ""), stored(player => (player.Detail.gcash, player.Journey.battleID)));
    }

    /// <summary>
    /// goNext takes the floor before the destination, so a journey to floor 2 passes 1; 0 stands
    /// for the camp.
    /// </summary>
    private static void depart(int floor)
    {
        GameDataCenter.getInstance().currentDifficulty = (byte)DIFFICULTY_TYPE.DT_NORMAL;
        if (floor == 0)
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        else
            Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, floor - 1, optionIndex: -1);
    }

    /// <summary>A cut by the server loses pending requests; a cut by the client loses pending answers.</summary>
    private void cut(bool isByServer)
    {
        if (isByServer)
            player.User.Connection!.Close();
        else
            session.close();
        // Waits until the client has noticed the cut, because until then it still seems to be at
        // its old place.
        runUntil(() => !account.isLogin);
        awaitArrival();
    }

    // These bypass the server's wallet and inventory, so only the reported gains can store what was found.
    private void findGold(int amount) =>
        arrange(player => player.Act(AT_SERVER_UPDATE_UNIT_MONEY, new ProtoC.Action.BODY.ServerUpdateUnitMoney { value = gold + amount }));

    /// <summary>
    /// Returns the item's unique ID, by which a test can find it again wherever it lies.
    /// </summary>
    private string find(int pos, bool isBound)
    {
        var item = server.Items.CreateEquipment(GlobalConfigReader.getInstance().novice_equip_generator);
        (item.bagIndex, item.pos, item.isBind) = (0, pos, isBound);
        arrange(player => player.Act(AT_SERVER_UPDATE_UNIT_ITEM, new ProtoC.Action.BODY.ServerUpdateUnitItem { item = item }));
        return item.getUuid();
    }

    /// <summary>Runs up to a frame and returns the saved battle.</summary>
    private byte[] saveAt(uint frame)
    {
        runUntil(() => BattleModule.getInstance().getBattle() != null);
        var running = battle;
        // A battle that is still being rebuilt would run on past the frame, so the end of the
        // rebuilding is moved to it.
        if (running.frame.getFrameMode() == FM_BUILD)
            running.frame.setReadyFrame(frame);
        runUntil(() => running.frame.currentFrame >= frame);
        // The wait also ends beyond the frame, and bytes from a later one would not be comparable.
        Assert.Equal(frame, running.frame.currentFrame);
        return save(running);
    }
}
