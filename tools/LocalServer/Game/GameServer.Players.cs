namespace LocalServer.Game;

public sealed partial class GameServer
{
    public IEnumerable<Connection> Connections => _listener.Connections;

    /// <summary>The selected characters of all connections.</summary>
    public IEnumerable<Player> OnlinePlayers => Connections.Select(connection => connection.Player).OfType<Player>();

    /// <summary>Every character of the world, online or not.</summary>
    public IEnumerable<Player> AllPlayers => Section<Census>().characters.Select(ToPlayer);

    public User? FindUser(long userID) =>
        userID >= Census.FirstUserID && userID < Section<Census>().nextUserID ? new User(this, (int)userID) : null;

    public Player? FindPlayer(string nickname) => Section<Census>().Find(nickname) is { } entry ? ToPlayer(entry) : null;

    /// <summary>Bans an account and disconnects it.</summary>
    public void Ban(string accountName, TimeSpan duration) => Transact(() =>
    {
        var account = new Account(this, accountName);
        account.Record.bannedUntil = Clock.Now + (int)duration.TotalSeconds;
        account.User?.Connection?.Close();
    });

    private Player ToPlayer(Census.Entry entry) => new(new User(this, entry.userID), entry.index);
}
