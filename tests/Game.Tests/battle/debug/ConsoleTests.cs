/*
 * Types console commands into a running client that is connected to a test server, and checks what
 * they do to the battle, the screens, the account and the server. The fixture supplies both ends:
 * type and sendLine enter a line, while step, runUntil and settle let time pass until its effect
 * can be seen. Tests about the battle go to a floor first. One of them adds a second player, to
 * show that a command typed by one doesn't act on the client of another.
 */
using brav.core;
using brav.ui;
using brav.vrk.battle.logic;
using brav.vrk.common.etc;
using static ProtoC;

namespace Game.Tests.battle.debug;

public sealed class ConsoleTests : RecordedBattleFixture
{
    /// <summary>Console commands that end the battle or the connection on purpose.</summary>
    private static readonly string[] s_leavingWords =
        ["home", "passnovice", "reload", "connect", "disconnect", "login", "selectcharacter", "errver", "sk", "test", "quickmpraid"];

    /// <summary>
    /// Each entry is glued to a command word, hence the leading spaces; the first one sends the
    /// word alone. They cover missing, zero, negative and excess arguments, the limits of int, and
    /// a number too large even for 64 bits.
    /// </summary>
    private static readonly string[] s_arguments =
    [
        "", " ", " x", " 0", " 1", " -1", " 2147483647", " 99999999999999999999", " 1 1", " -1 -1", " 0 0", " 255 2147483647",
        " 1,1 -5,9999", " 1 1 1", " -2147483648 2147483647 2147483647", " 1 6 2147483647 1", " 5 7 30 1 0 1", " 1 2 3 0",
        " add 1", " add 2147483647 -7", " create", " full", " show", " pack 2", " pack 2147483647", " map", " net",
    ];

    [Fact]
    public void The_bag_commands_arrange_the_bag_and_clear_a_quick_slot()
    {
        goToFloor(1);
        var (bag, potion) = (hero.asHero().bag, (uint)SampleItems.Potion);
        type($"additem {potion} 3");
        var item = bag.findFirstItemByID(potion)!;
        // Moves the potion to a far position, so that an empty position 12 afterwards proves that
        // the bag was arranged.
        bag.exchangeItemInBag(item.bagIndex, item.pos, 0, 12);
        bag.getItemQuickUseSlot(0)!.setSlot(potion);

        type("arrangebag 0");
        type("removeSkillItem 0");

        Assert.Null(bag.getBagByIndex(0)!.findItemByPos(12));
        Assert.NotEqual(potion, bag.getItemQuickUseSlot(0)!.itemID);
        // Only the command that added items is recorded with the hero; the two later ones leave
        // this text as it was.
        Assert.Equal($"additem {potion} 3", hero.asHero().useDebugCommand);
    }

    [Fact]
    public void Commands_of_a_teammate_change_only_the_battle()
    {
        goToFloor(1);
        var bob = addPeer("bob").Join(battle.id);
        server.HasDevelopers = true;
        foreach (var line in (string[])["additem2 1", "zuobi", "rmoney 5", "killself", "connect 127.0.0.1 1", "deletefriend 1", "disconnect", "gund 1"])
        {
            bob.Act(ActionType.AT_DEBUG_COMMAND, new() { debugCommand = new() { command = line } });
            // Bob's line arrives with the battle's frames, so it needs some steps to be carried
            // out here. In none of them may Ann's client queue a command of its own because of it.
            for (var i = 0; i < 15; i++, step())
                Assert.False(CommandModule.getInstance().hasCommand(), line);
        }
        // The part that concerns the battle has to work all the same: killself has killed Bob's
        // hero.
        Assert.True(heroOf(bob).isDead());

        // Bob's own client rebuilds the battle, and must not act on his old lines either.
        var (frame, seenByAnn) = (battle.frame.currentFrame, save(battle));
        bob.Dispose();
        restartClient();
        beginSignIn("bob");
        runUntil(() => battle != null);
        // Two saves can only be compared at the same frame, so the rebuilt battle is brought to
        // exactly the one Ann's was saved at.
        battle.frame.setReadyFrame(frame);
        runUntil(() => battle.frame.currentFrame >= frame);
        Assert.Equal(seenByAnn, save(battle));
    }

    /// <summary>
    /// All lines start from floor 1. Without a number the command leads one floor on, to 2, and
    /// with 4 it leads to 5. For 500 and for the second argument 99 the player stays on 1, and 3999
    /// leads to floor 0.
    /// </summary>
    [Theory]
    [InlineData("gun 4", 5)]
    [InlineData("gun", 2)]
    [InlineData("gun 3999", 0)]
    [InlineData("gun 500", 1)]
    [InlineData("gun 1 99", 1)]
    public void The_floor_command_travels_only_to_a_floor_that_exists(string line, int floor)
    {
        goToFloor(1);
        type(line);
        awaitArrival();
        Assert.Equal(floor, battle.floor.currentFloor);
    }

    [Fact]
    public void No_command_stops_the_battle_whatever_its_arguments()
    {
        goToFloor(1);
        // Keeps hold of this very battle: if a command replaced it, its frames would stop and the
        // wait below would fail.
        var (floor, console) = (battle, Debug_Command.getInstance());
        foreach (var word in console.words.Except(s_leavingWords).Where(word => !word.StartsWith("gun")))
        {
            var frame = floor.frame.currentFrame;
            foreach (var arguments in s_arguments)
                sendLine(word + arguments);
            step(20);
            // Checked after each word, so that a failure names the command that caused it.
            Assert.True(errors.Count == 0, $"{word}: {errors.FirstOrDefault()}");
            runUntil(() => floor.frame.currentFrame > frame + 5, word);
        }
    }

    [Fact]
    public void A_battle_goes_on_when_its_logs_cannot_be_written()
    {
        // A file in the place of the folder lets every log fail to open.
        var logs = brav.conf.Config.LogRootDir + "log";
        // The folder has to go first, as a file can't be written over it, and both must happen
        // before the battle opens its logs.
        Directory.Delete(logs, recursive: true);
        File.WriteAllText(logs, "");

        goToFloor(1);
        foreach (var line in (string[])["profile on", "record on", "Log on", "draw map"])
            type(line);
        var frame = battle.frame.currentFrame;
        runUntil(() => battle.frame.currentFrame > frame + 20);
        // A log that can't be opened has to switch its flag off again, although the commands asked
        // for it to be on.
        Assert.False(battle.writeLogFlag || battle.recordFlag);
    }

    [Theory]
    [InlineData("tujian", UIPaths.HANDBOOK)]
    [InlineData("shenqi", UIPaths.TALENT)]
    [InlineData("gonghui", UIPaths.GUILD)]
    [InlineData("fprevert", UIPaths.COMPASS_REVERT)]
    [InlineData("wujin ui", UIPaths.ENDLESS)]
    [InlineData("mkc mopan", UIPaths.MOKUAI)]
    [InlineData("mkc ext", UIPaths.MOKUAI)]
    public void A_screen_command_opens_its_screen(string line, string path)
    {
        type(line);
        // A screen that was never created gives null here, which fails the assertion just like a
        // hidden one.
        Assert.True(UIModule.getInstance().getUIDataByName(path)?.shown);
    }

    [Fact]
    public void The_server_handles_every_request_of_the_console()
    {
        // The order matters in places: a room must be created before it can be changed or left. A
        // request may well be refused, as only a missing handler on the server counts as a
        // failure.
        string[] lines =
        [
            "createRoom 1 3 secret", "changePwd other", "setState 0", "ready", "kickUser 1", "showRoomInfo", "leaveRoom", "startbattle",
            "joinRoom 1", "quickStart 1", "leaveRoom", "raidReward start 1 1", "raidReward reset", "raidReward take", "activity update",
            "activity shop 1", "activity buy 1 1 1 1", "passAIReward 1", "takeAIReward 1", "activityinstance 1", "wujin get", "wujin kr",
            "wujin wr", "rank history", "rank level 1", "rank query 1001 0", "mk create 1 1", "mk set 2 2 x", "mkc load", "mkc get-e",
            "mkc exa", "mkc inject 1", "mkc ex-lvup", "mkc take-mb", "mkc lvup-mb", "bopi get", "quest take 1", "achievement take 1",
            "buyseasonexp 1", "giftcode EMBER", "unlock", "shopbuy 1 1 1", "forge 1", "rpeac y", "rpesc y 0", "debug net",
        ];
        foreach (var line in lines)
            type(line);
        Assert.DoesNotContain(serverLog, entry => entry.Contains("has no handler"));
        Assert.True(isPlaying);
    }

    [Fact]
    public void The_daily_knives_and_bought_ones_reach_the_hero()
    {
        var config = GlobalConfigReader.getInstance();
        setBalance(CHARACTER_CASH_TYPE.CCT_MCASH, 100);
        type("bopi take");
        type("bopi buy");
        settle();
        Assert.Equal(config.bopi_recover_count + config.normal_buy_bopi_count, hero.asHero().bopi.times);
        // The purchase cost 5 of the 100, and the next one would already cost 10.
        Assert.Equal((95, 10), (account.userData.mcash, account.bopiControl.getPurchaseCost()!.costItemCount));
    }

    [Fact]
    public void The_network_commands_reach_the_server()
    {
        goToFloor(1);
        // Waiting for single mode first makes sure that the change to multiple mode below is
        // caused by the command.
        runUntil(() => battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE);
        sendLine("debug state");
        runUntil(() => battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_MULTIPLE);

        addPeer("bob").Join(battle.id);
        runSeconds(2);
        type("udp test");
        runUntil(() => serverLog.Exists(entry => entry.Contains("UDP test of 1000")));
    }

    [Fact]
    public void An_item_is_added_by_its_name()
    {
        goToFloor(1);
        var potion = ItemReader.getInstance().getItem((uint)SampleItems.Potion)!;
        type($"additem4 {potion.name.getText()} 3");
        // The name is translated into the id before the command is recorded, so the battle doesn't
        // depend on the text of a language.
        Assert.EndsWith($"additem {potion.id} 3", hero.asHero().useDebugCommand);
    }
}
