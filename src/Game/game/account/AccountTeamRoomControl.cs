namespace brav.vrk.account;

/// <summary>Who owns the team room, and who is ready.</summary>
[Pending]
public sealed class AccountTeamRoomControl;
