using System.Reflection;
using System.Security.Cryptography;

namespace LocalServer.Game;

/// <summary>A message that has been serialised, so that later changes to its record don't affect it.</summary>
public readonly record struct Packet(ushort ID, byte[] Body)
{
    /// <summary>The id and a hash of the body: equal for equal messages.</summary>
    public string Fingerprint => $"{ID}:{Convert.ToHexString(SHA256.HashData(Body), 0, 8)}";

    public static Packet Of(Packable record) => new(Wire.IDOf(record.GetType()), Wire.Write(record));

    public static Packet Of(ushort id, Action<Message> write) => new(id, Wire.Write(write));
}

/// <summary>Converts between records and the bytes of message bodies.</summary>
public static class Wire
{
    /// <summary>In bytes; more than the longest text that clients send, a piece of a crash report.</summary>
    private const int LongestClientText = 16_000;

    private static readonly Dictionary<Type, ushort> IDs = [];
    private static readonly HashSet<ushort> Extensions =
        [.. typeof(ProtoC).GetNestedTypes().Where(type => type.IsDefined(typeof(ExtensionAttribute))).Select(IDOf)];

    private static readonly Message Scratch = new();
    private static readonly StreamMessage Measured = new(packetLength: 1);

    public static ushort IDOf(Type message)
    {
        if (IDs.TryGetValue(message, out var id))
            return id;
        var marker = message.GetCustomAttribute<MessageAttribute>() ?? throw new ArgumentException($"{message.Name} is not a message.");
        return IDs[message] = marker.Id;
    }

    public static bool IsExtension(ushort message) => Extensions.Contains(message);

    public static byte[] Write(Packable record) => Write(record.dump);

    public static byte[] Write(Action<Message> write)
    {
        write(Scratch.ID(0));
        return Scratch.TakeRest();
    }

    /// <summary>The size in a message, also of a record that is too large for one.</summary>
    public static int SizeOf(Packable record)
    {
        Measured.reset();
        record.dump(Measured);
        return Measured.getSize();
    }

    public static T Read<T>(ReadOnlySpan<byte> body) where T : Packable, new()
    {
        Scratch.ID(0).writeData(body);
        var record = new T();
        record.load(Scratch);
        return record;
    }

    /// <summary>
    /// Reads what a client has sent. Refuses bytes that aren't such a record, and texts that would leave no room for anything else
    /// in the messages that pass them on.
    /// </summary>
    public static T ReadFromClient<T>(this Message message, T record) where T : Packable
    {
        message.longestText = LongestClientText;
        try
        {
            record.load(message);
            return record;
        }
        catch (OutOfBoundException)
        {
            throw new Refusal();
        }
        finally
        {
            message.longestText = int.MaxValue;
        }
    }

    /// <inheritdoc cref="ReadFromClient{T}(Message, T)"/>
    public static T ReadFromClient<T>(ReadOnlySpan<byte> body) where T : Packable, new()
    {
        Scratch.ID(0).writeData(body);
        return Scratch.ReadFromClient(new T());
    }

    /// <summary>Returns the bytes of a message that haven't been read yet.</summary>
    public static byte[] TakeRest(this Message message) =>
        message.getCacheData(out _).AsSpan(message.readIndex, message.getRemainingRData()).ToArray();

    public static void Send(this Session session, Packet packet)
    {
        Scratch.ID(packet.ID).writeData(packet.Body);
        session.sendMessage(Scratch);
    }
}
