/*
 * Takes a connection from registration or sign-in to a selected world, or straight there with a
 * token. The sign-in methods check the server and version, find the account and end in Admit,
 * which sets the connection's account but leaves its user empty. SelectWorld needs that account;
 * it issues a token, binds the user with TakeOver and answers through Welcome. LoginWithToken
 * skips the sign-in and makes the same last two steps. A renewed token waits in NewTokens, as a
 * hash, until EndOldToken moves it into the user's record.
 */
namespace LocalServer.Game.Conversations;

/// <summary>Registration, the three ways to sign in, world selection and reconnecting with a token.</summary>
[Conversation]
public static class LoginConversation
{
    /// <summary>
    /// Also the answer to a malformed name in NamedAccount, and to a debug sign-in with an
    /// unregistered name.
    /// </summary>
    private const int WrongPassword = 1;
    private const int NameTaken = 2;
    private const int WrongVersion = 3;
    private const int WrongPublisherToken = 4;
    /// <summary>
    /// Sent for any token that doesn't match, and for an unknown user ID.
    /// </summary>
    private const int SignedInElsewhere = 6;
    private const int Banned = 13;
    /// <summary>
    /// LoginWithToken sends this for a banned user as well; SelectWorld has a separate code for
    /// that.
    /// </summary>
    private const int Closed = 14;
    /// <summary>
    /// Counted in characters and inclusive: a name of 64 passes, one of 65 is refused.
    /// </summary>
    private const int MaxNameLength = 64;

    /// <summary>The prefix of the publisher's accounts, which players can't use in a name.</summary>
    private const char PublisherMark = '#';

    public static P_SC_GetServerAddress_Ack GetServerAddress(Connection connection, P_CS_GetServerAddress_Req _) =>
        new() { ip = connection.Game.IP, port = connection.Game.Port };

    public static P_SC_CreateAccount_Ack CreateAccount(Connection connection, P_CS_CreateAccount_Req request)
    {
        CheckOpenAndVersion(connection, request.version);
        var account = NamedAccount(connection, request.username);
        // An account without a user is one that isn't registered yet.
        Refusal.If(account.User != null, NameTaken);
        account.Register(Secrets.HashPassword(request.password));

        // The client goes straight on to the world selection if it has the worlds. A plain server sends them at the sign-in only.
        if (!connection.Game.IsPlain)
            Admit(connection, account, isNew: true);
        return new() { username = account.Name };
    }

    public static P_SC_Login_Ack Login(Connection connection, P_CS_Login_Req request)
    {
        CheckOpenAndVersion(connection, request.version);
        var account = NamedAccount(connection, request.username);
        Refusal.Unless(Secrets.IsPassword(request.password, account.Record.passwordHash), WrongPassword);
        return Admit(connection, account, isNew: false);
    }

    /// <summary>Signs in by name alone. Refused for a name that isn't registered or has a password.</summary>
    public static P_SC_Login_Ack DebugLogin(Connection connection, P_CS_DebugLogin_Req request)
    {
        CheckOpenAndVersion(connection, request.version);
        var account = NamedAccount(connection, request.username);
        Refusal.If(account.User == null || account.Record.passwordHash != "", WrongPassword);
        return Admit(connection, account, isNew: false);
    }

    /// <summary>There is no publisher to verify the token here, so an account's first token becomes its password.</summary>
    public static P_SC_Login_Ack PublisherLogin(Connection connection, P_CS_SvLogin_Req request)
    {
        CheckOpenAndVersion(connection, request.version);
        // The prefix keeps these accounts apart from named ones, because NamedAccount refuses
        // every name that begins with it.
        var account = new Account(connection.Game, PublisherMark + request.deviceData.userId);
        // Must be read before Register, which gives the account its user. Admit passes the value
        // on to the client.
        var isNew = account.User == null;
        if (isNew)
            account.Register(Secrets.HashPassword(request.token));
        else if (!Secrets.IsHash(account.Record.passwordHash))
            account.Record.passwordHash = Secrets.HashPassword(request.token); // lost with a damaged database
        else
            Refusal.Unless(Secrets.IsPassword(request.token, account.Record.passwordHash), WrongPublisherToken);
        return Admit(connection, account, isNew);
    }

    public static P_SC_SelectWorld_Ack SelectWorld(Connection connection, P_CS_SelectWorld_Req request)
    {
        var account = connection.Account;
        // The account is set by Admit or LoginWithToken, so a connection that hasn't signed in is
        // refused here.
        Refusal.Unless(account != null && request.worldID == GameServer.WorldID);
        // The sign-in itself doesn't look at bans. A banned player gets as far as the world list
        // and learns here when the ban ends.
        if (account.IsBanned)
            return new() { code = Banned, complain = account.Record.bannedUntil };

        var user = account.User!;
        // Renewing and ending come together here, so the new hash goes through NewTokens into the
        // record at once and the earlier token stops working.
        var token = RenewToken(user);
        EndOldToken(user);
        TakeOver(connection, user);
        // Raised once the connection has its user, and before Welcome reads the record for the
        // answer.
        connection.Game.Raise(new WorldEntered(user));
        return Welcome(user, token);
    }

    /// <summary>The client expects a world selection answer on success, and a login answer on failure.</summary>
    public static Packable LoginWithToken(Connection connection, P_CS_LoginToken_Req request)
    {
        var user = connection.Game.FindUser(request.userID);
        // A client that presents the waiting token has evidently received it, so it replaces the
        // old one before the comparison below. With A in the record and B waiting, a client with A
        // passes and B keeps waiting; a client with B moves B into the record, and A fails from
        // then on.
        if (user != null && connection.Game.Memory<NewTokens>().TryGetValue(user.ID, out var hash) && Secrets.IsToken(request.token, hash))
            EndOldToken(user);
        // Failures are returned as login answers instead of being thrown as refusals, because the
        // client expects that type here.
        if (user == null || !Secrets.IsToken(request.token, user.Record.tokenHash))
            return new P_SC_Login_Ack { code = SignedInElsewhere };
        if (connection.Game.IsClosed || user.Account.IsBanned)
            return new P_SC_Login_Ack { code = Closed };
        if (request.version != brav.version.VERSION)
            return new P_SC_Login_Ack { code = WrongVersion };

        // This path doesn't go through Admit, so it has to set the account itself.
        connection.Account = user.Account;
        TakeOver(connection, user);
        // A plain server hands out a new token at each reconnect. It only waits in NewTokens, so
        // the token just used stays valid if this answer is lost.
        return Welcome(user, connection.Game.IsPlain ? RenewToken(user) : request.token);
    }

    /// <summary>Call when the client is known to have the new token. Until then the old one is valid, too, because the answer can be lost.</summary>
    internal static void EndOldToken(User user)
    {
        // Does nothing when no token is waiting, so a repeated call is harmless.
        if (user.Game.Memory<NewTokens>().Remove(user.ID, out var hash))
            user.Record.tokenHash = hash;
    }

    private static string RenewToken(User user)
    {
        var token = Secrets.NewToken();
        // Only the hash is kept; the token itself exists just in the answer. A token that was
        // still waiting is overwritten, so at most one new token is valid beside the old one.
        user.Game.Memory<NewTokens>()[user.ID] = Secrets.HashToken(token);
        return token;
    }

    private static void CheckOpenAndVersion(Connection connection, string version)
    {
        // Checked before the version, so an outdated client of a closed server is told that it is
        // closed.
        Refusal.If(connection.Game.IsClosed, Closed);
        Refusal.If(version != brav.version.VERSION, WrongVersion);
    }

    private static Account NamedAccount(Connection connection, string name)
    {
        // The length is tested first, because an empty name has no first character to compare.
        Refusal.If(name.Length is 0 or > MaxNameLength || name[0] == PublisherMark, WrongPassword);
        return new Account(connection.Game, name);
    }

    /// <summary>
    /// Needs an account that has a user, so new accounts must be registered before the call.
    /// CreateAccount ignores the returned answer and calls this for the world list and the
    /// connection's state.
    /// </summary>
    private static P_SC_Login_Ack Admit(Connection connection, Account account, bool isNew)
    {
        // The character is deselected while the connection still has its previous user. The user
        // then stays null until a world is selected.
        connection.Select(null);
        (connection.Account, connection.User) = (account, null);
        var world = new WorldData
        {
            worldID = GameServer.WorldID,
            desc = "余烬之地",
            diffculty = WorldLimits.MaxDifficulty,
            maxLevel = WorldLimits.MaxLevel,
        };
        connection.Send(new P_SC_WorldList_Ntf { worldList = [world] });

        var user = account.User!;
        List<UTF8String> names = [.. user.Characters.Select(player => player.Detail.nickname)];
        return new()
        {
            username = account.Name,
            userList = [new AccountUserBriefData { worldID = GameServer.WorldID, userID = user.ID, characterList = names }],
            newAccount = isNew ? 1 : 0,
        };
    }

    /// <summary>A user has one connection; an earlier one is signed out.</summary>
    private static void TakeOver(Connection connection, User user)
    {
        // A user who selects the world again on the same connection must not be cut off, hence the
        // second condition.
        if (user.Connection is { } earlier && earlier != connection)
        {
            // The earlier connection loses its character and its user before it closes, so the
            // close finds neither.
            earlier.Select(null);
            earlier.User = null;
            earlier.Close();
        }
        // The connection's own character is dropped, too, even if the user stays the same.
        connection.Select(null);
        connection.User = user;
    }

    private static P_SC_SelectWorld_Ack Welcome(User user, string token)
    {
        // Both callers run TakeOver first, so the user has this connection when the packet below
        // is sent. A user without characters gets a maxLevel of 0, since DefaultIfEmpty supplies a
        // value for Max.
        var record = user.Record;
        var characters = user.Characters.Select(CharacterViews.ToSummary).OrderBy(summary => summary.characterID).ToList();
        var data = new AccountUserData
        {
            userID = user.ID,
            mcash = record.mcash,
            tcash = record.tcash,
            fcash = record.fcash,
            vcash = record.vcash,
            maxLevel = characters.Select(summary => summary.level).DefaultIfEmpty().Max(),
            killBossList = record.killBossList,
            mask = (byte)(user.Game.HasDevelopers ? 1 : 0),
            characterList = characters,
            unlockList = record.unlockList,
        };
        user.Send(new P_SC_Extensions_Ntf());
        return new() { userData = data, token = token };
    }

    /// <summary>By user, hashed.</summary>
    private sealed class NewTokens : Dictionary<int, string>;
}
