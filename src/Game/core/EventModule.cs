namespace brav.core;

/// <summary>
/// The event bus. An event reaches the handlers of its exact class first and then the subscribers of the dispatch
/// centre, all before the dispatch returns. Nobody keeps an event beyond the call, because it may go back to its pool.
/// </summary>
[RegisterModule(Load = true)]
public sealed class EventModule : Module<EventModule>
{
    private readonly Dictionary<Type, HandlerSet> m_globalFuncs = [];

    /// <summary>Receives every event, whatever its class.</summary>
    public event Action<EventBase>? dispatchCenter;

    public override int start()
    {
        foreach (var (marker, create) in Registrations.events)
            registerGlobalEventHandle(marker.EventType, create());
        return base.start();
    }

    /// <summary>Lets go of the subscribers. Events that are kept for reuse still refer to this module.</summary>
    public override int stop()
    {
        dispatchCenter = null;
        return base.stop();
    }

    /// <summary>
    /// Has a new event filled and dispatches it. Events that are raised in every frame come from their pool instead, but those
    /// keep what their last user left in them, so one method has to set all their fields.
    /// </summary>
    public static void raise<T>(Action<T>? fill = null) where T : EventBase, new()
    {
        var e = new T();
        fill?.Invoke(e);
        getInstance().dispatchEvent(e);
    }

    /// <summary>Adds a handler for events of exactly this class; adding it twice has no effect.</summary>
    public void registerGlobalEventHandle(Type eventType, EventHandler eventFunc)
    {
        var handlers = getHandlers(eventType).handlers;
        if (!handlers.Contains(eventFunc))
            handlers.Add(eventFunc);
    }

    public void dispatchEvent(EventBase e)
    {
        dispatchEvent1(e);
        dispatchCenter?.Invoke(e);
    }

    /// <summary>Reaches the handlers of the event's class only.</summary>
    public void dispatchEvent1(EventBase e)
    {
        if (e.m_handlers?.bus != this)
            e.m_handlers = getHandlers(e.GetType());
        foreach (var handler in e.m_handlers.handlers)
            handler.onEvent(e);
    }

    private HandlerSet getHandlers(Type eventType)
    {
        if (!m_globalFuncs.TryGetValue(eventType, out var set))
            m_globalFuncs[eventType] = set = new HandlerSet(this);
        return set;
    }

    /// <summary>The handlers of one event class, in the order in which they were added.</summary>
    internal sealed class HandlerSet(EventModule bus)
    {
        public readonly EventModule bus = bus;
        public readonly List<EventHandler> handlers = [];
    }
}
