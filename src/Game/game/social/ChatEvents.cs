namespace brav.vrk.chat.e;

/// <summary>The number of free lines in the world channel has changed.</summary>
public sealed class WorldChatCountChangedEvent : EventBase;
