namespace game.ui.uidata;

/// <summary>Tells that this is a test version, before the first sign-in.</summary>
[Pending]
public sealed class LoginWarningUIData : UIBaseData
{
    public static bool isEnabled() => false;
}
