using brav.conf;
using brav.ui;
using Engine;
using game.ui.uidata.bag;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;

/// <summary>The base of tests of the bag screen and its details: Ann stands in the camp with nothing worn or carried.</summary>
public abstract class BagScreenFixture : ClientFixture
{
    protected const string SCREEN = UIPaths.BAG + "/";
    protected const string WINDOW = SCREEN + BagUIData.FRAME;
    protected const uint FURNACE = 3;
    protected const uint SOUL_ALTAR = 25;

    /// <param name="keepsOutfit">Keeps the starting equipment and items.</param>
    protected BagScreenFixture(bool keepsOutfit = false)
    {
        foreach (var guide in typeof(GuideFlag).GetFields())
            Config.setGuided(guide.Name);
        enterCamp();
        if (!keepsOutfit)
            arrange(TestPlayers.RemoveOutfit);
    }

    protected static BagUIData? screen => UIModule.getInstance().getUIData<BagUIData>();

    protected static Node bagSlot(int pos) => node($"{WINDOW}Bag/Bag_Bg/Grid/Item ({pos})");

    protected static Node wornSlot(EQUIP_SLOT_TYPE slot) =>
        node($"{SCREEN}Normal/Equipment_Item_{((int)slot < 5 ? 'L' : 'R')}/Grid/EquipmentSlot ({(int)slot % 5})");

    protected void openBag(DetailType detail = DetailType.Normal, BattleUnit? eventUnit = null)
    {
        // A hero that is still landing on a floor can't act.
        runUntil(() => hero.action.testStopAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL));
        UIModule.getInstance().openOverlay(UIPaths.BAG, new BagUIDataParams(detail, eventUnit));
        step(2);
    }

    protected void closeBag() => tap(WINDOW + "Close_Button");

    /// <summary>Adds a new item to a slot on the server.</summary>
    protected void give(Slot slot, int itemID, int count = 1, bool isBound = true) => arrange(player =>
    {
        var item = SampleItems.Create(server.Items, itemID, count);
        item.isBind = isBound;
        player.Inventory.Put(slot, item);
    });

    /// <summary>Puts an unbound item into the hero's bag, as picking it up would.</summary>
    protected void loot(int itemID, int count = 1)
    {
        var item = SampleItems.Create(server.Items, itemID, count);
        item.isBind = false;
        hero.asHero().bag.putItemIntoBagEx(item, BagControl.ANY_BAG);
    }
}
