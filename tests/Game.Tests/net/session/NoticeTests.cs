/*
 * Feeds the client a zero-filled copy of each message that BattleSession handles as a notice,
 * apart from a few that steer it, and expects no error. The messages are found by reflection over
 * the protocol's nested types, so new ones are covered without a change here. The same run is made
 * from four places, which differ in what the client has loaded.
 */
using System.Reflection;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.net.session;

public sealed class NoticeTests : ClientFixture
{
    /// <summary>They belong to the stream of a battle's frames, or lead away from where the client is.</summary>
    private static readonly ushort[] STEERING =
    [
        BC_FRAMESYNCHAR_NTF, BC_FRAMEACTION_NTF, BC_PUTUNITDATASTART_NTF, BC_PUTUNITDATA_NTF, BC_CONFIRMSINGLEBATTLEACTION_NTF, BC_CHECKFRAME_NTF,
        SC_RESETBATTLE_NTF, BC_LASTBATTLEINFO_NTF, SC_WALLOWKICKUSER_NTF,
    ];

    public enum Place
    {
        SignIn,
        CharacterScreen,
        Camp,
        Floor,
    }

    [Theory]
    [InlineData(Place.SignIn)]
    [InlineData(Place.CharacterScreen)]
    [InlineData(Place.Camp)]
    [InlineData(Place.Floor)]
    public void Notices_about_what_the_client_does_not_have_are_ignored(Place place)
    {
        enterCamp();
        if (place == Place.Floor)
            goToFloor(1);
        else if (place != Place.Camp)
            restartClient();
        // Here the client only connects, without signing in, so it has no account yet.
        if (place == Place.SignIn)
            run(new ConnectCommand(server.IP, server.Port));
        else if (place == Place.CharacterScreen)
            signIn();

        var notices = CommandFactory.getStorage().getClassInfo(typeof(BattleSession));
        foreach (var type in typeof(ProtoC).GetNestedTypes())
        {
            if (type.GetCustomAttribute<MessageAttribute>() is not { Id: var id } || notices.getNotice(id) == null || STEERING.Contains(id))
                continue;
            var message = new Message().ID(id);
            message.writeData(new byte[1000], 0, 1000); // ids of 0, and empty lists
            // Handed straight to the session, bypassing the network and the server.
            session.parseMessage(message);
            step();
            // Checked after each message, so that a failure names the type that caused it.
            Assert.True(errors.Count == 0, $"{type.Name}: {errors.FirstOrDefault()}");
        }
        settle();
        Assert.Equal(SessionC.LINK_STATE.LS_CONNECTED, session.getLinkState());
    }
}
