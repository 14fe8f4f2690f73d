using brav.conf;

namespace Client;

/// <summary>Where the game begins and finds its services.</summary>
internal static class Installation
{
    public const string FirstScene = "Scenes/Start";

    /// <returns>The server that was started because no other is set.</returns>
    public static LocalServerProcess? Prepare(Options options)
    {
        var server = options.Server != null || GameContent.NamesServer ? null : new LocalServerProcess(options.IsDeveloper);
        GMConfig.baseAddress = options.Server ?? server?.Address;
        return server;
    }
}
