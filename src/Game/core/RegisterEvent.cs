namespace brav.core;

/// <summary>Has the event bus make a handler and call it for the events of exactly one class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("events", typeof(EventHandler))]
public sealed class RegisterEvent(Type eventType) : Attribute
{
    public Type EventType { get; } = eventType;
}
