/*
 * Exercises signing in over a real socket: passwords, tokens, bans and the creation of characters.
 * A test gets its peer from Connect, which leaves the sign-in to the test, or from Play, which
 * signs in by name and selects a character. Ask keeps stepping the server until the answer
 * arrives, so each result code can be asserted at once. The state is kept on disk because one test
 * restarts the server and expects the account to be there still.
 */
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.server;

public sealed class SignInTests() : ServerFixture(isOnDisk: true)
{
    private const string Version = brav.version.VERSION;

    [Fact]
    public void A_registered_account_opens_with_its_password_only()
    {
        var peer = Connect();
        var registration = new P_CS_CreateAccount_Req { username = "ann", password = "AB12", version = Version };
        Assert.Equal(0, peer.Ask<P_SC_CreateAccount_Ack>(registration).code);
        Assert.Equal(2, peer.Ask<P_SC_CreateAccount_Ack>(registration).code);
        // No login comes before this, so the registration itself has signed the connection in. The
        // checks of the password therefore need a new connection.
        Assert.Equal(0, peer.Ask<P_SC_SelectWorld_Ack>(new P_CS_SelectWorld_Req { worldID = GameServer.WorldID }).code);

        peer = Connect();
        Assert.Equal(1, peer.Ask<P_SC_Login_Ack>(new P_CS_Login_Req { username = "ann", password = "AB13", version = Version }).code);
        // The debug login refuses "anm" too, a name nobody registered, although Play signs new
        // names in this way on a server without a registered account.
        foreach (var name in (string[])["ann", "anm"])
            Assert.Equal(1, peer.Ask<P_SC_Login_Ack>(new P_CS_DebugLogin_Req { username = name, version = Version }).code);
        // Failed logins leave the connection open but not signed in, so the right password can
        // still follow on it.
        Assert.Equal(1, peer.Ask<P_SC_SelectWorld_Ack>(new P_CS_SelectWorld_Req { worldID = GameServer.WorldID }).code);
        Assert.Equal(0, peer.Ask<P_SC_Login_Ack>(new P_CS_Login_Req { username = "ann", password = "AB12", version = Version }).code);
    }

    [Fact]
    public void A_second_sign_in_ends_the_first_and_voids_its_token()
    {
        var first = Play("ann");
        var second = Play("ann");
        first.WaitUntil(() => first.IsClosed, "the end of the connection");

        // The same kind of request gets different answers: a void token is met with a login
        // answer, a valid one directly with the world's. Awaiting the wrong type would time out.
        Assert.Equal(6, Connect().Ask<P_SC_Login_Ack>(TokenOf(first)).code);
        Assert.Equal(0, Connect().Ask<P_SC_SelectWorld_Ack>(TokenOf(second)).code);
    }

    [Fact]
    public void A_ban_ends_with_its_time()
    {
        ScriptedPeer.Register(Game, "ann");
        Game.Ban("ann", TimeSpan.FromHours(1));
        var peer = Connect();
        peer.Ask<P_SC_Login_Ack>(new P_CS_DebugLogin_Req { username = "ann", version = Version });
        var answer = peer.Ask<P_SC_SelectWorld_Ack>(new P_CS_SelectWorld_Req { worldID = GameServer.WorldID });
        // The ban shows when the world is selected, and the answer's complain field carries its
        // end in Unix seconds. Setting the clock to exactly that second is enough to get in.
        Assert.Equal(13, answer.code);

        Game.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(answer.complain);
        peer.SignIn("ann");
    }

    [Fact]
    public void A_new_character_is_outfitted_and_survives_a_restart_with_its_token()
    {
        var before = Play("ann");
        RestartServer();

        var character = Assert.Single(Connect().Ask<P_SC_SelectWorld_Ack>(TokenOf(before)).userData.characterList);
        Assert.Equal("ann", character.nickname);
        Assert.DoesNotContain(0, (int[])[character.equipData.mainWeapon, character.equipData.body]);
    }

    /// <summary>
    /// Slot 0 is open and "ann" is taken. Blanks and invisible characters don't make a name new,
    /// and a space or underscore doesn't hide a reserved word. Harmless words that merely contain
    /// one pass, as "badminton" contains "admin". Index 256 would become 0 if it were cut to a
    /// byte, so it must be refused like 2.
    /// </summary>
    [Theory]
    [InlineData(0, "ann", 3)]
    [InlineData(0, " ", 3)]
    [InlineData(0, "ann ", 3)]
    [InlineData(0, "a\u200Bnn", 3)]
    [InlineData(0, "ann\u3164", 3)]
    [InlineData(0, "系统", 3)]
    [InlineData(0, "系 统_", 3)]
    [InlineData(0, "系统消息1", 3)]
    [InlineData(0, "客服小美", 3)]
    [InlineData(0, "烬灯客服", 3)]
    [InlineData(0, "操作系统", 0)]
    [InlineData(0, "五官方正", 0)]
    [InlineData(0, "badminton", 0)]
    [InlineData(2, "bob", 1)]
    [InlineData(256, "bob", 1)]
    public void A_character_needs_an_open_slot_and_a_free_name(int index, string name, int code)
    {
        Play("ann");
        var peer = Connect();
        peer.SignIn("other");
        var request = new P_CS_CreateCharacter_Req { characterIndex = index, nickname = name, preData = new PreData() };
        Assert.Equal(code, peer.Ask<P_SC_CreateCharacter_Ack>(request).code);
    }

    [Fact]
    public void A_request_before_the_sign_in_is_refused() =>
        Assert.Equal(1, Connect().Ask<P_SC_LoadActivity_Ack>(new P_CS_LoadActivity_Req()).code);

    /// <summary>
    /// Reads the id and token that the peer kept from its sign-in, so it also works after the
    /// connection has closed or the server has been replaced.
    /// </summary>
    private static P_CS_LoginToken_Req TokenOf(ScriptedPeer peer) =>
        new() { userID = peer.UserID, token = peer.Token, version = Version, data = new DeviceData() };
}
