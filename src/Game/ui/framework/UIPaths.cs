namespace brav.ui;

/// <summary>The paths of all screens. Each area lists its own in a UIPaths.Area.cs beside its screens.</summary>
public static partial class UIPaths
{
    public const string BATTLE = "VRK/BattleUI";
    public const string BAG = "VRK/BattleBagUI";
    public const string EXPRESSION = "VRK/BattleExpression";
    public const string COMMIT = "VRK/CommitUI";
    public const string LOADING = "VRK/LoadingUI";
    public const string NETWORK_TIP = "Common/NetworkTip";
    public const string TOAST = "Common/Toast";
    public const string WEB_REQUEST_TIP = "Common/WebRequestTip";
}
