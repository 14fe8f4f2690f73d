namespace LocalServer.Game;

/// <summary>A sign-in name. Like <see cref="User"/> and <see cref="Player"/>, it is only a key to stored state.</summary>
public sealed record Account(GameServer Game, string Name)
{
    public AccountRecord Record => Game.Store.Get<AccountRecord>($"account/{Name}");

    /// <summary>Null until the account has been registered.</summary>
    public User? User => Game.FindUser(Record.userID);

    public bool IsBanned => Record.bannedUntil > Game.Clock.Now;

    /// <param name="passwordHash">Empty for an account that signs in by name alone.</param>
    public void Register(string passwordHash)
    {
        Record.userID = Game.Section<Census>().nextUserID++;
        Record.passwordHash = passwordHash;
        User!.Record.accountName = Name;
    }
}
