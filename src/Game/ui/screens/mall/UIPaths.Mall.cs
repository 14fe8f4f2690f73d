namespace brav.ui;

public static partial class UIPaths
{
    public const string SHOPPING_MALL = "VRK/ShoppingMall";
}
