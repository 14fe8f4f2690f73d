using brav.ui;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.ui.screens;

public sealed class WalletBalanceTests : ClientFixture
{
    [Theory]
    [InlineData(UIPaths.RECHARGE, "Diamond", CCT_MCASH)]
    [InlineData(UIPaths.RECHARGE, "Voucher", CCT_VCASH)]
    [InlineData(UIPaths.MONTH_CARD, "Diamond", CCT_MCASH)]
    [InlineData(UIPaths.FASHION, "Content/FashionCoin", CCT_FCASH)]
    [InlineData(UIPaths.SHOPPING_MALL, "Mall/Money/Diamond", CCT_MCASH)]
    [InlineData(UIPaths.BAG, "Container/Rolebginfo_Bg/Money/Gold", CCT_GCASH)]
    public void An_open_screen_shows_what_the_server_grants(string screen, string balance, ProtoC.CHARACTER_CASH_TYPE currency)
    {
        enterCamp();
        open(screen);
        foreach (var amount in (int[])[1234, 56])
        {
            setBalance(currency, amount);
            step();
            Assert.Equal($"{amount}", text($"{screen}/{balance}/Value"));
        }
    }
}
