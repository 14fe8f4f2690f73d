/*
 * Checks that a store's folder has one user at a time and that a damaged database is set aside
 * with its content intact.
 */
using LocalServer.Game;

namespace Game.Tests.server;

public sealed class StoreTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each case, so no two cases share a folder.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("store").FullName;

    private string DatabaseFile => Path.Combine(_folder, "game.db");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Only_one_server_at_a_time_uses_a_store()
    {
        using (new Store(_folder))
            Assert.Throws<StoreInUseException>(() => new Store(_folder));
        using var next = new Store(_folder);
        // The refused attempt has neither kept the folder locked nor damaged the database.
        Assert.Null(next.Damage);
    }

    [Theory]
    [InlineData("")]
    [InlineData("This is not a database, but it is long enough to have a header. ----------------------------------------")]
    public void A_damaged_store_is_kept_and_a_new_one_begins(string content)
    {
        File.WriteAllText(DatabaseFile, content);
        // The block closes the first store, as the second couldn't open the folder otherwise.
        using (var store = new Store(_folder))
            Assert.Equal(content, File.ReadAllText(store.Damage!.File));
        using var next = new Store(_folder);
        Assert.Null(next.Damage);
    }
}
