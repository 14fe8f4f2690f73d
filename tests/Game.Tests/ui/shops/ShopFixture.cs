using brav.ui;
using Engine.Widgets;
using static ProtoC;

/// <summary>The base of tests that buy and sell.</summary>
public abstract class ShopFixture : BagScreenFixture
{
    protected const int POTION = 2101;

    protected static int gold => hero.body.hero.charDetailData.gcash;

    protected static int owned(uint itemID) => hero.body.hero.bag.getItemSum(itemID);

    protected static bool isShown(string screenPath) => UIModule.getInstance().getUIDataByName(screenPath) is { shown: true };

    protected void setBalance(CHARACTER_CASH_TYPE type, int amount) => arrange(player =>
    {
        player.Wallet.Spend(type, player.Wallet[type]);
        player.Wallet.Add(type, amount);
    });

    protected void tapAndSettle(string path)
    {
        tap(path);
        settle();
    }

    /// <summary>Holds the plus button of a count panel until it shows the count, and confirms.</summary>
    protected void chooseCount(string panel, int count)
    {
        var plus = Screen.FromWorld(node(panel + "Num/Num_Add").WorldPosition);
        point(plus);
        runUntil(() => text(panel + "Num/Num") == $"{count}");
        point(plus, isDown: false);
        step();
        tapAndSettle(panel + "Button/Commit");
    }

    protected void closeRewardPopup()
    {
        runUntil(() => isShown(UIPaths.RAID_REWARD));
        UIModule.getInstance().close(UIPaths.RAID_REWARD);
        step(2);
    }
}
