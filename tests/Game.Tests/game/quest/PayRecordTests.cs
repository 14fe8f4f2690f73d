using brav;
using brav.vrk.pay;
using static ProtoC;

namespace Game.Tests.game.quest;

public sealed class PayRecordTests : ScreenTest
{
    [Theory]
    [InlineData(0, 1, 18 + 30)]
    [InlineData(1, 5, 30)]
    [InlineData(-3, 0, 18)]
    [InlineData(1, 0, 0)]
    public void A_day_counts_when_its_midnight_lies_in_the_range(int firstDay, int lastDay, uint expected)
    {
        addTable(new PayInfo { id = 1, productID = "small", money = 990 }, new PayInfo { id = 2, productID = "large", money = 3000 });
        var pay = new PayControl();
        pay.loadFatherValue(
        [
            new() { date = 20260301, payDataList = [new() { productID = "small", times = 2 }, new() { productID = "unknown", times = 1 }] },
            new() { date = 20260302, payDataList = [new() { productID = "large", times = 1 }] },
        ]);
        var midnight = time.date2tamp(20260301) - time.timeZone;

        Assert.Equal(expected, pay.getAmount(midnight + (firstDay * time.SECS_PER_DAY), midnight + (lastDay * time.SECS_PER_DAY)));
    }

    [Theory]
    [InlineData(600, "¥ 6")]
    [InlineData(650, "¥ 6.50")]
    public void A_price_has_decimals_only_when_it_needs_them(uint money, string expected) =>
        Assert.Equal(expected, new PayInfo { money = money }.getProductPrice());
}
