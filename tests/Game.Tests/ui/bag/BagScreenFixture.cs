using System.Numerics;
using brav.conf;
using brav.ui;
using brav.vrk.common.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;

/// <summary>The base of tests of the bag screen and its details: Ann stands in the camp with nothing worn or carried.</summary>
public abstract class BagScreenFixture : ClientFixture
{
    protected const string SCREEN = UIPaths.BAG + "/";
    protected const string WINDOW = SCREEN + BagUIData.FRAME;

    /// <param name="keepsOutfit">Leaves her what a new character starts with.</param>
    protected BagScreenFixture(bool keepsOutfit = false)
    {
        foreach (var guide in typeof(GuideFlag).GetFields())
            Config.setGuided(guide.Name);
        enterCamp();
        if (keepsOutfit)
            return;
        arrange(player =>
        {
            foreach (var type in (BAG_TYPE[])[BAG_TYPE.BT_BAG, BAG_TYPE.BT_EQUIP])
                player.Inventory.In(type).ForEach(item => player.Inventory.Remove(new Slot(type, item.bagIndex, item.pos)));
        });
    }

    protected static BagUIData? screen => UIModule.getInstance().getUIData<BagUIData>();

    protected static Node bagSlot(int pos) => node($"{WINDOW}Bag/Bag_Bg/Grid/Item ({pos})");

    protected static Item? bagItem(int pos) => hero.body.hero.bag.findItem(0, pos);

    protected static uint? worn(EQUIP_SLOT_TYPE slot) => hero.equip.getEquip(slot)?.id;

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

    /// <summary>Has the server put a new item somewhere.</summary>
    protected void give(Slot slot, int itemID, int count = 1, bool isBound = true) => arrange(player =>
    {
        var isEquipment = ItemReader.getInstance().getItem((uint)itemID)!.type == (byte)ITEM_TYPE.IT_EQUIP;
        var item = isEquipment ? SampleItems.Equipment(server.Items, itemID) : server.Items.Create(itemID, count);
        item.isBind = isBound;
        player.Inventory.Put(slot, item);
    });

    /// <summary>Puts an unbound item into the hero's bag, as picking it up would.</summary>
    protected void loot(int itemID, int count = 1)
    {
        var item = count == 1 ? SampleItems.Equipment(server.Items, itemID) : server.Items.Create(itemID, count);
        item.isBind = false;
        hero.body.hero.bag.putItemIntoBagEx(item, BagControl.ANY_BAG);
    }

    protected static BattleUnit spawnAltar()
    {
        const uint SOUL_ALTAR = 25;
        var altar = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(SOUL_ALTAR)!);
        altar.open();
        altar.location.enterMap(hero.location.position, minDistance: 0, autoPadding: true);
        return altar;
    }

    protected void doubleTap(Node target)
    {
        tap(target);
        tap(target);
        settle();
        step(20); // or the next tap would count as a double tap too
    }

    protected void dragOnto(Node source, Node target)
    {
        drag(centreOf(source), centreOf(target) - centreOf(source));
        settle();
    }

    protected void confirm()
    {
        tap("VRK/CommitUI/Tip/Button/Commit");
        settle();
    }

    private static Vector2 centreOf(Node target) => Screen.FromWorld(target.WorldPosition);
}
