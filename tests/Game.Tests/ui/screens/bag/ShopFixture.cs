using brav.ui;

/// <summary>The base of tests that buy and sell.</summary>
public abstract class ShopFixture : BagScreenFixture
{
    protected const int POTION = SampleItems.Potion;

    /// <summary>Holds the plus button of a count panel until it shows the count, and confirms.</summary>
    protected void chooseCount(string panel, int count)
    {
        var plus = centreOf(node(panel + "Num/Num_Add"));
        point(plus);
        runUntil(() => text(panel + "Num/Num") == $"{count}");
        point(plus, isDown: false);
        step();
        press(panel + "Button/Commit");
    }

    protected void closeRewardPopup()
    {
        runUntil(() => isShown(UIPaths.RAID_REWARD) && node(UIPaths.RAID_REWARD + "/Group").Active);
        press(UIPaths.RAID_REWARD + "/Group/Buttons/Claim");
    }
}
