namespace brav.ui;

/// <summary>Queues the screens' requests to the server. The answers come back as events.</summary>
public static class Requests
{
    public static void send(Command command) => CommandModule.getInstance().addCommand(command);

    /// <summary>Uses the separate queue of the requests that change items and other assets.</summary>
    public static void sendAssetChange(Command command) => AssetsCommandModule.getInstance().addCommand(command);
}
