using brav.conf;
using Engine;

namespace Client;

/// <summary>Where the game begins, keeps its files and finds its services.</summary>
internal static class Installation
{
    public const string FirstScene = "Scenes/Start";

    /// <returns>The server that was started because no other is set.</returns>
    public static LocalServerProcess? Prepare(Options options)
    {
        if (options.Data != null)
            Folders.Writable = Path.GetFullPath(options.Data);
        var server = options.Server != null || GameContent.NamesServer ? null : new LocalServerProcess();
        GMConfig.baseAddress = options.Server ?? server?.Address;
        return server;
    }
}
