namespace brav.core;

/// <summary>Registers a handler class with the event bus, for the events of exactly one class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("events", typeof(EventHandler))]
public sealed class RegisterEvent(Type eventType) : Attribute
{
    public Type EventType { get; } = eventType;
}
