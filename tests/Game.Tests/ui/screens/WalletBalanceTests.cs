using brav.ui;
using static game.ui.uidata.bag.BagUIData;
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
        assertFollows($"{screen}/{balance}", currency);
    }

    [Fact]
    public void Shops_show_guild_coins_where_they_are_spent()
    {
        const uint CAMP_SHOP = 1;
        const uint GUILD_SHOP = 5;
        enterCamp();
        open(UIPaths.BAG, new BagUIDataParams(DetailType.RegularShop, shopIDList: [CAMP_SHOP, GUILD_SHOP]));
        Assert.False(node(UIPaths.BAG + "/Shop/GuildCoins").Active);

        press(UIPaths.BAG + "/Shop/TabButton/ScrollView/grid/Tab (1)");
        assertFollows(UIPaths.BAG + "/Shop/GuildCoins", CCT_GUILDCASH);
    }

    private void assertFollows(string balance, ProtoC.CHARACTER_CASH_TYPE currency)
    {
        foreach (var amount in (int[])[1234, 56])
        {
            setBalance(currency, amount);
            step();
            Assert.Equal($"{amount}", text($"{balance}/Value"));
        }
    }
}
