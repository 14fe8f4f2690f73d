using brav.core;
using brav.ui;
using brav.vrk.amulet;
using brav.vrk.item.command;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static ProtoC.BAG_TYPE;

namespace Game.Tests.ui.screens.bag;

/// <summary>Presses that come before the server has answered the first.</summary>
public sealed class QuickPressTests : BagScreenFixture
{
    private const int RED_CHIP = 3101;
    private const uint MATERIAL_SHOP = 14;

    [Theory]
    [InlineData(0, false)]
    [InlineData(300, false)]
    [InlineData(300, true)]
    public void Presses_on_different_things_all_count(int roundTrip, bool isCut)
    {
        takeOffChips(roundTrip);
        if (isCut)
        {
            session.close();
            runUntil(() => !isPlaying);
            awaitArrival();
        }
        settle();

        Assert.Equal(0, account.amuletControl.getChipSlotItemCount());
    }

    [Fact]
    public void A_waiting_press_survives_a_stall_of_the_program()
    {
        takeOffChips(roundTrip: 300);
        runUntil(() => character.item.version > hero.itemVersion);
        runFrame(2);
        settle();

        Assert.Equal(0, account.amuletControl.getChipSlotItemCount());
    }

    [Theory]
    [InlineData(100)]
    [InlineData(300)]
    public void The_same_press_counts_again_only_after_the_answer(int roundTrip)
    {
        setBalance(CHARACTER_CASH_TYPE.CCT_GCASH, 10_000);
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        buy();
        var first = AssetsCommandModule.getInstance().getCurrentCommand()!;
        onServerStepped = buy; // in every frame, also that of the answer
        runUntil(() => !AssetsCommandModule.getInstance().hasCommand(first));
        onServerStepped = null;
        runUntil(() => !AssetsCommandModule.getInstance().hasCommand());
        Assert.Equal(10, owned(SampleItems.IronOre));

        buy();
        runUntil(() => !AssetsCommandModule.getInstance().hasCommand());
        buy();
        settle();
        Assert.Equal(30, owned(SampleItems.IronOre));

        static void buy() => Requests.send(new BuyShopCommodityCommand((byte)SHOP_TYPE.ST_REGULAR, MATERIAL_SHOP, goodsID: 1, buyCount: 1));
    }

    private void takeOffChips(int roundTrip)
    {
        wearChips();
        openBag(DetailType.Amulet);
        settle();
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        for (var slot = 0; slot < AmuletControl.CHIP_COUNT; slot++)
        {
            var chip = node($"{SCREEN}{TABS}Amulet/bg/ability/chips/crystal1 ({slot})/slot");
            tap(chip);
            tap(chip);
            runSeconds(0.1f);
        }
    }

    private void wearChips() => arrange(player =>
    {
        for (var slot = 0; slot < AmuletControl.AMULET_COUNT; slot++)
        {
            var amulet = server.Items.CreateAmuletOrChip(SampleItems.LampAmulet, level: 1);
            amulet.body.amulet.chipSlot1 = amulet.body.amulet.chipSlot2 = 0;
            player.Inventory.Put(new Slot(BT_AMULET, slot), amulet);
        }
        for (var slot = 0; slot < AmuletControl.CHIP_COUNT; slot++)
            player.Inventory.Put(new Slot(BT_CHIP, slot), server.Items.CreateAmuletOrChip(RED_CHIP, level: 1));
    });
}
