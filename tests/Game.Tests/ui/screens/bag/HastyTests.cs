using Engine;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC.EQUIP_SLOT_TYPE;
using static SampleItems;

namespace Game.Tests.ui.screens.bag;

/// <summary>Players who go on before their last change has arrived, near the server and far from it.</summary>
public sealed class HastyTests : BagScreenFixture
{
    public static readonly TheoryData<int> RoundTrips = [0, 100, 300];

    /// <summary>In the camp, or on a floor with a teammate.</summary>
    public static readonly TheoryData<bool, int> Everywhere = new() { { false, 0 }, { false, 100 }, { false, 300 }, { true, 0 }, { true, 300 } };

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

    [Fact]
    public void A_double_tap_right_after_arranging_the_bag_leaves_what_has_come_there()
    {
        give(Slot.InBag(0, 0), Potion, 5);
        give(Slot.InBag(0, 1), WardenArmor);
        openBag();
        twice(bag);
        runUntil(static () => bagItem(0)!.id == WardenArmor);
        runSeconds(0.35f);
        twice(bagSlot(0));
        settle();
        Assert.Equal(1, owned(WardenArmor));
    }

    [Fact]
    public void A_double_tap_right_after_an_exchange_by_dragging_counts()
    {
        give(Slot.InBag(0, 0), Potion, 5);
        give(Slot.InBag(0, 1), WardenArmor);
        openBag();
        dragOnto(bagSlot(0), bagSlot(1));
        runSeconds(0.05f);
        twice(bagSlot(0));
        settle();
        Assert.Equal(0, owned(WardenArmor));
    }

    [Theory, MemberData(nameof(Everywhere))]
    public void What_is_thrown_away_is_what_was_touched(bool isInATeam, int roundTrip)
    {
        give(Slot.InBag(0, 0), Potion, 5);
        give(Slot.InBag(0, 1), WardenArmor);
        openBagAt(isInATeam, roundTrip);

        // The bag is arranged during the drag.
        twice(bag);
        var (from, way) = (centreOf(bagSlot(0)), centreOf(node(WINDOW + "Bin")) - centreOf(bagSlot(0)));
        point(from);
        point(from + way);
        runSeconds(0.7f);
        point(from + way, isDown: false);
        settle();
        confirm();
        runSeconds(1);
        Assert.Equal((0, 1), (owned(Potion), owned(WardenArmor)));
    }

    [Theory, MemberData(nameof(Everywhere))]
    public void A_second_double_tap_leaves_the_new_weapon_on(bool isInATeam, int roundTrip)
    {
        give(Slot.Worn(EST_MAIN_WEAPON), WardenSword);
        give(Slot.InBag(0, 0), Greatsword);
        openBagAt(isInATeam, roundTrip);
        foreach (var pause in (float[])[0, 0.15f, (roundTrip / 1000f) + 0.15f])
        {
            var before = worn(EST_MAIN_WEAPON);
            twice(bagSlot(0));
            runSeconds(pause);
            twice(bagSlot(0));
            settle();
            runSeconds(1);
            Assert.NotEqual(before, worn(EST_MAIN_WEAPON));
        }
    }

    [Theory, MemberData(nameof(RoundTrips))]
    public void Two_rings_that_are_put_on_at_once_get_a_slot_each(int roundTrip)
    {
        const int RING = 1203;
        give(Slot.InBag(0, 0), RING);
        give(Slot.InBag(0, 1), RING);
        openBag();
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        twice(bagSlot(0));
        twice(bagSlot(1));
        settle();
        Assert.Equal<uint?>([RING, RING], [worn(EST_RINGONE), worn(EST_RINGTWO)]);
    }

    [Fact]
    public void What_is_put_on_in_a_team_does_not_hold_up_other_items()
    {
        int[] outfit = [WardenSword, WardenShield, WardenArmor, Necklace];
        foreach (var (pos, piece) in outfit.Index())
            give(Slot.InBag(0, pos), piece);
        give(Slot.InBag(0, outfit.Length), Potion, 5);
        openBagAt(isInATeam: true, roundTrip: 300);

        for (var pos = 0; pos <= outfit.Length; pos++)
            twice(bagSlot(pos));
        runSeconds(0.45f);

        Assert.Equal(4, owned(Potion));
        Assert.All(outfit, static piece => Assert.Equal(0, owned((uint)piece)));
    }

    [Fact]
    public void Further_presses_on_the_last_potion_do_not_use_the_loot_in_its_place()
    {
        give(Slot.InBag(0, 0), Potion);
        openBagAt(isInATeam: true, roundTrip: 300);
        twice(bagSlot(0));
        runSeconds(0.2f);
        twice(bagSlot(0));
        runUntil(static () => owned(Potion) == 0);
        loot(CampScroll);
        runSeconds(0.1f);
        twice(bagSlot(0));
        runSeconds(2);
        Assert.Equal(1, owned(CampScroll));
    }

    [Fact]
    public void The_tip_of_the_last_potion_goes_with_it()
    {
        give(Slot.InBag(0, 0), Potion);
        openBagAt(isInATeam: true, roundTrip: 300);
        twice(bagSlot(0));
        tap(bagSlot(0));
        Assert.NotEmpty(tipScreen.shownTexts());
        runUntil(static () => owned(Potion) == 0);
        step(2);
        Assert.Empty(tipScreen.shownTexts());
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

    private void openBagAt(bool isInATeam, int roundTrip)
    {
        if (isInATeam)
        {
            goToFloor(2);
            addPeer("bob").Join(battle.id);
            settle();
        }
        openBag();
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
    }

    private void twice(Node target)
    {
        tap(target);
        tap(target);
    }
}
