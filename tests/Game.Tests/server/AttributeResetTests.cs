/*
 * Spends a point and resets it five times, checking that the server takes the price the client
 * would show and that a reset without spent points is free.
 */
using brav.vrk.battle.logic.attribute.etc;
using brav.vrk.battle.logic.net.command;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.server;

public sealed class AttributeResetTests : ClientFixture
{
    [Fact]
    public void Each_reset_costs_the_price_that_the_client_shows()
    {
        enterCamp();
        arrange(player => player.Wallet.Add(CCT_GCASH, 50_000));

        foreach (var price in (int[])[1000, 1000, 5000, 10_000, 20_000])
        {
            hero.asHero().attributeIncrease.tryAddPoint(LEVEL_UP_ATTRIBUTE.STRENGTH);
            settle();
            var before = gold;
            // Read before the reset, since the next price can differ; the five add up to 37,000 of
            // the 50,000 gold.
            Assert.Equal(price, ResetIncreaseInfoReader.getInstance().getResetIncreaseInfo()!.costValue);
            run(new ResetIncreaseCommand());
            Assert.Equal((before - price, 0), (gold, hero.asHero().attributeIncrease.strength));

            run(new ResetIncreaseCommand()); // with no points spent
            Assert.Equal(before - price, gold);
        }
    }
}
