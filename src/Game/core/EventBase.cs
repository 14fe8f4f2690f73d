namespace brav.core;

/// <summary>Something that happened, with its facts as public fields. Take it from its class pool and give it back.</summary>
public abstract class EventBase
{
    /// <summary>The handlers of this event's class, kept here from the first dispatch of the object on.</summary>
    internal EventModule.HandlerSet? m_handlers;
}

/// <summary>Handles the events of one class, wherever they come from.</summary>
public abstract class EventHandler
{
    public abstract void onEvent(EventBase e);
}
