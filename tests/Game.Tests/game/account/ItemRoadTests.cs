/*
 * Sends the client's own item, shop and fashion commands to a local server and checks what both
 * sides hold afterwards. A test usually arranges the player's inventory on the server, runs
 * commands or actions, and reads the client's copy back through slots. Some tests sign in again,
 * cut the connection or let a second player watch. The last test sends thousands of random
 * requests, predicts the effect of each on item counts and gold, and finally compares every listed
 * place byte by byte. The helpers below the tests supply its stock, its requests and their
 * expected effects.
 */
using brav.core;
using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common.etc;
using brav.vrk.item.command;
using brav.vrk.shop;
using brav.vrk.shop.e;
using game.ui.uidata.bag;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.BAG_TYPE;
using static ProtoC.EQUIP_SLOT_TYPE;
using static SampleItems;

namespace Game.Tests.game.account;

/// <summary>The client's item commands against the local server.</summary>
public sealed class ItemRoadTests : ClientFixture
{
    private const uint GOLD = 0; // stands for gold among the item ids
    private const uint MATERIAL_SHOP = 14;
    private const uint MONTH_CARD = 21;

    /// <summary>
    /// The seed is fixed, so the same numbers are drawn on each run and a failure can be repeated.
    /// </summary>
    private readonly Random m_random = new(8);

    public ItemRoadTests() => enterCamp();

    [Fact]
    public void A_two_handed_sword_replaces_sword_and_shield_also_after_a_new_sign_in()
    {
        arrange(player =>
        {
            player.Inventory.Put(Slot.Worn(EST_MAIN_WEAPON), Equipment(server.Items, WardenSword));
            player.Inventory.Put(Slot.Worn(EST_ASSISTANT_WEAPON), Equipment(server.Items, WardenShield));
            player.Inventory.Put(Slot.InBag(0, 9), Equipment(server.Items, Greatsword));
        });
        // The shield goes first, to the free position 8. The greatsword then comes from position
        // 9, and the sword it replaces ends up there.
        MoveItemData shieldOff = move(Slot.Worn(EST_ASSISTANT_WEAPON), Slot.InBag(0, 8));
        run(new StartMoveMultiItemCommand(_ => [shieldOff, move(Slot.InBag(0, 9), Slot.Worn(EST_MAIN_WEAPON))]));
        assertSwapped();

        // The first check reads what the client holds after the command. Signing in again makes it
        // load the state from the server, so this check covers what was stored.
        reenterCamp();
        assertSwapped();

        // The order is main hand, other hand, position 8, position 9; null stands for the empty
        // hand.
        static void assertSwapped() => Assert.Equal<uint?>(
            [Greatsword, null, WardenShield, WardenSword],
            [worn(EST_MAIN_WEAPON), worn(EST_ASSISTANT_WEAPON), bagItem(8)?.id, bagItem(9)?.id]);
    }

    [Fact]
    public void An_item_beyond_a_smaller_bags_end_moves_along_when_bags_are_swapped()
    {
        // The ore lies at position 20 of the big bag, which the small bag doesn't have.
        arrange(player =>
        {
            player.Inventory.Put(new Slot(BT_BAGLIST, 1), server.Items.Create(BigBag));
            player.Inventory.Put(new Slot(BT_BAGLIST, 2), server.Items.Create(SmallBag));
            player.Inventory.Put(Slot.InBag(1, 20), server.Items.Create(IronOre, 5));
        });
        run(new StartMoveMultiItemCommand(_ => [move(new Slot(BT_BAGLIST, 1), new Slot(BT_BAGLIST, 2))]));
        // The big bag is number 2 now and has taken its contents along, so the ore is found under
        // the new index and no longer under the old one.
        Assert.Equal<uint?>([null, IronOre], [onClient(Slot.InBag(1, 20))?.id, onClient(Slot.InBag(2, 20))?.id]);
    }

    [Fact]
    public void A_request_is_dropped_while_the_hero_is_behind_the_account()
    {
        arrange(player => player.Inventory.Put(Slot.InBag(0, 9), server.Items.Create(IronOre, 5)));
        // Only the client's account version goes up, so the hero's version is one behind, as it is
        // while a change is still on its way to him.
        character.item.version++;
        run(new DropItemCommand(new(bagItem(9)!), 2));
        Assert.Equal("操作过快，请稍候再试", lastToast);
        character.item.version--;
        run(new DropItemCommand(new(bagItem(9)!), 1));
        // Only the second drop counts: 5 - 1 = 4. Had the first one gone through too, 2 would be
        // left.
        Assert.Equal(4u, bagItem(9)!.count);
    }

    [Fact]
    public void A_lost_answer_neither_pays_twice_nor_blocks_the_queue()
    {
        needExtras();
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 5000));
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_VCASH, 300));
        List<int> codes = [];
        // Other events add nothing, so the list holds one code for each purchase event in the
        // order of arrival.
        EventModule.getInstance().dispatchCenter += e => codes.AddRange(e is BuyCommodityEvent bought ? [bought.code] : []);
        var isCut = false;
        server.Received += cut;
        refuse(CS_GETTALENTDATA_REQ); // its answer has no code, so the first reconnect gets stuck and a second one follows
        foreach (Command command in (Command[])
            [buy(), new VoucherBuyCommodityCommand(MONTH_CARD, text => Assert.Equal("购买成功", text)), new GetShopBuyDataCommand(MATERIAL_SHOP, showToast: false)])
        {
            // Arms the cut again: the next request that reaches the server closes the connection,
            // after it was received and before the client can go on with the answer.
            isCut = false;
            AssetsCommandModule.getInstance().addCommand(command);
            // The sign-out has to be seen first. Otherwise the wait for arrival could look at the
            // old session, in which the hero is still there.
            runUntil(() => isCut && !account.isLogin);
            awaitArrival();
        }
        Assert.Equal([0, 0], codes);
        // One purchase costs 400 gold for 10 ore and the card costs 30 vouchers: 5000 - 400 = 4600
        // and 300 - 30 = 270. A request paid twice would show as 20 ore and 4200 gold, or as 240
        // vouchers.
        Assert.Equal((10, 4600, 270), (owned(IronOre), gold, account.userData.vcash));

        // Once more, and then again with a lost request: that one is a purchase of its own, and doesn't get the answer of the one before.
        isCut = true;
        // With isCut set, the handler does nothing from here on. The second round closes the
        // session right after queueing, before the request has gone through.
        foreach (var isLost in (bool[])[false, true])
        {
            AssetsCommandModule.getInstance().addCommand(buy());
            if (isLost)
                session.close();
            runUntil(() => !AssetsCommandModule.getInstance().hasCommand());
            awaitArrival();
        }
        Assert.Equal([0, 0, 0, 0], codes);
        // Both purchases count: 10 + 2 * 10 = 30 ore and 4600 - 2 * 400 = 3800 gold. If the second
        // had been given the answer of the first, there would be 20 ore and 4200 gold.
        Assert.Equal((30, 3800), (owned(IronOre), gold));

        static Command buy() => new BuyShopCommodityCommand((byte)SHOP_TYPE.ST_REGULAR, MATERIAL_SHOP, 1, 1);

        // Stays subscribed for the whole test, so the flag is what limits it to one cut for each
        // arming. Requests of the reconnect itself pass.
        void cut(ushort request)
        {
            if (isCut)
                return;
            isCut = true;
            session.close();
        }
    }

    [Fact]
    public void Using_a_gift_opens_it_and_queues_a_popup_with_its_contents()
    {
        arrange(player => player.Inventory.Put(Slot.InBag(0, 9), server.Items.Create(Gift)));
        act(ActionType.AT_USE_ITEM, new() { useItem = new() { pos = 9 } });
        Assert.Equal(0, hero.asHero().bag.getItemSum(Gift));
        // Exactly one popup must be queued, and it must list at least one item.
        Assert.NotEmpty(Assert.Single(character.item.uiRewardDataList).rewardData.itemList);
    }

    [Fact]
    public void A_refused_curse_stone_is_reported()
    {
        int? code = null;
        // Other events give null here, so the code stays open until the first curse stone event
        // and later ones don't overwrite it.
        EventModule.getInstance().dispatchCenter += e => code ??= (e as FinishCurseStoneEvent)?.errCode;
        arrange(player => player.Inventory.Put(Slot.InBag(0, 9), server.Items.Create(IronOre)));
        // The same piece of ore is given for both arguments, a request the server has to refuse.
        run(new CurseStoneCommand(new(bagItem(9)!), new(bagItem(9)!)));
        Assert.Equal(Refusal.Failed, code);
    }

    [Fact]
    public void A_bought_hat_raises_an_attribute()
    {
        const int CROWN = 1;
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_MCASH, 300));
        // Taken before the purchase, so that the difference of 2 covers buying and wearing the hat
        // together.
        long before = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.STRENGTH);
        run(new BuyFashionCommand(CROWN, costType: 0));
        run(new SaveEquipFashionDataCommand([new(FASHION_SLOT_TYPE.FST_HEAD) { fashionID = CROWN }]));
        Assert.True(hero.fashionControl.hasFashionForever(CROWN));
        Assert.Equal(before + 2, hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.STRENGTH));
    }

    [Fact]
    public void Another_player_on_the_floor_sees_a_trial_cloak_until_it_expires()
    {
        const int CLOAK = 4;
        goToFloor(1);
        var bob = addPeer("bob").GoTo(ScriptedPeer.Camp());
        // The cloak goes straight into the other player's inventory. He then uses and wears it by
        // requests of his own, and joins the battle only after that, so the client has to learn of
        // the cloak from his arrival.
        server.Transact(() => bob.Player.Inventory.Put(Slot.InBag(0, 9), server.Items.Create(TrialCloak)));
        bob.Ask<P_SC_UseFashionItem_Ack>(new P_CS_UseFashionItem_Req { pos = 9 });
        bob.Ask<P_SC_EquipFashion_Ack>(
            new P_CS_EquipFashion_Req { equipFashionList = [new(FASHION_SLOT_TYPE.FST_DORSUM) { fashionID = CLOAK }] });
        bob.Join(battle.id);
        settle();

        var seen = heroOf(bob).fashionControl;
        Assert.True(seen.isEquiped(CLOAK));
        // The reference to the fashion control is kept, so the client's view of the same hero has
        // to change while he stays on the floor.
        server.Clock.Date += TimeSpan.FromDays(7);
        runUntil(() => !seen.isEquiped(CLOAK));
    }

    [Fact]
    public void Random_requests_keep_client_hero_and_server_equal()
    {
        HashSet<Type> succeeded = [];
        for (var i = 0; i < 3000; i++)
        {
            // Fresh goods come at rounds 0, 300, 600 and so on, ten times in all, because the
            // requests use them up.
            if (i % 300 == 0)
                arrange(restock);

            (Dictionary<uint, long> before, int version) = (stored(belongings), character.item.version);
            (Command command, (uint ID, long Count)[] effect) = randomRequest();
            AssetsCommandModule.getInstance().addCommand(command);
            // An empty queue isn't enough: the hero can still be behind the account, and the next
            // request would be dropped.
            runUntil(() => !AssetsCommandModule.getInstance().hasCommand() && hero.itemVersion == character.item.version);

            // A new version marks a request that succeeded, and only then is its effect expected.
            // After a refusal, the counts have to be the same as before.
            if (character.item.version != version)
            {
                succeeded.Add(command.GetType());
                // An id may occur more than once in an effect; the amounts add up.
                foreach ((uint id, long count) in effect)
                    before[id] = before.GetValueOrDefault(id) + count;
            }
            Assert.Equal(describe(before), describe(stored(belongings)));
        }

        settle();
        // randomRequest makes 13 types of commands, and each must have succeeded at least once.
        // Otherwise the comparison would say nothing about it. Adding a type there changes this
        // number.
        Assert.Equal(13, succeeded.Count);
        // Gold is held in three places: the server's wallet, the hero and the account. Two
        // comparisons tie all three together.
        Assert.Equal(stored(player => player.Wallet[CHARACTER_CASH_TYPE.CCT_GCASH]), hero.asHero().charDetailData.gcash);
        Assert.Equal(character.getCharDetailData().gcash, hero.asHero().charDetailData.gcash);
        // The counts can't show a wrong position or a changed attribute, so each place is compared
        // by its bytes here.
        Assert.All(allPlaces(), slot =>
            Assert.Equal(bytesOf(stored(player => player.Inventory.Find(slot))), bytesOf(onClient(slot))));
    }

    private static MoveItemData move(Slot from, Slot to) =>
        new((byte)from.Type, from.BagIndex, from.Pos, (byte)to.Type, to.BagIndex, to.Pos);

    /// <summary>
    /// An empty place gives null on both sides and so compares as equal.
    /// </summary>
    private static byte[]? bytesOf(Item? item) => item == null ? null : Wire.Write(item);

    /// <summary>
    /// Leaves out zeros, so an item that is used up reads the same as one that was never there, and
    /// sorts by id, so the order in which entries were added doesn't matter.
    /// </summary>
    private static string describe(Dictionary<uint, long> counts) =>
        string.Join(' ', counts.Where(sum => sum.Value != 0).OrderBy(sum => sum.Key));

    /// <summary>
    /// Adds up the counts of each id over all containers, so moving or splitting a stack changes
    /// nothing. Gold goes in under the key 0.
    /// </summary>
    private static Dictionary<uint, long> belongings(Player player)
    {
        var counts = Enum.GetValues<BAG_TYPE>().SelectMany(player.Inventory.In).AggregateBy(
            item => item.id, 0L, (sum, item) => sum + item.count).ToDictionary();
        counts[GOLD] = player.Wallet[CHARACTER_CASH_TYPE.CCT_GCASH];
        return counts;
    }

    /// <summary>Every place that can exist, and a few that can't.</summary>
    private static IEnumerable<Slot> allPlaces() =>
    [
        .. from bag in Enumerable.Range(0, 6) from pos in Enumerable.Range(0, 25) select Slot.InBag(bag, pos),
        .. Enumerable.Range(0, 11).Select(pos => new Slot(BT_EQUIP, pos)),
        .. Enumerable.Range(0, 6).Select(pos => new Slot(BT_BAGLIST, pos)),
        .. Enumerable.Range(0, 73).Select(pos => new Slot(BT_WAREHOUSE, pos)),
        .. Enumerable.Range(0, 4).Select(pos => new Slot(BT_WAREHOUSEBAG, pos)),
    ];

    /// <summary>
    /// For a bag in the bag list, Pos is the index of the bag, not a position inside one. The last
    /// case takes the positions of warehouse bags.
    /// </summary>
    private static Item? onClient(Slot slot) => slot.Type switch
    {
        BT_BAG => hero.asHero().bag.getBagByIndex(slot.BagIndex)?.getItem(slot.Pos),
        BT_EQUIP => hero.equip.getEquip((EQUIP_SLOT_TYPE)slot.Pos),
        BT_BAGLIST => hero.asHero().bag.getBagByIndex(slot.Pos)?.getFromItem(),
        BT_WAREHOUSE => account.warehouseControl.findItemByPos(slot.Pos),
        _ => account.warehouseControl.findBagByPos(slot.Pos),
    };

    /// <summary>
    /// Turns costs into effects, so the amounts become negative. No costs at all, as when the table
    /// has no row for a next level, give an empty list.
    /// </summary>
    private static (uint, long)[] priceOf(List<CostDetail>? costs) =>
    [
        .. from cost in costs ?? []
           let isGold = cost.costItemType == (int)DRAWING_FORGE_COST_TYPE.DFCT_GCASH
           select (isGold ? GOLD : (uint)cost.costItem, -(long)cost.costItemCount),
    ];

    private static (uint, long)[] proceedsOf(Item item, int count)
    {
        var sale = new RecoveryData();
        // The count can be 0 or -1 here, and a cast of -1 to uint would give 4294967295 pieces.
        sale.setData(item, (uint)Math.Max(count, 1));
        RecoveryRewardData reward = sale.rewardData;
        return [(item.id, -count), (GOLD, reward.gCash), .. reward.rewardItems.Select(line => (line.itemInfo!.id, (long)line.count))];
    }

    private void restock(Player player)
    {
        player.Detail.level = 30;
        player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 200_000);
        // The big bag is added only while there is none, so a bag that has been moved or changed
        // since isn't overwritten.
        if (player.Inventory.Capacity(1) == 0)
            player.Inventory.Put(new Slot(BT_BAGLIST, 1), server.Items.Create(BigBag));

        List<Item> stock =
        [
            server.Items.Create(EmberDust, 400), server.Items.Create(Salt, 20), server.Items.Create(WolfPelt, 60),
            server.Items.Create(Potion, 7), server.Items.Create(SmallBag), Equipment(server.Items, WardenArmor, isCursed: true),
            .. new[] { WardenSword, WardenShield, Greatsword, Greatsword, KnightSword, KnightSword, Necklace }
                .Select(id => Equipment(server.Items, id)),
        ];
        // Where is evaluated as the loop goes, so each item is checked against an inventory that
        // already holds the ones before it. What doesn't fit is left out.
        foreach (Item item in stock.Where(player.Inventory.CanAdd))
            player.Inventory.Add(item);
    }

    /// <summary>
    /// Needs at least one choice, since GetItems throws on an empty array.
    /// </summary>
    private T pick<T>(IEnumerable<T> choices) => m_random.GetItems(choices.ToArray(), 1)[0];

    /// <summary>Returns a random, often invalid request for existing items, and its expected effect if it succeeds.</summary>
    private (Command, (uint, long)[]) randomRequest()
    {
        // Items are picked from the client's copy, so a request refers to something the client
        // really shows. There must be at least one piece of equipment among them, or the pick
        // below fails.
        Slot[] filled = [.. allPlaces().Where(slot => onClient(slot) != null)];
        Slot[] pieces = [.. filled.Where(slot => onClient(slot)!.isType(ITEM_TYPE.IT_EQUIP))];
        (Slot any, Slot a, Slot b) = (pick(filled), pick(pieces), pick(pieces));
        (Item item, Item piece, Item other) = (onClient(any)!, onClient(a)!, onClient(b)!);
        var level = (uint)piece.body.equip.level;
        // Gives -1 to 3, so that counts that are zero, negative or larger than the stack occur
        // too.
        int count = m_random.Next(-1, 4);
        var replacingCosts = ReplaceAttrCostInfoReader.getInstance().getItem(level)!.attrCostList;
        // One of the slots the rule of the piece allows, so that wearing it has a fair chance of
        // success.
        var wornAt = (EQUIP_SLOT_TYPE)pick(piece.getGenerateInfo().slot1);
        // 13 of the 26 numbers are moves: 13 to 16 between filled places, 17 to 19 onto the body,
        // 20 to 25 to any place, real or not. Each arm pairs the command with what it changes if
        // it succeeds; moves and changes to a piece without a price give an empty list. Buying
        // with a count of 2, for example, expects 800 gold less and 20 ore more.
        return m_random.Next(26) switch
        {
            0 => (new DropItemCommand(new(item), count), [(item.id, -count)]),
            1 => (new ArrangeBagCommand((byte)pick([BT_BAGLIST, BT_WAREHOUSEBAG]), count), []),
            2 => (new LockEquipCommand(new(piece), count < 0), []),
            3 => (new ForgeEquipCommand(drawingID: 1), [(GOLD, -800), (WolfPelt, -10), (Necklace, 1)]),
            4 or 5 => (new IntensifyEquipCommand(new(piece)),
                priceOf(AffixLevelUpReader.getInstance().getItem(piece.getAffix()?.level ?? 0)?.costs)),
            6 => (new InheritEquipCommand(new(piece), new(other)), []),
            7 => (new ImproveAttrCommand(new(piece), count),
                priceOf(ReplacePresetAttrCostInfoReader.getInstance().getItem(level)!.costList)),
            8 => (new PurifyEquipCommand(new(piece)),
                priceOf(PurifyEquipCostInfoReader.getInstance().getItem(level)!.costList)),
            9 => (new ReplaceEquipAttrCommand(new(piece), 0, new(other), oldInfo: null),
                [(other.id, -1), (GOLD, -replacingCosts.ElementAtOrDefault(piece.getQuality() - 1))]),
            10 => (new ReplaceEquipAttrConfirmCommand(isReplace: count > 0), []),
            11 => (new BuyShopCommodityCommand((byte)SHOP_TYPE.ST_REGULAR, MATERIAL_SHOP, goodsID: 1, (uint)count),
                [(GOLD, -400L * count), (IronOre, 10L * count)]),
            12 => (new RecoverEquipCommand(new(item, BT_BAG), (uint)count), proceedsOf(item, count)),
            < 17 => (new StartMoveMultiItemCommand(_ => [move(any, pick(filled))]), []),
            < 20 => (new StartMoveMultiItemCommand(_ => [move(a, Slot.Worn(wornAt))]), []),
            _ => (new StartMoveMultiItemCommand(_ => [move(any, pick(allPlaces()))]), []),
        };
    }
}
