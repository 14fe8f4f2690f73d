namespace brav.ui;

/// <summary>Offers an event to a window; returns true if the window consumed it, so that those below don't get it.</summary>
public delegate bool UIEventHandler(EventBase e);
