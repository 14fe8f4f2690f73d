using brav.core;
using brav.vrk.item.command;
using LocalServer.Game;
using Microsoft.Data.Sqlite;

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
        execute("CREATE TRIGGER full BEFORE INSERT ON sections BEGIN SELECT RAISE(ABORT, 'full'); END");
        toleratesServerFaults = true;

        sellOne();
        runSeconds(5);
        Assert.Equal((false, false), (account.isLogin, server.CanStore));

        execute("DROP TRIGGER full");
        awaitArrival();
        Assert.Equal((1u, 1u), (bagItem(POS)!.count, stored(player => player.Inventory.Find(Slot.InBag(0, POS))!.count)));
    }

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
