namespace brav.ui;

/// <summary>The paths of the screens that the framework itself opens or tells apart.</summary>
public static class UIPaths
{
    public const string BATTLE = "VRK/BattleUI";
    public const string BAG = "VRK/BattleBagUI";
    public const string EXPRESSION = "VRK/BattleExpression";
}
