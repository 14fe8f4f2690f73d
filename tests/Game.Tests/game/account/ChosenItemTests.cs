using brav.core;
using brav.vrk.item;
using brav.vrk.item.command;
using brav.vrk.talent.command;
using LocalServer.Game;
using LocalServer.Game.Conversations;
using static ProtoC;
using static SampleItems;

namespace Game.Tests.game.account;

public sealed class ChosenItemTests : ClientFixture
{
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    [InlineData(300)]
    public void Requests_right_after_arranging_the_bag_follow_the_chosen_one_of_two_swords(int roundTrip)
    {
        enterCamp();
        arrange(player =>
        {
            TestPlayers.RemoveOutfit(player);
            player.User.Section<HandBook>().words = [-1];
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 100_000);
            player.Inventory.Put(Slot.InBag(0, 8), server.Items.Create(EmberDust, 100));
            foreach (var pos in (int[])[1, 2])
            {
                var sword = Equipment(server.Items, WardenSword);
                sword.isBind = true;
                player.Inventory.Put(Slot.InBag(0, pos), sword);
            }
        });
        var (chosen, other) = (new ChosenItem(bagItem(1)!), new ChosenItem(bagItem(2)!));
        server.Distance.RoundTrip = new(roundTrip, roundTrip);

        var (exp, otherExp) = (expOf(chosen), expOf(other));
        afterArranging(new IntensifyEquipCommand(chosen));
        Assert.True(expOf(chosen) > exp);

        // The second prayer finds its offering gone.
        afterArranging(pray());
        afterArranging(pray());
        Assert.Equal((null, otherExp), (chosen.find(), expOf(other)));
        Assert.Equal(1, character.prayControl.getCountByID(WardenSword));

        static uint expOf(ChosenItem sword) => sword.find()!.getAffix()!.exp;

        StartPrayCommand pray() => new(new PrayCommand(chosen, WardenSword), chosen);

        void afterArranging(Command command)
        {
            AssetsCommandModule.getInstance().addCommand(new ArrangeBagCommand((byte)BAG_TYPE.BT_BAGLIST, bagIndex: -1));
            run(command);
        }
    }
}
