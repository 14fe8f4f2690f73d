namespace brav.vrk.account.season;

/// <summary>The season pass.</summary>
[Pending]
public sealed class AccountSeasonControl;
