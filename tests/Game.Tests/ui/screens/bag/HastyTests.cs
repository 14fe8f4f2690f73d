using Engine;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC.EQUIP_SLOT_TYPE;
using static SampleItems;

namespace Game.Tests.ui.screens.bag;

/// <summary>Players who go on before the last change has arrived, near the server and far from it.</summary>
public sealed class HastyTests : BagScreenFixture
{
    public static readonly TheoryData<int> RoundTrips = [0, 100, 300];

    private static Node bag => node(WINDOW + "Bag/Bag_Bg/Bag_Grid/Bag (0)");

    [Theory, MemberData(nameof(RoundTrips))]
    public void A_sale_right_after_arranging_the_bag_sells_what_was_chosen(int roundTrip)
    {
        foreach (var pause in (float[])[0, 0.2f, 0.4f, 0.7f])
        {
            arrange(TestPlayers.RemoveOutfit);
            server.Distance.RoundTrip = new(0, 0);
            give(Slot.InBag(0, 0), Potion, 5);
            give(Slot.InBag(0, 1), WardenArmor);
            openBag(DetailType.RecoveryShop);
            doubleTap(bagSlot(0));

            server.Distance.RoundTrip = new(roundTrip, roundTrip);
            twice(bag);
            runSeconds(pause);
            press(SCREEN + "RecoveryShop/CommitButton");

            Assert.Equal((0, 1), (owned(Potion), owned(WardenArmor)));
            closeBag();
        }
    }

    [Theory, MemberData(nameof(RoundTrips))]
    public void What_is_dragged_is_what_was_touched(int roundTrip)
    {
        give(Slot.InBag(0, 0), Potion, 5);
        give(Slot.InBag(0, 1), WardenArmor);
        openBag();
        server.Distance.RoundTrip = new(roundTrip, roundTrip);

        twice(bag);
        var (from, way) = (centreOf(bagSlot(0)), centreOf(node(WINDOW + "Bin")) - centreOf(bagSlot(0)));
        for (var i = 0; i <= 10; i++)
            point(from + way * i / 10);
        runSeconds(0.7f);
        point(from + way, isDown: false);
        settle();
        confirm();

        Assert.Equal((0, 1), (owned(Potion), owned(WardenArmor)));
    }

    [Theory]
    [InlineData(100)]
    [InlineData(300)]
    public void A_second_double_tap_leaves_the_new_weapon_on(int roundTrip)
    {
        give(Slot.Worn(EST_MAIN_WEAPON), WardenSword);
        give(Slot.InBag(0, 0), Greatsword);
        openBag();
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        twice(bagSlot(0));
        twice(bagSlot(0));
        settle();
        Assert.Equal((uint)Greatsword, worn(EST_MAIN_WEAPON));
    }

    [Theory, MemberData(nameof(RoundTrips))]
    public void Two_pieces_that_are_stored_at_once_get_a_place_each(int roundTrip)
    {
        give(Slot.InBag(0, 0), KnightSword);
        give(Slot.InBag(0, 1), WardenArmor);
        openBag(DetailType.WareHouse);
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        twice(bagSlot(0));
        twice(bagSlot(1));
        settle();
        Assert.Equal((0, 0, 2), (owned(KnightSword), owned(WardenArmor), account.warehouseControl.getItemCount()));
    }

    private void twice(Node target)
    {
        tap(target);
        tap(target);
    }
}
