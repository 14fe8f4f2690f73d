namespace lumo.pyxo;

/// <summary>The version of the protocol. The peer sends its own, which is always accepted.</summary>
public sealed class ProtocolVersion
{
    private static readonly ProtocolVersion m_instance = new();

    private uint m_version;

    private ProtocolVersion()
    {
    }

    public static ProtocolVersion getInstance() => m_instance;

    public uint getVersion() => m_version;

    public void setVersion(uint version) => m_version = version;

    public static bool onProtocolVersionNtf(Session session, Message message) => true;
}

public sealed class ProtocolVersionException(uint local, uint far)
    : Exception($"Invalid protocol version.(local:{local},far:{far})");
