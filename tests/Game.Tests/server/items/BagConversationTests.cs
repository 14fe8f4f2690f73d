/*
 * Checks the rules for items by talking to the server as the peer Ann: moves between slots,
 * purchases, bound equipment and fashion. Tests lay out items with Put, or change the player's
 * state directly with Arrange, then send requests and look at the slots with At. Trips between a
 * floor and the camp go through GoTo, which leaves the old battle before it enters the next, and
 * the tests of bound pieces depend on what the server does on that way home.
 */
using LocalServer.Game;
using static ProtoC;
using static ProtoC.BAG_TYPE;
using static ProtoC.EQUIP_SLOT_TYPE;
using static SampleItems;

namespace Game.Tests.server.items;

public sealed class BagConversationTests : ItemServerFixture
{
    /// <summary>
    /// The rows probe both sides of a limit: position 16 is one past the last of 16, and the
    /// warehouse takes a bag at 2 but not at 3. The shield fits one worn position and not another.
    /// The big bag lies in the first bag, so entry 0 of the bag list would put it in the place of
    /// its own container.
    /// </summary>
    [Theory]
    [InlineData(Potion, BT_WAREHOUSE, 0, true)]
    [InlineData(Potion, BT_WAREHOUSE, 16, false)]
    [InlineData(Potion, BT_BAG, 16, false)]
    [InlineData(Potion, BT_BAG, -1, false)]
    [InlineData(Potion, BT_EQUIP, 4, false)]
    [InlineData(Potion, BT_AMULET, 1000, false)]
    [InlineData(MagicBottle, BT_WAREHOUSE, 0, false)]
    [InlineData(WardenShield, BT_EQUIP, 4, false)]
    [InlineData(WardenShield, BT_EQUIP, 9, true)]
    [InlineData(BigBag, BT_BAGLIST, 0, false)]
    [InlineData(BigBag, BT_BAGLIST, 4, true)]
    [InlineData(BigBag, BT_WAREHOUSEBAG, 2, true)]
    [InlineData(BigBag, BT_WAREHOUSEBAG, 3, false)]
    public void An_item_only_moves_to_a_slot_that_exists_and_accepts_it(int itemID, BAG_TYPE type, int pos, bool isMoved)
    {
        Put(Bag(0), itemID);
        // A refused move must also leave the item where it was, and an accepted one must empty the
        // source.
        Assert.Equal((isMoved, isMoved), (Move(Bag(0), new Slot(type, 0, pos)), At(Bag(0)) == null));
    }

    [Fact]
    public void A_two_handed_sword_displaces_a_lone_shield_even_when_the_bag_is_full()
    {
        Put(Slot.Worn(EST_ASSISTANT_WEAPON), WardenShield);
        Put(Bag(0), Greatsword);
        // With the sword at 0, positions 1 to 15 fill the bag, so the shield can go nowhere but
        // the position that the sword gives up.
        for (var pos = 1; pos < 16; pos++)
            Put(Bag(pos), IronOre);

        // The client first sends the shield to the sword's position, which can't work yet.
        Assert.False(Move(Slot.Worn(EST_ASSISTANT_WEAPON), Bag(0)));
        Assert.True(Move(Bag(0), Slot.Worn(EST_MAIN_WEAPON)));
        Assert.Equal((WardenShield, null), ((int)At(Bag(0))!.id, At(Slot.Worn(EST_ASSISTANT_WEAPON))));
    }

    [Fact]
    public void Bags_swap_with_their_contents_and_a_bag_that_is_too_small_is_refused()
    {
        Put(new Slot(BT_BAGLIST, 1), BigBag);
        // Position 20 exists in the big bag but not in the small one, which is why the small bag
        // can't take its place while the ore is there.
        Put(Bag(20, bagIndex: 1), IronOre);
        Put(Bag(0), SmallBag);
        Assert.False(Move(Bag(0), new Slot(BT_BAGLIST, 1)));
        Assert.True(Move(new Slot(BT_BAGLIST, 1), new Slot(BT_BAGLIST, 0)));
        // The contents have changed index along with their bags: the ore is now in bag 0, and the
        // small bag that lay in bag 0 is in bag 1.
        Assert.Equal((IronOre, SmallBag), ((int)At(Bag(20))!.id, (int)At(Bag(0, bagIndex: 1))!.id));
    }

    [Fact]
    public void Stacks_merge_within_the_carry_limit()
    {
        Put(Bag(0), Potion, 15);
        for (var pos = 1; pos <= 5; pos++)
            Put(Bag(pos), Potion, 20);
        Put(Warehouse(0), Potion, 8);
        // The bag holds 15 + 5 × 20 = 115 potions. All 8 more would make 123, and the move to a
        // free position is refused as a whole. The merge takes 5, which makes a stack of 20 and
        // 120 in all, and leaves 3 in the warehouse.
        Assert.False(Move(Warehouse(0), Bag(6)));
        Assert.True(Move(Warehouse(0), Bag(0)));
        Assert.Equal((20u, 3u), (At(Bag(0))!.count, At(Warehouse(0))!.count));
    }

    [Fact]
    public void Nothing_moves_on_a_floor()
    {
        Put(Bag(0), Potion);
        Ann.GoTo(ScriptedPeer.Floor(1));
        Assert.False(Move(Bag(0), Bag(1)));
    }

    [Fact]
    public void A_second_character_finds_the_warehouse_and_its_bought_slot()
    {
        Put(Warehouse(0), IronOre, 7);
        Assert.Equal(0, Ann.Ask<P_SC_BuyBag_Ack>(new P_CS_BuyBag_Req()).code);
        Assert.NotEqual(0, Ann.Ask<P_SC_BuyBag_Ack>(new P_CS_BuyBag_Req()).code);
        Arrange(player => player.User.Record.unlockList.Add(1));
        // The answer isn't checked here, since the selection of character 1 below needs the
        // creation to have worked.
        Ann.Ask<P_SC_CreateCharacter_Ack>(
            new P_CS_CreateCharacter_Req { characterIndex = 1, nickname = "ada", preData = new() });
        Assert.Equal(0, Ann.Ask<P_SC_SelectCharacter_Ack>(new P_CS_SelectCharacter_Req { characterIndex = 1 }).code);

        var counts = Ann.Ask<P_SC_GetWarehouseData_Ack>(new P_CS_GetWarehouseData_Req());
        Assert.Equal((1, 1, 3), (counts.buyBagCount, counts.bagCount, counts.itemCount));
        // The items come in a notice apart from the counts. Ask leaves it in the inbox, where
        // Await finds it.
        Assert.Equal(7u, Ann.Await<P_SC_WarehouseItemsData_Ntf>().items[0].count);
    }

    [Fact]
    public void A_character_can_buy_what_another_one_has_unlocked()
    {
        var ring = new P_CS_BuyGoods_Req { shopID = 15, goodsID = 5, count = 1 }; // needs level 20
        Arrange(player =>
        {
            // The tokens are there before the first try, so that a lack of money can't be the
            // reason for the refusal.
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_TOKEN, 1000);
            player.Detail.level = 1;
        });
        Assert.NotEqual(0, Ann.Ask<P_SC_BuyGoods_Ack>(ring).code);
        Arrange(player =>
        {
            var other = new Player(player.User, 1);
            other.TrySetNickname("ada");
            // The buyer stays at level 1. The other character of the same account reaches the
            // level instead, and the same request then passes.
            other.Detail.level = 20;
        });
        Assert.Equal(0, Ann.Ask<P_SC_BuyGoods_Ack>(ring).code);
    }

    [Fact]
    public void An_unarmed_hero_takes_one_weapon_from_the_rack()
    {
        Ann.GoTo(ScriptedPeer.Floor(1)).GoTo(ScriptedPeer.Camp());
        var rack = Ann.Await<P_BC_BornEquips_Ntf>().items;
        Assert.Equal(0, Ann.Ask<P_SC_PickItem_Ack>(new P_CS_PickItem_Req { uuid = rack[1].getUuid() }).code);
        // The first piece is still unclaimed, but having taken one weapon rules out another.
        Assert.NotEqual(0, Ann.Ask<P_SC_PickItem_Ack>(new P_CS_PickItem_Req { uuid = rack[0].getUuid() }).code);
        Assert.Equal(rack[1].getUuid(), At(Bag(0))!.getUuid());
    }

    /// <summary>
    /// In the first row the greatsword was worn on setting out, so it returns to the hand and the
    /// other hand stays empty. In the second it only lay in the bag, and the bound sword and shield
    /// are worn instead.
    /// </summary>
    [Theory]
    [InlineData(true, Greatsword, null)]
    [InlineData(false, KnightSword, WardenShield)]
    public void Bound_pieces_replace_what_is_lost_on_the_way_home(bool isSetOutIn, int weapon, int? shield)
    {
        Slot[] hands = [Slot.Worn(EST_MAIN_WEAPON), Slot.Worn(EST_ASSISTANT_WEAPON)];
        Put(Bag(0), KnightSword, change: static piece => piece.isBind = true);
        Put(Bag(1), WardenShield, change: static piece => piece.isBind = true);
        Put(isSetOutIn ? hands[0] : Bag(2), Greatsword, change: static piece => piece.isBind = true);
        Ann.GoTo(ScriptedPeer.Floor(1));
        // The greatsword must be saved to the bag before the next line puts another sword in its
        // slot.
        if (isSetOutIn)
            Arrange(player => player.Inventory.Put(Bag(2), player.Inventory.Find(hands[0])));
        Put(hands[0], WardenSword, change: static piece => piece.isBind = false);
        Put(hands[1], WardenShield, change: static piece => piece.isBind = false);

        Ann.GoTo(ScriptedPeer.Camp());

        Assert.Equal([weapon, shield], hands.Select(hand => (int?)At(hand)?.id));
    }

    /// <summary>
    /// In the first row both bound pieces end up in the bag and return to their hands. In the
    /// second the sword has overwritten the shield in the off hand, so it moves back to the main
    /// hand and leaves the off hand empty.
    /// </summary>
    [Theory]
    [InlineData(false, WardenShield)]
    [InlineData(true, null)]
    public void Bound_hands_are_sorted_out_after_the_main_weapon_is_lost(bool isInOffHand, int? offHand)
    {
        Slot[] hands = [Slot.Worn(EST_MAIN_WEAPON), Slot.Worn(EST_ASSISTANT_WEAPON)];
        Put(hands[0], KnightSword, change: static piece => piece.isBind = true);
        Put(hands[1], WardenShield, change: static piece => piece.isBind = true);
        Ann.GoTo(ScriptedPeer.Floor(1));
        Arrange(player =>
        {
            // Both pieces are read before any slot changes, because the sword may be put over the
            // shield.
            var (sword, shield) = (player.Inventory.Find(hands[0]), player.Inventory.Find(hands[1]));
            player.Inventory.Put(Bag(1), isInOffHand ? null : shield);
            player.Inventory.Put(isInOffHand ? hands[1] : Bag(0), sword);
            if (!isInOffHand)
                player.Inventory.Remove(hands[1]);
        });
        Put(hands[0], WardenSword, change: static piece => piece.isBind = false);

        Ann.GoTo(ScriptedPeer.Camp());

        Assert.Equal([KnightSword, offHand], hands.Select(hand => (int?)At(hand)?.id));
    }

    [Fact]
    public void A_shield_that_came_off_on_a_floor_is_worn_again_at_home_but_not_one_that_came_off_there()
    {
        Put(Slot.Worn(EST_ASSISTANT_WEAPON), WardenShield, change: static piece => piece.isBind = true);
        Ann.GoTo(ScriptedPeer.Floor(1));
        TakeOff();
        Ann.GoTo(ScriptedPeer.Camp());
        Assert.Equal(WardenShield, (int)At(Slot.Worn(EST_ASSISTANT_WEAPON))!.id);

        // Now the shield comes off in the camp, so it wasn't worn on setting out from there and
        // must stay off in the next camp.
        TakeOff();
        Ann.GoTo(ScriptedPeer.Camp());
        Assert.Null(At(Slot.Worn(EST_ASSISTANT_WEAPON)));

        void TakeOff() => Arrange(player =>
        {
            player.Inventory.Put(Bag(0), player.Inventory.Find(Slot.Worn(EST_ASSISTANT_WEAPON)));
            player.Inventory.Remove(Slot.Worn(EST_ASSISTANT_WEAPON));
        });
    }

    [Fact]
    public void A_trial_fashion_is_worn_until_it_expires_and_can_then_be_bought()
    {
        const int Cloak = 4;
        var wear = new P_CS_EquipFashion_Req { equipFashionList = [new(FASHION_SLOT_TYPE.FST_DORSUM) { fashionID = Cloak }] };
        Assert.NotEqual(0, Ann.Ask<P_SC_EquipFashion_Ack>(wear).code);
        Put(Bag(0), TrialCloak);
        Assert.Equal(0, Ann.Ask<P_SC_UseFashionItem_Ack>(new P_CS_UseFashionItem_Req()).code);
        Assert.Equal(0, Ann.Ask<P_SC_EquipFashion_Ack>(wear).code);
        Ann.AwaitOwn(ActionType.AT_CHANGE_FASHION);

        // AwaitOwn searches all the actions seen so far, so the change from putting the cloak on
        // would end the next wait at once.
        Ann.SeenActions.Clear();
        Game.Clock.Date += TimeSpan.FromDays(7);
        // No request is sent here: the server has to notice the expiry itself while the peer
        // waits.
        Ann.AwaitOwn(ActionType.AT_CHANGE_FASHION);
        Assert.DoesNotContain(
            Ann.Ask<P_SC_GetCurrentFashion_Ack>(new P_CS_GetCurrentFashion_Req()).equipFashionList, worn => worn.active);

        Arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_FCASH, 300));
        var buy = new P_CS_BuyFashion_Req { fashionID = Cloak, type = 1 };
        Assert.Equal(0, Ann.Ask<P_SC_BuyFashion_Ack>(buy).code);
        Assert.NotEqual(0, Ann.Ask<P_SC_BuyFashion_Ack>(buy).code);
        // Of 300, one price of 150 is gone, so the refused second purchase has cost nothing.
        Assert.Equal(150, Game.Transact(() => Ann.Player.Wallet[CHARACTER_CASH_TYPE.CCT_FCASH]));
    }

    [Fact]
    public void A_curse_bottle_is_given_once()
    {
        var request = new P_CS_GetCurseBottle_Req { curseBottleID = CurseBottle };
        // Tuple elements are evaluated from left to right, so the first request gets 0 and its
        // repetition 1.
        Assert.Equal(
            (0, 1), ((int)Ann.Ask<P_SC_GetCurseBottle_Ack>(request).code, (int)Ann.Ask<P_SC_GetCurseBottle_Ack>(request).code));
    }
}
