using brav.conf;

namespace Client;

/// <summary>Decides which server the game asks for its configuration.</summary>
internal static class ServerChoice
{
    /// <summary>Starts a local server if neither the command line nor the package names one.</summary>
    /// <returns>The server that was started, or null.</returns>
    public static IOwnServer? Apply(Options options)
    {
        GMConfig.baseAddress = options.Server;
        return options.Server != null || GameContent.HasServerAddress ? null : StartServer(options);
    }

    private static IOwnServer StartServer(Options options) =>
        options.Seed is { } seed
            ? new SeededServer(seed, options)
            : new LocalServerProcess(options);
}
