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
    private static readonly Dictionary<Type, ushort> IDs = [];
    private static readonly Message Scratch = new();

    public static ushort IDOf(Type message)
    {
        if (IDs.TryGetValue(message, out var id))
            return id;
        var marker = message.GetCustomAttribute<MessageAttribute>() ?? throw new ArgumentException($"{message.Name} is not a message.");
        return IDs[message] = marker.Id;
    }

    public static byte[] Write(Packable record) => Write(record.dump);

    public static byte[] Write(Action<Message> write)
    {
        write(Scratch.ID(0));
        return Scratch.TakeRest();
    }

    public static T Read<T>(ReadOnlySpan<byte> body) where T : Packable, new()
    {
        Scratch.ID(0).writeData(body);
        var record = new T();
        record.load(Scratch);
        return record;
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
