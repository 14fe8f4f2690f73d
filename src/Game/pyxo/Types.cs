namespace lumo.pyxo;

/// <summary>Constants shared by the record codec and the sessions.</summary>
public static class Types
{
    /// <summary>Size of a message's buffer; no message extends past it.</summary>
    public const int NETWORK_BUF_SIZE = 65_536;

    /// <summary>Size of a message's head: 16-bit total size, 16-bit identifier.</summary>
    public const int NETWORK_MSG_HEADER = 4;

    public const int MAX_DYNAMIC_PACKETS = 50_000;

    // Identifiers that no record may use.
    public const ushort SYSPING_REQ = 65_530;
    public const ushort SYSPING_ACK = 65_531;
    public const ushort PROTOCOL_VERSION_NTF = 65_532;
    public const ushort PROTOCOL_VERSION_AVAILABLE_NTF = 65_533;

    // Keep-alive: milliseconds of silence before the first ping, between pings, and the number of pings.
    public const int SYSPING_KEEPIDLE = 30_000;
    public const int SYSPING_KEEPINTVL = 10_000;
    public const int SYSPING_KEEPCNT = 3;
}
