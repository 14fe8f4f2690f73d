namespace brav.core;

/// <summary>Has the event bus make a handler and call it for one event class; its place stands in events.txt.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RegisterEvent(Type eventType) : Attribute
{
    public Type EventType { get; } = eventType;
}
