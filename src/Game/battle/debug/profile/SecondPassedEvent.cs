namespace brav.debug.profile.e;

/// <summary>Raised once a second, before the per-second statistics are reset.</summary>
public sealed class SecondPassedEvent : EventBase;
