using brav.core;
using brav.ui;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.item.command;
using game;
using LocalServer.Game;
using Microsoft.Data.Sqlite;
using static ProtoC;

namespace Game.Tests.game.account;

public sealed class FullDiskTests : ClientFixture
{
    private const int POS = 9;

    public FullDiskTests() : base(isOnDisk: true) => enterCamp();

    /// <summary>The disk fills up while the receipt for the first sale is under way, so the server can't forget its answer.</summary>
    [Fact]
    public void What_is_sold_on_a_full_disk_is_sold_once_when_there_is_space()
    {
        arrange(player => player.Inventory.Put(Slot.InBag(0, POS), server.Items.Create(SampleItems.WolfPelt, 3)));
        server.Distance.RoundTrip = new(300, 300);
        sellOne();
        runUntil(() => !AssetsCommandModule.getInstance().hasCommand());
        fillDisk();
        toleratesServerFaults = true;

        sellOne();
        runSeconds(5);
        Assert.Equal((false, false), (account.isLogin, server.CanStore));

        freeDisk();
        awaitArrival();
        Assert.Equal((1u, 1u), (bagItem(POS)!.count, stored(player => player.Inventory.Find(Slot.InBag(0, POS))!.count)));
    }

    [Fact]
    public void Taking_all_mails_on_a_full_disk_takes_them_when_there_is_space()
    {
        arrange(player =>
        {
            for (var i = 0; i < 3; i++)
                player.Mailbox.Send(new MultilingualMailData { mailInfoID = 1, gcash = 10 });
        });
        toleratesServerFaults = true;
        open(UIPaths.MAIL);
        fillDisk();
        tap(UIPaths.MAIL + "/Window/ClaimAll");
        runUntil(() => !server.CanStore);

        freeDisk();
        awaitArrival();
        Assert.Equal(0, stored(player => player.Mailbox.All.Count(mail => !mail.isTake)));
    }

    /// <summary>The disk fills up before each message on the way.</summary>
    [Fact]
    public void Who_leaves_the_camp_on_a_full_disk_arrives_when_there_is_space()
    {
        needExtras();
        const int MESSAGES = 8; // the last one leaves the camp
        toleratesServerFaults = true;
        var messagesLeft = 0;
        server.Received += _ =>
        {
            if (--messagesLeft == 0)
                fillDisk();
        };
        for (var message = 1; message <= MESSAGES; message++)
        {
            messagesLeft = message;
            GameDataCenter.getInstance().currentDifficulty = (byte)DIFFICULTY_TYPE.DT_NORMAL;
            Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, 0, optionIndex: -1);
            runUntil(() => !server.CanStore);
            runSeconds(3);

            freeDisk();
            runUntil(() => server.CanStore);
            awaitArrival();
            Assert.Equal((message, BATTLEFIELD_TYPE.BFT_ADVENTURE), (message, battle.floor.getBattleFieldType()));
            goHome();
        }
    }

    /// <summary>The disk fills up as the leave's frame is due.</summary>
    [Fact]
    public void Who_leaves_a_floor_on_a_full_disk_comes_home_with_what_he_has_found()
    {
        const int FOUND = 77;
        goToFloor(1);
        sendLine($"rmoney {FOUND}");
        settle();
        toleratesServerFaults = true;
        server.Received += id =>
        {
            if (id == CB_CREATEBATTLE_REQ)
                onServerStepped = fillOnce;
        };
        Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        runUntil(() => !server.CanStore);

        freeDisk();
        awaitArrival();
        Assert.Equal((true, FOUND, FOUND), (battle.floor.isLobby(), gold, stored(player => player.Detail.gcash)));
    }

    /// <summary>Otherwise, a raid's pass would be in the record, so that it can't be repeated, but wouldn't count for the reward.</summary>
    [Fact]
    public void What_a_lone_player_does_on_a_full_disk_has_not_happened()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE);
        toleratesServerFaults = true;
        fillDisk();
        sendLine("rmoney 77");
        runUntil(() => !server.CanStore);
        Assert.Equal(77, gold);

        freeDisk();
        awaitArrival();
        Assert.Equal(0, gold);
    }

    private void fillDisk() => execute("CREATE TRIGGER full BEFORE INSERT ON sections BEGIN SELECT RAISE(ABORT, 'full'); END");

    private void fillOnce()
    {
        onServerStepped = null;
        fillDisk();
    }

    private void freeDisk() => execute("DROP TRIGGER full");

    private void sellOne() => AssetsCommandModule.getInstance().addCommand(new RecoverEquipCommand(new(bagItem(POS)!), count: 1));

    private void execute(string sql)
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(server.DataFolder!, "game.db")};Pooling=False");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
