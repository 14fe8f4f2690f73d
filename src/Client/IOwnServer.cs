using Engine;

namespace Client;

/// <summary>A local server that the client has started for itself, and that ends with it.</summary>
internal interface IOwnServer : IDisposable
{
    static string DataFolder => Path.Combine(Folders.Writable, "server");

    static void WriteLog(string line) => Log.Info($"Local server: {line}");
}
