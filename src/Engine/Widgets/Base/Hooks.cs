namespace Engine.Widgets;

/// <summary>
/// Events of widgets are sets: adding a handler that is there already changes nothing, so that a screen may bind
/// itself each time it opens.
/// </summary>
internal static class Hooks
{
    public static T? Add<T>(T? all, T? handler) where T : Delegate
    {
        if (all == null || handler == null)
            return all ?? handler;
        foreach (var known in Delegate.EnumerateInvocationList(all))
            if (known.Equals(handler))
                return all;
        return (T)Delegate.Combine(all, handler);
    }

    public static T? Remove<T>(T? all, T? handler) where T : Delegate => (T?)Delegate.Remove(all, handler);

    /// <summary>Calls every handler, even after one has thrown.</summary>
    public static void Raise<T>(Action<T>? all, T sender)
    {
        if (all == null)
            return;
        foreach (var handler in Delegate.EnumerateInvocationList(all))
            Guard.Call((handler, sender), static call => call.handler(call.sender));
    }
}
