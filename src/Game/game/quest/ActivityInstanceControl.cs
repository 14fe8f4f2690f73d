namespace brav.vrk.account;

/// <summary>The activity battle that was passed last.</summary>
[Pending]
public sealed class ActivityInstanceControl;
