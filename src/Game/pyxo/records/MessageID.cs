using System.Reflection;

namespace lumo.pyxo;

/// <summary>The identifier of a message record, as its <see cref="MessageAttribute"/> declares it.</summary>
public static class MessageID<T> where T : Packable
{
    public static readonly ushort value = typeof(T).GetCustomAttribute<MessageAttribute>()!.Id;
}
