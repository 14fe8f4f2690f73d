namespace game.ui.uidata;

/// <summary>The choice of a server, and the sign-in.</summary>
[Pending]
public sealed class LoginUIData : UIBaseData;
