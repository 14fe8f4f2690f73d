/*
 * Opens a reward's tip above the shopping mall and checks that opening another screen or touching
 * another control hides it.
 */
using brav.ui;
using game.ui.samples;

namespace Game.Tests.ui.screens.tip;

public sealed class TipLifetimeTests : ScreenTest
{
    private const string MALL = "VRK/ShoppingMall";
    private const string REWARD = MALL + "/Mall/NormalShop/Goods/ScrollView/Grid/Column (0)/Upper/Rewards/Reward (0)";

    private static bool isTipShown => node(UIPaths.TIP + "/Container/Anchor/RewardItemTips").ActiveInTree;

    [Fact]
    public void A_tip_goes_when_another_screen_opens_or_anything_else_is_touched()
    {
        TipInfoModule.getInstance().open(UIPaths.TIP);
        Assert.True(ScreenSample.open(MALL));
        step();
        showTip();
        UIModule.getInstance().open(UIPaths.MAIL);
        step();
        Assert.False(isTipShown);

        // The mail screen has to go before the reward in the mall can be tapped again.
        UIModule.getInstance().close(UIPaths.MAIL);
        showTip();
        tap(MALL + "/Tabs/Grid/Tab (4)");
        step();
        Assert.False(isTipShown);
    }

    /// <summary>
    /// Asserts that the tip came up, so a later check that it is gone cannot pass just because it
    /// never appeared.
    /// </summary>
    private void showTip()
    {
        tap(REWARD);
        step();
        Assert.True(isTipShown);
    }
}
