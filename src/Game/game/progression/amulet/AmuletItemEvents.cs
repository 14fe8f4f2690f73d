/*
 * Declares three events that carry no data, so the type raised is the whole message.
 */
namespace brav.vrk.amulet.e;

public sealed class HaveAmuletEvent : EventBase;

public sealed class HaveChipEvent : EventBase;

public sealed class RefreshAmuletUIEvent : EventBase;
