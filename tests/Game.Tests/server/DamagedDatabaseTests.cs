using System.Text;
using LocalServer.Game;
using Microsoft.Data.Sqlite;

namespace Game.Tests.server;

public sealed class DamagedDatabaseTests() : ServerFixture(isOnDisk: true)
{
    private const int PageSize = 4096;
    private const uint Mail = 44001;

    [Fact]
    public void Whichever_page_is_damaged_the_character_stays_and_can_be_played()
    {
        var id = Play("ann").GoTo(ScriptedPeer.Camp()).UserID;
        Game.Transact(() => Game.RankGuilds());
        Game.Transact(() => new User(Game, id).LastPlayer!.Mailbox.SendWithText(Mail, new string('x', 3 * PageSize)));
        byte[] intact = [];
        RestartServer(folder => intact = File.ReadAllBytes(FileIn(folder)));

        for (var start = 0; start < intact.Length; start += PageSize)
        {
            RestartServer(folder =>
            {
                var damaged = intact.ToArray();
                damaged.AsSpan(start, PageSize).Fill(0xAB);
                File.WriteAllBytes(FileIn(folder), damaged);
            });

            Assert.NotEmpty(Game.Store.Damage!.Kept);
            Assert.Equal(id, Play("ann").GoTo(ScriptedPeer.Camp()).UserID);
            Assert.NotEqual(id, Connect().SignIn("new").userID);
            Assert.All(Game.Transact(Game.RankGuilds), guild => Assert.NotEmpty(Game.Transact(guild.Describe).ownerName.ToString()));
        }
    }

    [Fact]
    public void A_record_that_SQLite_finds_intact_but_nobody_can_read_is_replaced()
    {
        var id = Play("ann").UserID;
        RestartServer(folder =>
        {
            using var file = new SqliteConnection($"Data Source={FileIn(folder)};Pooling=False");
            file.Open();
            using var command = file.CreateCommand();
            command.CommandText = $"UPDATE sections SET bytes = x'{new string('F', 100)}' WHERE name = '{typeof(ProtoC.CharacterDetailData).FullName}'";
            Assert.Equal(1, command.ExecuteNonQuery());
        });

        Assert.Equal(typeof(ProtoC.CharacterDetailData).FullName, Assert.Single(Game.Store.Damage!.Lost).Name);
        Assert.Equal(id, Play("ann").GoTo(ScriptedPeer.Camp()).UserID);
    }

    [Fact]
    public void A_wrong_bit_in_a_key_or_in_the_type_of_a_column_loses_nothing()
    {
        var id = Play("ann").UserID;
        byte[] intact = [];
        RestartServer(folder => intact = File.ReadAllBytes(FileIn(folder)));
        var worn = Worn();
        var key = Encoding.ASCII.GetBytes($"character/{id}/0LocalServer.Game.StoredItems");

        // The row, and its copy in the index.
        List<int> places = [.. Enumerable.Range(0, intact.Length).Where(start => intact.AsSpan(start).StartsWith(key))];
        Assert.Equal(2, places.Count);

        // Before the key are the types of the owner, the name and the bytes, which takes two bytes.
        foreach (var (position, bit) in from place in places from distance in (int[])[4, 3, 2, 1, 0] from bit in Enumerable.Range(0, 8) select (place - distance, bit))
        {
            RestartServer(folder =>
            {
                var damaged = intact.ToArray();
                damaged[position] ^= (byte)(1 << bit);
                File.WriteAllBytes(FileIn(folder), damaged);
            });

            Assert.Empty(Game.Store.Damage?.Lost ?? []);
            Assert.Equal(worn, Worn());
        }

        List<string> Worn() => Game.Transact(() => new User(Game, id).LastPlayer!.Inventory.In(ProtoC.BAG_TYPE.BT_EQUIP).ConvertAll(item => item.getUuid()));
    }

    private static string FileIn(string folder) => Path.Combine(folder, "game.db");
}
