/*
 * Reaches the tips in two ways: the gift by tapping its slot in the opened bag, the amulet by
 * calling BagUIUtils.showTip directly. Each button is then judged by whether its panel under the
 * bag screen is active in the tree.
 */
using brav.ui;
using brav.vrk.item;
using game.ui.uidata.bag;
using LocalServer.Game;

namespace Game.Tests.ui.screens.tip;

/// <summary>The buttons on tips that lead to a panel of the bag screen.</summary>
public sealed class TipButtonTests : BagScreenFixture
{
    private const string TIPS = UIPaths.TIP + "/Container/Anchor/";

    [Fact]
    public void The_use_button_of_a_gift_opens_its_choices()
    {
        const int CHOICE_GIFT = 2602;
        // The gift is given before the bag opens, in the slot that bagSlot(0) taps below.
        give(Slot.InBag(0, 0), CHOICE_GIFT);
        openBag();
        tap(bagSlot(0));
        tap(TIPS + "ItemUseTips/Anchor/Info/Container/useButton");
        Assert.True(node(SCREEN + "OptGiftPanel").ActiveInTree);
    }

    [Fact]
    public void The_buttons_of_an_amulet_open_their_panels()
    {
        var amulet = ItemManager.createAmuletChipItem(SampleItems.LampAmulet, level: 1, battle.randomGenerator)!;
        openBag(BagUIData.DetailType.Amulet);
        foreach (var (button, panel) in ((string, string)[])[
            ("amuletReAttr", "AmuletReAttrPanel"), ("amuletReSlot", "AmuletReSlotPanel"), ("amuletUpLevel", "AmuletUpLevelPanel")])
        {
            // The tip is shown anew for each button, so no round depends on whether the last tap
            // left it open.
            BagUIUtils.showTip(Tip.Amulet, amulet, TipSample.position, hero, "");
            tap($"{TIPS}AmuletTips/Anchor/Info/amuletButtons/{button}");
            Assert.True(node(SCREEN + panel).ActiveInTree);
        }
    }
}
