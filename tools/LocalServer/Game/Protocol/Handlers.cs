using System.Reflection;

namespace LocalServer.Game;

/// <summary>Marks a handler that reads the <see cref="Message"/> itself because the client's bytes don't fit the record.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class HandlesAttribute(ushort id) : Attribute
{
    public ushort ID { get; } = id;
}

/// <summary>Marks a static class whose public methods include request handlers and event listeners.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ConversationAttribute : Attribute;

/// <param name="Sender">The type of the first parameter, which determines the required stage of sign-in.</param>
/// <param name="Request">The type of the second parameter: a message record, or <see cref="Message"/>.</param>
internal sealed record Handler(MethodInfo Method, Type Sender, Type Request)
{
    /// <summary>Returns the answer, if the method has one.</summary>
    public Packable? Invoke(object sender, Message message)
    {
        object request = Request == typeof(Message) ? message : message.ReadFromClient((Packable)Activator.CreateInstance(Request)!);
        return (Packable?)Method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [sender, request], null);
    }
}

/// <summary>The handlers and listeners of all conversations, found by their parameters.</summary>
public static class Handlers
{
    private static readonly Dictionary<(ushort ID, bool IsForValidators), Handler> Requests = [];
    private static readonly List<(Type Event, MethodInfo Method)> Listeners = [];

    static Handlers()
    {
        var methods = typeof(Handlers).Assembly.GetTypes()
            .Where(type => type.IsDefined(typeof(ConversationAttribute)))
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static));
        foreach (var method in methods)
            Register(method);
    }

    public static bool Exists(ushort id) => Find(id, isFromValidator: true) != null;

    /// <summary>A message can have one handler for validators and another for everybody else.</summary>
    internal static Handler? Find(ushort id, bool isFromValidator) =>
        Requests.GetValueOrDefault((id, isFromValidator)) ?? Requests.GetValueOrDefault((id, false));

    internal static void Raise(ServerEvent raised)
    {
        foreach (var (type, method) in Listeners)
            if (type == raised.GetType())
                method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [raised], null);
    }

    private static void Register(MethodInfo method)
    {
        switch (method.GetParameters().Select(parameter => parameter.ParameterType).ToArray())
        {
            case [var raised] when raised.IsSubclassOf(typeof(ServerEvent)):
                Listeners.Add((raised, method));
                break;
            case [var sender, var request] when FindID(method, request) is { } id:
                var key = (id, sender == typeof(Validator));
                if (!Requests.TryAdd(key, new Handler(method, sender, request)))
                    throw new InvalidOperationException($"{NameOf(method)} and {NameOf(Requests[key].Method)} handle the same message.");
                break;
        }
    }

    private static ushort? FindID(MethodInfo method, Type request) =>
        method.GetCustomAttribute<HandlesAttribute>()?.ID ?? request.GetCustomAttribute<MessageAttribute>()?.Id;

    private static string NameOf(MethodInfo method) => $"{method.DeclaringType!.Name}.{method.Name}";
}
