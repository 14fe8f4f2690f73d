namespace brav.ui;

public static partial class UIPaths
{
    public const string CALL_FRIEND = "VRK/CallFriendUI";
}
