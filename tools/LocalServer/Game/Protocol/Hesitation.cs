namespace LocalServer.Game;

/// <summary>A plain server refuses some requests at first, as one that is busy or restarting may. The client has to ask again.</summary>
internal static class Hesitation
{
    private const int Refusals = 2;

    private static readonly Dictionary<ushort, Refusal> Requests = new()
    {
        [CB_CREATEBATTLE_REQ] = new(),
        [CB_ENTERBATTLE_REQ] = new() { Text = BattleCodes.Validating },
        [CB_BATTLEGAINSEND_REQ] = new(),
        [CB_SETLOADINGBATTLE_REQ] = new(),
    };

    public static void Check(Connection connection, ushort request)
    {
        if (!connection.Game.IsPlain || !Requests.TryGetValue(request, out var refusal))
            return;

        // Who stands in a battle stays there, and can ask again himself.
        if (request == CB_CREATEBATTLE_REQ && connection.Seat != null)
            return;

        var refused = connection.Memory<Dictionary<ushort, int>>();
        var isGranted = refused.GetValueOrDefault(request) == Refusals;
        refused[request] = isGranted ? 0 : refused.GetValueOrDefault(request) + 1;
        if (!isGranted)
            throw refusal;
    }
}
