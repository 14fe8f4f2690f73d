namespace brav.ui;

public static partial class UIPaths
{
    public const string ACTIVITY = "VRK/ActivityUI";
    public const string SIGN = "VRK/SignUI";
    public const string LOGIN_REWARD = "VRK/LoginRewardUI";
}
