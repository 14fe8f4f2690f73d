/*
 * Damages the server's database file between two runs and checks that the server still starts,
 * knows the player and reports what it lost. The fixture keeps its state on disk, and
 * RestartServer passes the folder to a callback that reads or changes the file before the server
 * uses it again. Tests that try many kinds of damage keep the intact bytes and start from a fresh
 * copy each time, so damage never adds up. Game.Store.Damage then tells what was kept and what was
 * lost.
 */
using System.Text;
using LocalServer.Game;
using Microsoft.Data.Sqlite;

namespace Game.Tests.server;

public sealed class DamagedDatabaseTests() : ServerFixture(isOnDisk: true)
{
    /// <summary>
    /// Has to equal the page size of the database file, so that each step of the loop destroys
    /// exactly one whole page.
    /// </summary>
    private const int PageSize = 4096;
    private const uint Mail = 44001;

    [Fact]
    public void Whichever_page_is_damaged_the_character_stays_and_can_be_played()
    {
        var id = Play("ann").GoTo(ScriptedPeer.Camp()).UserID;
        Game.Transact(() => Game.RankGuilds());
        // A text of 12,288 characters can't fit into one page, so SQLite spreads it over overflow
        // pages, and the loop damages those too.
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

            // Damage to any page has to be noticed, including the first, which holds SQLite's
            // header and schema.
            Assert.NotEmpty(Game.Store.Damage!.Kept);
            Assert.Equal(id, Play("ann").GoTo(ScriptedPeer.Camp()).UserID);
            // A newcomer must not be given the old player's id, even if the damage hit the records
            // that ids are derived from.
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
            // Without pooling, the file is really closed at the end of the callback, before the
            // server opens it.
            using var file = new SqliteConnection($"Data Source={FileIn(folder)};Pooling=False");
            file.Open();
            using var command = file.CreateCommand();
            // 100 hex digits make 50 bytes of 0xFF: a valid blob for SQLite, but not a readable
            // record.
            command.CommandText = $"UPDATE sections SET bytes = x'{new string('F', 100)}' WHERE name = '{typeof(ProtoC.CharacterDetailData).FullName}'";
            // Exactly one row must change. With none, the test would go on with an undamaged file.
            Assert.Equal(1, command.ExecuteNonQuery());
        });

        Assert.Equal(typeof(ProtoC.CharacterDetailData).FullName, Assert.Single(Game.Store.Damage!.Lost).Name);
        Assert.Equal(id, Play("ann").GoTo(ScriptedPeer.Camp()).UserID);
    }

    [Theory]
    [InlineData("")]
    [InlineData("LocalServer,Game.Census")]
    public void A_damaged_name_does_not_keep_the_server_from_starting(string name)
    {
        var id = Play("ann").UserID;
        RestartServer(folder =>
        {
            using var file = new SqliteConnection($"Data Source={FileIn(folder)};Pooling=False");
            file.Open();
            using var command = file.CreateCommand();
            // The second name has a comma where a type name has a dot. In ASCII the two differ by
            // a single bit.
            command.CommandText = $"UPDATE sections SET name = '{name}' WHERE name = 'opening'";
            Assert.Equal(1, command.ExecuteNonQuery());
        });

        Assert.Equal(id, Connect().SignIn("ann").userID);
    }

    [Fact]
    public void A_wrong_bit_in_a_row_s_size_loses_no_mail_silently()
    {
        var id = Play("ann").UserID;
        Game.Transact(() => new User(Game, id).LastPlayer!.Mailbox.SendWithText(Mail, "last"));
        byte[] intact = [];
        RestartServer(folder => intact = File.ReadAllBytes(FileIn(folder)));
        // SQLite stores the columns of a row back to back, so owner and name can be searched for
        // as one string.
        var (count, row) = (CountMails(), intact.AsSpan().LastIndexOf(Encoding.ASCII.GetBytes($"user/{id}LocalServer.Game.Mailbox+StoredMails")));

        // Before the key is the type of the bytes, which tells their length. Rows lie behind the index in this file.
        for (var bit = 0; bit < 14; bit++)
        {
            RestartServer(folder =>
            {
                var damaged = intact.ToArray();
                // The type is a number of two bytes with 7 bits in each, the low ones last. Bit 9,
                // for example, is bit 2 of the byte at row - 2. The top bit of each byte only
                // tells whether another follows, and is left alone.
                damaged[row - 1 - (bit / 7)] ^= (byte)(1 << (bit % 7));
                File.WriteAllBytes(FileIn(folder), damaged);
            });

            // Losing mail is allowed here as long as it is reported.
            Assert.True(count == CountMails() || Game.Store.Damage!.Lost.Count > 0, $"bit {bit}");
        }

        int CountMails() => Game.Transact(() => new User(Game, id).LastPlayer!.Mailbox.All.Count());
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
        // The positions below are counted from these places, so a further copy of the key would
        // put the damage somewhere else.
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

            // No report at all is fine too, as long as nothing is listed as lost.
            Assert.Empty(Game.Store.Damage?.Lost ?? []);
            Assert.Equal(worn, Worn());
        }

        List<string> Worn() => Game.Transact(() => new User(Game, id).LastPlayer!.Inventory.In(ProtoC.BAG_TYPE.BT_EQUIP).ConvertAll(item => item.getUuid()));
    }

    private static string FileIn(string folder) => Path.Combine(folder, "game.db");
}
