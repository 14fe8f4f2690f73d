using brav.conf;

namespace Client;

/// <summary>The game's first scene and the choice of its server.</summary>
internal static class Installation
{
    public const string FirstScene = "Scenes/Start";

    /// <returns>The server that was started because no other is set.</returns>
    public static IOwnServer? Prepare(Options options)
    {
        var server = options.Server != null || GameContent.NamesServer ? null : StartServer(options);
        GMConfig.baseAddress = options.Server ?? server?.Address;
        return server;
    }

    private static IOwnServer StartServer(Options options) =>
        options.Seed is { } seed ? new SeededServer(seed, options.IsDeveloper) : new LocalServerProcess(options.IsDeveloper);
}
