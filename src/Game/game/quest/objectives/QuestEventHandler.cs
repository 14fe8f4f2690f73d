namespace brav.vrk.quest;

/// <summary>Assigns a handler to a type of objective and a class of event. The order is in registration/questEvents.txt.</summary>
/// <param name="listenRefresh">Whether the handler also runs without an event, on <see cref="QuestEventModule.refresh"/>.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("questEvents", typeof(QuestEventHandler))]
public sealed class RegisterQuestEvent(QuestObjectType questType, Type eventType, bool listenRefresh = false) : Attribute
{
    public readonly QuestObjectType m_questType = questType;
    public readonly Type m_eventType = eventType;
    public readonly bool m_listenRefresh = listenRefresh;
}

/// <summary>Advances the objectives of one type. It keeps no state; all progress is in the objectives.</summary>
public abstract class QuestEventHandler
{
    /// <param name="e">Null during a refresh.</param>
    /// <returns>True if the objective has changed and has to be reported.</returns>
    public abstract bool onEvent(EventBase? e, QuestObject objective);
}

/// <summary>A handler that reads its event, and so does nothing during a refresh.</summary>
public abstract class QuestEventHandler<E> : QuestEventHandler where E : EventBase
{
    public sealed override bool onEvent(EventBase? e, QuestObject objective) => e is E typed && handle(typed, objective);

    protected abstract bool handle(E e, QuestObject objective);
}

/// <summary>Adds the amount that an event carries, such as the gold gained.</summary>
public abstract class SummingHandler<E> : QuestEventHandler<E> where E : EventBase
{
    protected sealed override bool handle(E e, QuestObject objective)
    {
        if (!matches(e, objective))
            return false;
        return objective.add(getAmount(e));
    }

    protected virtual bool matches(E e, QuestObject objective) => true;

    protected abstract long getAmount(E e);
}

/// <summary>Adds 1 for each event that matches the objective.</summary>
public abstract class CountingHandler<E> : SummingHandler<E> where E : EventBase
{
    protected sealed override long getAmount(E e) => 1;
}

/// <summary>Raises the progress to the number of things that the account owns.</summary>
public abstract class OwnershipHandler : QuestEventHandler
{
    public sealed override bool onEvent(EventBase? e, QuestObject objective)
    {
        if (countOwned(objective) is not { } count)
            return false;
        return objective.raiseToAndReportAtGoal(count);
    }

    /// <summary>Returns null if the count isn't available yet.</summary>
    protected abstract int? countOwned(QuestObject objective);
}
