namespace LocalServer.Game;

/// <summary>The text codes of the answers to creating, entering and leaving a battle.</summary>
public static class BattleCodes
{
    public const string Ok = "ERROR_OK";
    public const string Matched = "ERROR_MATCH";
    public const string Failed = "ERROR_FAILED";

    /// <summary>Makes the client ask to enter the same battle again.</summary>
    public const string Validating = "ERROR_VALIDATING";

    /// <summary>Sends the client to the battle that it was last told is loading.</summary>
    public const string Moved = "ERROR_CHANGED_STATE";

    /// <summary>Sends the client to the camp.</summary>
    public const string Gone = "ERROR_LOADINGBATTLE";

    /// <summary>Sends the client home from a guild battle.</summary>
    public const string Closed = "ERROR_NOTACTIVITY";
}
