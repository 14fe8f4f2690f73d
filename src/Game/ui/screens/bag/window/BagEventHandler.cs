namespace game.ui.uidata.bag;

/// <summary>Handles an event while the bag screen is shown, if it concerns the screen's hero.</summary>
/// <param name="heroOf">Returns the hero that the event is about; null for events that name none.</param>
public abstract class BagEventHandler<E>(Func<E, Handle>? heroOf, Action<BagUIData, E> handle)
    : ScreenEventHandler<BagUIData, E>((screen, e) =>
    {
        if (screen is { shown: true, m_hero: { } hero } && (heroOf == null || heroOf(e) == hero.handle))
            handle(screen, e);
    })
    where E : EventBase;
