namespace LocalServer.Game;

/// <summary>A plain server refuses some requests at first, as one that is busy or restarting may. The client has to ask again.</summary>
internal static class Hesitation
{
    private const int Refusals = 2;

    /// <summary>Call where a request may be refused for a while. Refuses it until it has come a few times.</summary>
    public static void Check(Connection connection, ushort request, string text = BattleCodes.Failed)
    {
        if (!connection.Game.IsPlain)
            return;
        var refused = connection.Memory<Dictionary<ushort, int>>();
        var isGranted = refused.GetValueOrDefault(request) == Refusals;
        refused[request] = isGranted ? 0 : refused.GetValueOrDefault(request) + 1;
        if (!isGranted)
            throw new Refusal { Text = text };
    }
}
