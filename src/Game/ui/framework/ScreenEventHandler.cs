namespace brav.ui;

/// <summary>Handles the events of one class for a screen while it is open.</summary>
public abstract class ScreenEventHandler<W, E>(Action<W, E> handle) : EventHandler
    where W : UIBaseData
    where E : EventBase
{
    /// <summary>The manager that owns the screen.</summary>
    protected virtual BaseUIModule manager => UIModule.getInstance();

    public sealed override void onEvent(EventBase e)
    {
        if (manager.getUIData<W>() is { } window)
            handle(window, (E)e);
    }
}

/// <summary>Handles the events of one class while the screen is shown, even if a screen above it takes them.</summary>
public abstract class ShownScreenEventHandler<W, E>(Action<W, E> handle) : ScreenEventHandler<W, E>((screen, e) =>
{
    if (screen.shown)
        handle(screen, e);
})
    where W : UIBaseData
    where E : EventBase;
