using System.Globalization;

namespace brav.vrk.battle.logic.net;

/// <summary>The host and port of a game server.</summary>
public readonly record struct ServerAddress(string ip, ushort port)
{
    /// <summary>Parses "ip:port". Returns null for an address that can't be read, which means the current server.</summary>
    public static ServerAddress? parse(string address)
    {
        var colon = address.LastIndexOf(':');
        return colon > 0 && ushort.TryParse(address.AsSpan(colon + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var port)
            ? new ServerAddress(address[..colon], port)
            : null;
    }

    /// <summary>Whether the session was last connected to this server.</summary>
    public bool isCurrent()
    {
        var session = BattleSessionModule.getInstance().getSession();
        return session.getIP() == ip && session.getPort() == port;
    }
}
