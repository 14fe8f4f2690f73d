/*
 * Names the paths under which the mall, gift, recharge and month card screens are opened.
 */
namespace brav.ui;

public static partial class UIPaths
{
    public const string SHOPPING_MALL = "VRK/ShoppingMall";
    public const string DIRECT_GIFT = "VRK/DirectGiftUI";
    public const string RECHARGE = "VRK/ChongzhiUI";
    public const string MONTH_CARD = "VRK/Yueka";
}
