namespace brav;

public static class version
{
    /// <summary>The client's version as the game server knows it.</summary>
    public const string VERSION = "p_114380";
}
