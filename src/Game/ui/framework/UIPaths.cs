namespace brav.ui;

/// <summary>The paths of the screens that the framework itself opens or tells apart.</summary>
public static class UIPaths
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
