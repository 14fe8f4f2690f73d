namespace brav.vrk.account;

/// <summary>Friends and their invitations.</summary>
[Pending]
public sealed class AccountFriendControl;
