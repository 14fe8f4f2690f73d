namespace LocalServer.Game;

/// <summary>An action as the host handles it. The body stays bytes: parsing a hero would create battle controls.</summary>
public sealed record FrameAction(int PlayerID, ActionType Type, byte[] Body)
{
    /// <summary>The index, the player id and the type.</summary>
    private const int HeadSize = 9;

    /// <summary>Unique within the battle, because clients drop UDP actions that repeat an index.</summary>
    public uint Index { get; init; }

    public int Size => HeadSize + Body.Length;

    public static FrameAction From(int playerID, ProtoC.Action action) =>
        new(playerID, (ActionType)action.type, Wire.Write(action)[HeadSize..]);

    /// <summary>Writes the actions as a list of <see cref="ProtoC.Action"/>.</summary>
    public static void WriteAll(Message message, IReadOnlyList<FrameAction> actions)
    {
        message.packLength(actions.Count);
        foreach (var action in actions)
        {
            message.pack(action.Index);
            message.pack((uint)action.PlayerID);
            message.pack((byte)action.Type);
            message.writeData(action.Body);
        }
    }
}
