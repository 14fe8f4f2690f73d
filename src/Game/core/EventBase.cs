namespace brav.core;

/// <summary>An event, with its data in public fields. <see cref="EventModule.raise"/> makes, fills and dispatches it.</summary>
public abstract class EventBase
{
    /// <summary>The handlers of this event's class, cached at the object's first dispatch.</summary>
    internal EventModule.HandlerSet? m_handlers;
}

/// <summary>Handles the events of one class, wherever they come from.</summary>
public abstract class EventHandler
{
    public abstract void onEvent(EventBase e);
}
