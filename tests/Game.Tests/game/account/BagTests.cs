using brav.vrk.battle.logic.warehouse;
using brav.vrk.item;
using static ProtoC;
using static ProtoC.BagControl.BagErrorCode;
using Action = ProtoC.Action;

namespace Game.Tests.game.account;

public class BagTests : HeroItemsFixture
{
    [Theory]
    [InlineData(ORE, 8, 2, PileOK, "3x10 - - -")]
    [InlineData(ORE, 8, 5, OK, "3x10 3x3 - -")]
    [InlineData(POTION, 1, 2, PileOK, "4x3 - - -")]
    [InlineData(POTION, 2, 2, ErrorOverCarryCount, "4x3 - - -")]
    [InlineData(POTION, 5, 1, ErrorOverCarryCount, "4x5 - - -")]
    [InlineData(SWORD, 1, 1, OK, "10x1 10x1 - -")]
    public void A_new_item_fills_the_stacks_first(uint id, uint held, uint added, BagControl.BagErrorCode code, string expected)
    {
        fill(0, item(id, held));
        Assert.Equal((code, expected), (bag.putItemIntoBagEx(item(id, added), BagControl.ANY_BAG), contents()));
    }

    [Fact]
    public void Overflow_goes_into_the_next_bag_or_stays_in_the_stack()
    {
        fill(0, item(SWORD), item(SWORD), item(SWORD), item(ORE, 8));
        Item ore = item(ORE, 5);
        Assert.Equal((ErrorFullBag, 3u), (bag.putItemIntoBagEx(ore, BagControl.ANY_BAG), ore.count));

        bag.initBag(2, item(SMALL_BAG));
        Assert.Equal((OK, "3x3 - - -"), (bag.putItemIntoBagEx(ore, BagControl.ANY_BAG), contents(2)));
    }

    [Fact]
    public void What_is_reported_about_a_full_hero_fits_into_a_message()
    {
        for (var slot = 0; slot < BagControl.BAG_CNT; slot++)
        {
            Item sack = item(BIG_BAG);
            sack.body.bag.maxCount = 100;
            bag.initBag(slot, sack);
            fill(slot, [.. Enumerable.Range(0, 100).Select(static _ => item(ORE))]);
        }
        for (var id = 0u; id < 300; id++)
            bag.changeEarnings(new Item { id = id }, 1);

        List<IllegalBagPos> positions = [];
        bag.getIllegalBagPos(positions);
        Assert.Equal((byte.MaxValue, byte.MaxValue), (positions.Count, bag.getEarningsList().Count));
    }

    [Fact]
    public void A_stack_is_bound_if_a_part_of_it_was()
    {
        fill(0, item(ORE, 4, isBind: true), item(ORE, 5, isBind: false));
        bag.exchangeItemInBag(0, 0, 0, 1);
        Assert.Equal(("- 3x9 - -", true), (contents(), bag.findItem(0, 1)!.isBind));
    }

    [Fact]
    public void A_bag_is_equipped_replaced_and_swapped_with_its_contents()
    {
        fill(0, item(BIG_BAG), item(SMALL_BAG), item(ORE));
        Assert.Equal(ErrorInvalidBagSlot, bag.equipBag(0, bag.findItem(0, 0), 0));
        Assert.Equal(ErrorInvalidItem, bag.equipBag(1, bag.findItem(0, 2), 0));
        Assert.Equal(ErrorUnknown, bag.equipBag(1, item(BIG_BAG), 0));
        Assert.Null(bag.getBagByIndex(1));

        Assert.Equal(OK, bag.equipBag(1, bag.findItem(0, 0), 0));
        bag.saveItem(item(SWORD), 1, 5);
        Assert.Equal(ErrorCheckNewBag, bag.equipBag(1, bag.findItem(0, 1), 0));
        bag.exchangeItemInBag(1, 5, 1, 0);
        Assert.Equal(OK, bag.equipBag(1, bag.findItem(0, 1), 0));
        Assert.Equal("- 2x1 3x1 -", contents(0));

        bag.exchangeBag(0, 1);
        Assert.Equal(("10x1 - - -", 1), (contents(0), bag.findFirstItemByID(ORE)!.bagIndex));
    }

    [Theory]
    [InlineData(5, true, "3x1 - - -", -5)]
    [InlineData(7, false, "3x4 3x2 - -", 0)]
    public void Consuming_starts_at_the_named_stack_and_counts_against_the_earnings(int count, bool done, string left, int earned)
    {
        fill(0, item(ORE, 4), item(ORE, 2));
        Assert.Equal((done, left), (bag.reduceItem(0, 1, count), contents()));
        Assert.Equal(earned, bag.getEarningsList().Sum(entry => entry.count));
        Assert.Empty(bag.getEarningsList());
    }

    [Theory]
    [InlineData(false, 2, "3x3 - - -")]
    [InlineData(false, 5, "- - - -")]
    [InlineData(false, 6, "3x5 - - -")]
    [InlineData(false, -1, "3x5 - - -")]
    [InlineData(true, 2, "3x5 - - -")]
    public void Only_unbound_items_in_sufficient_count_can_be_thrown(bool isBind, int count, string left)
    {
        fill(0, item(ORE, 5, isBind));
        bag.throwItem(0, 0, count);
        Assert.Equal(left, contents());
    }

    [Fact]
    public void Arranging_sorts_and_merges_across_the_bags()
    {
        bag.initBag(3, item(SMALL_BAG));
        fill(0, item(ORE, 6), null, item(SWORD), item(POTION, 2));
        fill(3, item(ORE, 6), item(SHIELD), item(ORE, 1, isBind: true));
        bag.arrangeAll();
        Assert.Equal(("3x1 11x1 10x1 4x2", "3x10 3x2 - -"), (contents(0), contents(3)));
    }

    [Theory]
    [InlineData(3, new[] { 0 })]
    [InlineData(2, new[] { 0, 1 })]
    [InlineData(4, new[] { 0, 1 })]
    public void An_empty_position_is_offered_unless_the_stacks_fit_exactly(uint count, int[] positions)
    {
        fill(0, item(ORE, 7));
        Assert.Equal(positions, bag.getBagByIndex(0)!.findValidPosList(item(ORE, count)));
    }

    [Fact]
    public void A_quick_use_slot_counts_and_cools_down_also_after_a_load()
    {
        bag.pickItemEx(item(POTION, 2));
        bag.pickItemEx(item(POTION, 1));
        bag.refreshItemCoolDown(POTION);
        step(battle, frames: 5);

        BagControl loaded = reloaded(hero).asHero().bag;
        Assert.Equal((3, 0.67f), (loaded.getItemQuickUseSlot(0)!.getSum(), loaded.getItemQuickUseSlot(0)!.getCoolDown()));
        Assert.Null(loaded.getItemQuickUseSlot(1)!.getInfo());
        Assert.Equal(BagControl.UseItemErrorCode.ErrorCoolDown, loaded.useItem(0, 0));
    }

    [Fact]
    public void Absurd_actions_neither_throw_nor_change_what_the_hero_owns()
    {
        fill(0, item(ORE, 6), item(SWORD), item(BIG_BAG), item(SMALL_BAG));
        bag.initBag(1, item(BIG_BAG));
        fill(1, item(ORE, 7), item(SHIELD), item(GREATSWORD), item(POTION, 3));
        string owned = belongings();

        var random = new Random(1);
        int[] numbers = [int.MinValue, -1, 0, 0, 1, 1, 2, 3, 4, 4, 5, 9, 10, 255, int.MaxValue];
        ActionType[] types =
        [
            ActionType.AT_WEAR_EQUIP, ActionType.AT_TAKEOFF_EQUIP, ActionType.AT_EXCHANGE_EQUIP, ActionType.AT_EQUIP_BAG,
            ActionType.AT_EXCHANGE_BAG, ActionType.AT_EXCHANGE_ITEM, ActionType.AT_ITEM_CHANGEBAG, ActionType.AT_DISCARD_ITEM,
            ActionType.AT_EQUIP_SKILLITEM, ActionType.AT_EXCHANGE_SKILLITEM, ActionType.AT_EQUIP_SKILL, ActionType.AT_EXCHANGE_SKILL,
        ];
        for (var i = 0; i < 20_000; i++)
        {
            int[] n = random.GetItems(numbers, 3);
            execute(action(random.GetItems(types, 1)[0], everyBody(n[0], n[1], n[2])));
            Assert.Equal(owned, belongings());
        }
    }

    [Fact]
    public void A_smaller_warehouse_bag_needs_the_last_positions_empty()
    {
        var warehouse = new WareHouseControl();
        warehouse.setBag(0, item(BIG_BAG));
        warehouse.setItem(3, item(ORE));
        Assert.Equal(WareHouseErrorCode.ErrorWareHouseBagSlotsLocked, warehouse.checkEquipBag(item(SMALL_BAG), 3));
        Assert.Equal(WareHouseErrorCode.ErrorBagType, warehouse.checkEquipBag(item(ORE), 1));
        Assert.Equal(WareHouseErrorCode.OK, warehouse.checkEquipBag(item(SMALL_BAG), 0));
        warehouse.setItem(4, item(ORE));
        Assert.Equal(WareHouseErrorCode.ErrorEquipWareHouseBag, warehouse.checkEquipBag(item(SMALL_BAG), 0));
    }

    [Fact]
    public void A_popup_keeps_one_entry_for_each_position_and_none_for_experience()
    {
        var items = new ItemControl();
        items.serverRewardData.add(item(ORE, 2));
        items.serverRewardData.add(item(ORE, 5));
        items.serverRewardData.add(
            new RewardItem { type = (byte)REWARD_ITEM_TYPE.RIT_EXP, body = { exp = new() { count = 7 } } });
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, "", refresh: true);
        items.serverRewardData.clear();

        var entry = Assert.Single(items.uiRewardDataList.Dequeue().rewardData.itemList);
        Assert.Equal((ORE, 5), (entry.getItemInfo()!.id, entry.getCount()));
    }

    private static Action.BODY everyBody(int a, int b, int c) => new()
    {
        wearEquip = new() { bagIndex = a, itemPos = b, slot = (byte)c },
        takeOffEquip = new() { slot = (byte)a },
        exchangeEquip = new() { srcSlot = (byte)a, dstSlot = (byte)b },
        equipBag = new() { srcBagIndex = a, itemPos = b, dstBagIndex = c },
        exchangeBag = new() { srcBagIndex = a, dstBagIndex = b },
        exchangeItem = new() { bagIndex = a, srcItemPos = b, dstItemPos = c },
        itemChangeBag = new() { srcBagIndex = a, pos = b, dstBagIndex = c },
        discardItem = new() { bagIndex = a, pos = b },
        equipSkillItem = new() { bagIndex = a, pos = b, slotIndex = c },
        exchangeSkillItem = new() { srcSlotIndex = a, dstSlotIndex = b },
        equipSkill = new() { slotIndex = (byte)a, equipSlotIndex = (byte)b, skillID = (ushort)c },
        exchangeSkill = new() { srcSlotIndex = (byte)a, dstSlotIndex = (byte)b },
    };

    private string belongings()
    {
        List<Item> owned = [.. bag.fetchItems(_ => true), .. Enumerable.Range(0, BagControl.BAG_CNT).Select(slot => bag.bags[slot]?.fromItem).OfType<Item>()];
        foreach (Item worn in hero.equip.items)
            owned.Add(worn);
        return string.Join(
            ' ', owned.AggregateBy(found => found.id, 0L, (sum, found) => sum + found.count).OrderBy(sum => sum.Key));
    }
}
