namespace brav.ui;

public static partial class UIPaths
{
    public const string LOGIN = "VRK/LoginUI";
    public const string LOGIN_WARNING = "VRK/LoginWarningUI";
    public const string SELECT_ROLE = "VRK/SelectRoleUI";
}
