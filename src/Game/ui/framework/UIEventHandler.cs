namespace brav.ui;

/// <summary>Offers an event to a window; true when the window took it, so that those below it don't get it.</summary>
public delegate bool UIEventHandler(EventBase e);
