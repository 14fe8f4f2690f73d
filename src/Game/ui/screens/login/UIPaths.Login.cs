namespace brav.ui;

public static partial class UIPaths
{
    public const string LOGIN = "VRK/LoginUI";
    public const string LOGIN_WARNING = "VRK/LoginWarningUI";
    public const string SELECT_ROLE = "VRK/SelectRoleUI";
    public const string CREATE_ROLE = "VRK/CreateRoleUI";
    public const string SWAP_NAME = "VRK/SwapNameUI";
    public const string GUIDE_COMMENT = "VRK/GuideComment";
}
