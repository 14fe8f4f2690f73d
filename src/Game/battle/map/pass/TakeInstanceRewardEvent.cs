namespace brav.vrk.account.e;

/// <summary>The server has answered the request for an instance's reward.</summary>
public sealed class TakeInstanceRewardEvent : EventBase;
