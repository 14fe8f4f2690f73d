namespace brav.ui;

/// <summary>Queues the screens' requests to the server. The answers come back as events.</summary>
public static class Requests
{
    public static void send(Command command)
    {
        if (command.changesAssets)
            AssetsCommandModule.getInstance().addCommand(command);
        else
            CommandModule.getInstance().addCommand(command);
    }
}
