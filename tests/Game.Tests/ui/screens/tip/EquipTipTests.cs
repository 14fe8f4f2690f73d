/*
 * Follows one generated sword through the equipment tip: scrolling, comparison with the worn
 * weapon, sharing and locking. The steps share one screen and build on each other, so their order
 * matters.
 */
using System.Numerics;
using brav.core;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.item;
using Engine.Widgets;
using game.ui.uidata.bag;
using static ProtoC;

namespace Game.Tests.ui.screens.tip;

public sealed class EquipTipTests : ClientFixture
{
    private const string TIPS = "VRK/TipUI/Container/Anchor/";
    private const string VIEW = TIPS + "EquipmentTips/Anchor/Scroll View";
    private const string WORN = TIPS + "Compare/EquipmentedTips";

    /// <summary>
    /// Opens the tip first, then turns on its share button and its comparison with what the hero
    /// wears.
    /// </summary>
    private static void showTip(Item item)
    {
        BagUIUtils.showItemTip(item, Screen.ToWorld(new Vector2(0, 100)), hero, TipsStringTable.Tip_Wear);
        BagUIUtils.showTipShare(true);
        BagUIUtils.showTipCompare(item, hero, hero);
    }

    [Fact]
    public void A_suit_piece_is_scrolled_compared_shared_and_locked()
    {
        enterCamp();
        var sword = ItemManager.createItemByGenerater(3, battle.randomGenerator)!;
        // The known uuid lets the test find the hero's own item after arrange has changed the
        // stored player; the tips show that item, not this one.
        sword.uuid = "sword";
        arrange(player => player.Inventory.Add(sword));
        var piece = hero.asHero().bag.findItemByUuid(sword.getUuid())!;
        var shares = 0;
        EventModule.getInstance().dispatchCenter += e => shares += e is ShareItemEvent share && share.handle == hero.handle ? 1 : 0;

        showTip(piece);
        var top = node(VIEW).LocalPosition.Y;
        drag(new Vector2(0, -300), new Vector2(0, 200));
        runSeconds(1);
        Assert.True(node(VIEW).ActiveInTree && node(VIEW).LocalPosition.Y > top + 20);
        // Showing the tip again must undo the scrolling, hence the same top as before.
        showTip(piece);
        Assert.Equal(top, node(VIEW).LocalPosition.Y);

        tap(TIPS + "Compare/bg");
        Assert.Contains(hero.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)!.getInfo().name!, text(WORN + "/Anchor/Scroll View/name"));
        // A tap on the worn item's tip closes that tip alone.
        tap(WORN + "/Anchor/Scroll View/name");
        Assert.Equal((false, true), (node(WORN).ActiveInTree, node(VIEW).ActiveInTree));
        tap(TIPS + "Share/Add");
        Assert.Equal(1, shares);

        press(VIEW + "/name/lock");
        // The item is looked up again so that the tip shows its state after locking: the lock
        // button goes off and the unlock button comes on.
        showTip(hero.asHero().bag.findItemByUuid(piece.getUuid())!);
        Assert.Equal((false, true), (node(VIEW + "/name/lock").Active, node(VIEW + "/name/unlock").Active));

        showTip(hero.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)!);
        Assert.False(node(TIPS + "Compare").Active);
    }
}
