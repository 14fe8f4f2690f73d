namespace LocalServer.Game;

internal static class Tables
{
    /// <summary>Rates in the tables are parts of this.</summary>
    public const int FullRate = 10_000;

    public static GlobalConfigReader Settings => GlobalConfigReader.getInstance();
}
