/*
 * Checks who handles a message: its registered command, or else the default function, without
 * which an unknown ID throws.
 */
using lumo.pyxo;

namespace Game.Tests.pyxo.session;

public class CommandFactoryTests : GameFixture
{
    [Fact]
    public void Unhandled_messages_go_to_the_default_handler()
    {
        var commands = new CommandFactory();
        var session = new Session();
        bool parse(ushort id) => commands.parseMessage(session, new Message().ID(id));

        Assert.Equal("unhandled msg ID:1 size:4", Assert.Throws<UnhandledMessageException>(() => parse(1)).Message);
        Assert.True(parse(Types.PROTOCOL_VERSION_NTF));

        commands.registerCommand(2, (_, _) => true);
        commands.setDefaultFunc((_, _) => true);
        // Replaces the default set just before, so ID 1 gives false, while ID 2 and SYSPING_ACK
        // don't depend on it.
        commands.setDefaultFunc((_, _) => false);
        Assert.Equal([false, true, true], [parse(1), parse(2), parse(Types.SYSPING_ACK)]);
    }
}
