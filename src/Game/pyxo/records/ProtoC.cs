/// <summary>The holder of every record: messages, table rows, battle state and saves.</summary>
public static partial class ProtoC
{
    /// <summary>A new record of the message with this identifier, or null.</summary>
    public static Packable? createMessage(ushort id)
    {
        Packable? record = null;
        findMessage(id, ref record);
        return record;
    }

    static partial void findMessage(ushort id, ref Packable? record);
}
