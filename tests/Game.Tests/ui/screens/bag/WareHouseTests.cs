using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static SampleItems;

namespace Game.Tests.ui.screens.bag;

public sealed class WareHouseTests : BagScreenFixture
{
    private const string WAREHOUSE = SCREEN + "WareHouse/Bag_Bg/";

    [Fact]
    public void A_second_character_takes_what_the_first_stored()
    {
        give(Slot.InBag(0, 0), KnightSword);
        openBag(DetailType.WareHouse);
        dragOnto(bagSlot(0), place(7));
        Assert.Null(bagItem(0));

        arrange(player => player.User.Record.unlockList.Add(1));
        run(new CreateCharacterCommand(new CharacterData { characterID = 1, nickname = "bea" }));
        restartClient();
        enterCamp(characterIndex: 1);
        openBag(DetailType.WareHouse);
        doubleTap(place(7));

        Assert.Equal(1, hero.asHero().bag.getItemSum(KnightSword));
        Assert.False(place(7).Need<Sprite>("icon").Enabled);
    }

    [Fact]
    public void Storing_all_materials_goes_on_past_one_that_is_refused()
    {
        give(Slot.InBag(0, 0), IronOre, 5);
        give(Slot.InBag(0, 1), WolfPelt, 2, isBound: false);
        give(Slot.InBag(0, 2), Salt, 3);
        give(Slot.InBag(0, 3), Potion, 4);
        openBag(DetailType.WareHouse);

        tap(WAREHOUSE + "QuickPut");
        runUntil(() => !node(SCREEN + "WareHouse/Lock").Active);

        Assert.Equal([5, 0, 3, 0], ((uint[])[IronOre, WolfPelt, Salt, Potion]).Select(account.warehouseControl.getItemSum));
    }

    [Fact]
    public void A_bought_slot_takes_a_bag_that_adds_a_page()
    {
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 10_000));
        give(new Slot(BAG_TYPE.BT_WAREHOUSEBAG, 0), BigBag);
        give(Slot.InBag(0, 0), BigBag);
        openBag(DetailType.WareHouse);
        var capacity = account.warehouseControl.getMaxCount();

        tap(WAREHOUSE + "Bag_Grid/Bag (3)");
        confirm();
        dragOnto(bagSlot(0), node(WAREHOUSE + "Bag_Grid/Bag (3)"));
        tap(WAREHOUSE + "Shift/right");

        Assert.True(account.warehouseControl.getMaxCount() > capacity);
        Assert.Equal("2/2", text(WAREHOUSE + "PageNumBg/Label"));
    }

    [Fact]
    public void Taking_more_potions_than_the_hero_may_carry_is_refused_with_a_reason()
    {
        const int PILE = 20, LIMIT = 120;
        for (var pos = 0; pos < LIMIT / PILE; pos++)
            give(Slot.InBag(0, pos), Potion, pos == 0 ? PILE - 2 : PILE);
        give(new Slot(BAG_TYPE.BT_WAREHOUSE, 0), Potion, 5);
        openBag(DetailType.WareHouse);
        doubleTap(place(0));
        Assert.Equal("已到达携带上限", toastScreen.Need("info_l/text").Get<Label>()!.Text);
        Assert.Equal(LIMIT, owned(Potion));
    }

    private static Node place(int index) => node($"{WAREHOUSE}Item_Grid/Item ({index})");
}
