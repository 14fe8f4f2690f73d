namespace brav.core;

/// <summary>A member of a part of the game that isn't built yet; it does what "nothing happened" means.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class PendingAttribute : Attribute;
