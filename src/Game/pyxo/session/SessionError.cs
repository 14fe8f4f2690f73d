namespace lumo.pyxo;

/// <summary>Why a session failed; 0 while it hasn't.</summary>
public static class SessionError
{
    public const int ERROR_DEFAULT = -1;
    public const int ERROR_REMOTECLOSED = -2;

    /// <summary>Nothing arrived, not even an answer to the pings.</summary>
    public const int ERROR_PINGTIMEOUT = -3;

    /// <summary>The send buffer is full.</summary>
    public const int ERROR_SENDBUFFER = -4;
    public const int ERROR_PROTOCOLVERSION = -5;

    /// <summary>A frame claims to be shorter than its head.</summary>
    public const int ERROR_UNPACK = -6;
    public const int ERROR_PARSEMESSAGE = -7;
    public const int ERROR_SENDMESSAGE = -8;
    public const int ERROR_RECVFAILED = -9;
    public const int ERROR_SENDFAILED = -10;
    public const int ERROR_SENDFAILED2 = -11;
}
