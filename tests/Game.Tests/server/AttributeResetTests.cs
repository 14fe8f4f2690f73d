using brav.vrk.battle.logic.attribute.etc;
using brav.vrk.battle.logic.net.command;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.server;

public sealed class AttributeResetTests : ClientFixture
{
    [Fact]
    public void Each_reset_costs_the_price_that_the_client_shows()
    {
        enterCamp();
        arrange(player => player.Wallet.Add(CCT_GCASH, 10_000));
        arrange(player => player.Wallet.Add(CCT_MCASH, 50));

        foreach (var (currency, price) in new[] { (CCT_GCASH, 1000), (CCT_GCASH, 1000), (CCT_GCASH, 5000), (CCT_MCASH, 50) })
        {
            var before = stored(player => player.Wallet[currency]);
            Assert.Equal(price, ResetIncreaseInfoReader.getInstance().getResetIncreaseInfo()!.costValue);
            run(new ResetIncreaseCommand());
            Assert.Equal(before - price, stored(player => player.Wallet[currency]));
        }
    }
}
