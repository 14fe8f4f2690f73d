namespace brav.debug.profile.e;

/// <summary>The profiler has closed the figures of another second.</summary>
public sealed class SecondPassedEvent : EventBase;
