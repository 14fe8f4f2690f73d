public static partial class ProtoC
{
    /// <summary>A fraction times this is the integer that stores it.</summary>
    public const int FloatSaveValueZoom = 100;

    /// <summary>Turns a stored integer into a fraction.</summary>
    public const int IntToPercent = 100;

    /// <summary>The message through which records are copied. Main thread only.</summary>
    private static readonly Message g_copyMessage = new CopyMessage();

    /// <summary>Makes the destination equal to the source; they share nothing.</summary>
    public static void ProtoTypeCopy<T>(T source, T destination) where T : Packable
    {
        g_copyMessage.ID(0);
        source.dump(g_copyMessage);
        destination.load(g_copyMessage);
    }

    public static T ProtoTypeClone<T>(T record) where T : class, Packable, new()
    {
        T clone = new();
        ProtoTypeCopy(record, clone);
        return clone;
    }

    /// <summary>Whether two records would be sent as the same bytes.</summary>
    public static bool ProtoTypeEquals<T>(T a, T b) where T : Packable => write(a).AsSpan().SequenceEqual(write(b));

    private static byte[] write<T>(T record) where T : Packable
    {
        g_copyMessage.ID(0).pack(record);
        return g_copyMessage.copyData();
    }

    /// <summary>Its counts are wide enough for every list.</summary>
    private sealed class CopyMessage : Message
    {
        public CopyMessage() => setPacketLength(sizeof(int));
    }
}
