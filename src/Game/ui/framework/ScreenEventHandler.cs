namespace brav.ui;

/// <summary>Handles the events of one class for a screen, whenever that is open.</summary>
public abstract class ScreenEventHandler<W, E>(Action<W, E> handle) : EventHandler
    where W : UIBaseData
    where E : EventBase
{
    /// <summary>Who holds the screen.</summary>
    protected virtual BaseUIModule manager => UIModule.getInstance();

    public sealed override void onEvent(EventBase e)
    {
        if (manager.getUIData<W>() is { } window)
            handle(window, (E)e);
    }
}
