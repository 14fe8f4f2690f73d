using brav;
using brav.ui;
using brav.vrk.achievement.command;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.quest;
using brav.vrk.quest.command;
using game;
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.game.quest;

/// <summary>Reports about objectives that a broken connection has left without an answer.</summary>
public sealed class ProgressReportTests : ClientFixture
{
    private const uint WOLVES = 1; // daily
    private const uint GOLD = 6; // daily
    private const uint FLOORS = 12; // weekly
    private const uint EMBER_DUST = 21; // of an activity
    private const uint STRANGERS = 40027; // an achievement

    public ProgressReportTests() => enterCamp();

    [Theory]
    [InlineData(WOLVES)]
    [InlineData(FLOORS)]
    [InlineData(EMBER_DUST)]
    public void Progress_arrives_late_but_not_in_the_next_day_week_or_run(uint questID)
    {
        needExtras();
        Assert.Equal(2u, countAndReconnect(questID, server.Clock.Now));
        Assert.Equal(0u, countAndReconnect(questID, endOfPeriod(questID)));
        Assert.Equal(2u, countAndReconnect(questID, server.Clock.Now));
    }

    [Fact]
    public void A_weekly_quest_can_last_beyond_the_end_of_the_week()
    {
        server.IsPlain = true;
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(server.Clock.StartOfWeek + (3 * time.SECS_PER_DAY));
        reenterCamp();
        skip(TimeSpan.FromDays(5));
        count(FLOORS, 2);
        settle();
        Assert.Equal(2u, storedProgress(FLOORS));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Progress_of_a_lone_player_is_undone_with_the_frames_that_were_lost(bool hasAskedToGoHome)
    {
        goToFloor(1);
        runUntil(() => battle.frame.currentFrame > battle.frame.getLastingFrame());
        isServerPaused = true;
        count(WOLVES, 2);
        if (hasAskedToGoHome)
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        runSeconds(1);
        Assert.Equal(hasAskedToGoHome, battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_MULTIPLE);

        player.User.Connection!.Close();
        isServerPaused = false;
        runUntil(() => !account.isLogin);
        awaitArrival();
        Assert.Equal((0u, 0u), (progress(WOLVES), storedProgress(WOLVES)));
    }

    [Fact]
    public void Another_device_keeps_the_progress_that_it_has_made_meanwhile()
    {
        count(WOLVES, 4);
        session.close();
        var device = addPeer("ann");
        device.Ask<P_SC_UpdateQuest_Ack>(reportOf(3));
        device.Ask<P_SC_UpdateQuest_Ack>(reportOf(2));
        runUntil(() => GameDataCenter.getInstance().currentAccount == null);
        settle();

        enterCamp();
        Assert.Equal(3u, progress(WOLVES));

        static P_CS_UpdateQuest_Req reportOf(uint count) =>
            new() { questID = WOLVES, data = new() { type = (ushort)QuestObjectType.QOT_KILL_UNIT, count = count, paramList = [] } };
    }

    [Fact]
    public void What_is_assigned_while_the_lists_load_is_listed_once()
    {
        Requests.send(new LoadQuestCommand());
        server.Transact(() => player.Send(new P_SC_AcceptQuest_Ntf { quest = new QuestBook(player).Need(WOLVES) }));
        settle();
        Assert.Single(character.quest.getQuests(), static quest => quest.id == WOLVES);

        Achievement assigned = character.achievement.getActiveAchievements()[0];
        Requests.send(new LoadAchievementCommand());
        server.Transact(() => player.Send(new P_SC_AcceptAchievement_Ntf { achievement = assigned }));
        settle();
        Assert.Single(character.achievement.getActiveAchievements(), one => one.id == assigned.id);
    }

    /// <param name="left">How many steps are left to the goal in the table, which is 10.</param>
    [Theory]
    [InlineData(QuestObjectType.QOT_INSTANCEPASS, 99, 7, 3)]
    [InlineData(QuestObjectType.QOT_INSTANCEPASS, 99, 50, 0)]
    [InlineData(QuestObjectType.QOT_INSTANCEPASS, 3, 2, 8)]
    [InlineData(QuestObjectType.QOT_INSTANCEPASS, 3, 3, 0)]
    [InlineData(QuestObjectType.QOT_KILL_UNIT, 99, 50, 10)]
    public void A_quest_from_before_an_update_asks_for_what_its_text_says(QuestObjectType type, uint goal, uint count, int left)
    {
        arrange(player =>
        {
            var objective = new QuestBook(player).Need(FLOORS).objects[0];
            (objective.param.type, objective.param.count) = ((ushort)type, goal);
            (objective.data.type, objective.data.count, objective.finished) = ((ushort)type, count, (byte)(count == goal ? 1 : 0));
        });
        reenterCamp();

        var quest = character.quest.findQuest(FLOORS)!;
        Assert.Equal(left == 0, quest.isClaimable());
        if (left > 0)
            ProgressReportTests.count(FLOORS, left);
        settle();
        run(new TakeQuestRewardCommand(FLOORS));
        Assert.Equal(1, quest.isTakeReward);
    }

    [Fact]
    public void What_happens_while_the_connection_is_lost_counts_once()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE);
        var (id, bob) = (battle.id, addPeer("bob"));
        session.close();
        bob.Join(id);
        awaitArrival();
        Assert.Equal(1u, strangersMet());

        var carl = addPeer("carl");
        session.close();
        carl.Join(id);
        server.SnapshotAge = carl.Frame; // a snapshot wouldn't show what has happened
        awaitArrival();
        Assert.DoesNotContain(BC_BATTLESAVEDATA_REQ, bob.Waiting);
        Assert.Equal(2u, strangersMet());

        session.close();
        awaitArrival();
        Assert.Equal(2u, strangersMet());

        static uint strangersMet() => character.achievement.getActiveAchievements().Find(one => one.id == STRANGERS)!.objects[0].getProgress();
    }

    [Fact]
    public void A_lone_player_s_kill_doesn_t_count_again_after_a_lost_connection()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE);
        sendLine("lvup 60");
        var bot = new HeroBot(battle, hero);
        while (progress(WOLVES) == 0)
        {
            bot.play();
            runSeconds(0.1f);
        }
        settle();
        var killed = progress(WOLVES);
        Assert.Equal(killed, storedProgress(WOLVES));

        session.close();
        runUntil(() => !account.isLogin);
        awaitArrival();
        Assert.Equal(killed, progress(WOLVES));
    }

    [Theory]
    [InlineData(CS_UPDATEQUEST_REQ)] // the gains are lost, and the hero has to leave again
    [InlineData(CB_BATTLEGAINSEND_REQ)]
    [InlineData(CB_LEAVEBATTLE_REQ)]
    public void What_a_floor_has_brought_counts_once_if_the_connection_breaks_on_the_way_out(ushort lastRequest)
    {
        const int AMOUNT = 70;
        const TUTORIAL_FLAG LESSON = TUTORIAL_FLAG.TF_PICK_NOVICE_EQUIP;
        forgetLessons(LESSON);
        account.storeTutorialFlagMask(hero.asHero().tutorialControl.flagMask);
        goToFloor(1);
        Assert.False(account.hasFlag(LESSON));
        hero.asHero().tutorialControl.setFlag(LESSON);
        sendLine($"rmoney {AMOUNT}");
        settle();
        server.Received += cut;
        Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        runUntil(() => !account.isLogin);
        runUntil(() => isPlaying && battle.floor.isLobby());
        settle();

        Assert.Equal((1u, (uint)AMOUNT), (progress(FLOORS), progress(GOLD)));
        Assert.Equal((1u, (uint)AMOUNT), (storedProgress(FLOORS), storedProgress(GOLD)));
        Assert.True(account.hasFlag(LESSON));

        void cut(ushort request)
        {
            if (request != lastRequest)
                return;
            server.Received -= cut;
            session.close();
        }
    }

    private static uint progress(uint questID) => character.quest.findQuest(questID)!.objects[0].getProgress();

    private uint storedProgress(uint questID) => stored(player => new QuestBook(player).Need(questID).objects[0].getProgress());

    private static void count(uint questID, int amount)
    {
        var objective = character.quest.findQuest(questID)!.objects[0];
        objective.add(amount);
        ProgressReportModule.getInstance().add(UpdateQuestCommand.create().init(objective));
    }

    /// <summary>Returns the progress after a cut that loses the report of two more steps.</summary>
    private uint countAndReconnect(uint questID, int end)
    {
        count(questID, 2);
        session.close();
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(end);
        time.reset(end, time.timeZone);
        runUntil(() => !account.isLogin);
        awaitArrival();
        Assert.Equal(progress(questID), storedProgress(questID));
        return progress(questID);
    }

    private int endOfPeriod(uint questID) => questID switch
    {
        WOLVES => server.Clock.StartOfDay + time.SECS_PER_DAY,
        FLOORS => server.Clock.StartOfWeek + time.SECS_PER_WEEK,
        _ => stored(_ => ActivityRun.All(server, ACTIVITY_TYPE.AT_QUEST).Find(run => run.Body.quest.questList.Contains((ushort)questID))!.End + 1),
    };
}
