/*
 * Opens the bag's amulet tab in the states that the samples show. openAmulets fills the sample
 * account with worn and spare items before it opens the bag, and most samples then tap a button on
 * that screen or open a panel through openOperation. The last two name an earlier sample and add
 * one more tap to it.
 */
using brav.vrk.amulet;
using brav.vrk.item;
using game.ui.samples;
using static game.ui.uidata.bag.BagUIData.AmuletBagUIDetail;

namespace game.ui.uidata.bag;

/// <summary>The amulet tab of a player who wears a full link and has more in the bags.</summary>
public abstract class AmuletScreenSample : BagScreenSample
{
    private const int LAMP_AMULET = 3001;
    private const int RED_CHIP = 3101;
    private const int SPARE_COUNT = 14;

    /// <summary>
    /// Read again at each use, so it follows the account that SamplePlayer holds at that time.
    /// </summary>
    protected static AmuletControl owned => SamplePlayer.account.amuletControl;

    protected static BagUIData openAmulets()
    {
        // Comes first, because add rolls its items with this sample's random generator.
        var sample = SamplePlayer.inCamp();
        owned.amuletExp = 1280;
        owned.amuletFragment = 365;
        owned.copyAmuletLotteryData(new() { count = 2, time = time.now(), activation = [new() { count = 1, takenTime = time.now() }] });
        for (var i = 0; i < AmuletControl.AMULET_COUNT; i++)
        {
            // ID, level and position rise together: for i = 1 the amulet is 3002 at level 4 in
            // position 1, and its three sockets all get the value 1.
            var amulet = add(LAMP_AMULET + i, level: 3 + i, pos: i).body.amulet;
            amulet.chipSlot1 = amulet.chipSlot2 = amulet.chipSlot3 = i;
        }
        // The whole-number division gives the chips of one amulet the same ID. If an amulet takes
        // 3, positions 0 to 2 get 3101 and position 3 starts with 3102.
        for (var i = 0; i < AmuletControl.CHIP_COUNT; i++)
            add(RED_CHIP + (i / AmuletControl.CHIPS_PER_AMULET), level: 3, pos: i);
        for (var i = 0; i < SPARE_COUNT; i++)
        {
            // Two IDs alternate and the levels run from 1 to 4. Only i = 3 is locked, which is
            // 3002 at level 4.
            add(LAMP_AMULET + (i % 2), level: 1 + (i % 4), AmuletControl.FIRST_BAG_POS + i).isLock = i == 3;
            // Stacks hold 1 to 5 chips: i = 4 gives five of 3102 at level 1.
            add(RED_CHIP + (i % 3), level: 1 + (i % 4), AmuletControl.FIRST_BAG_POS + i).count = (uint)(1 + (i % 5));
        }

        // The bag opens on its normal view and is then switched, so the callers get a screen whose
        // amulet tab can be tapped.
        var screen = openBag(sample, new(BagUIData.DetailType.Normal));
        screen.changeDetailType(BagUIData.DetailType.Amulet, 0);
        return screen;

        Item add(int itemID, int level, int pos)
        {
            // The uuid joins ID and position, because neither is unique alone: an amulet and a
            // chip both take position 0, as 3001-0 and 3101-0.
            var item = ItemManager.createAmuletChipItem(itemID, (byte)level, sample.battle.randomGenerator)!;
            item.pos = pos;
            item.count = 1;
            item.uuid = $"{itemID}-{pos}";
            owned.place(item);
            return item;
        }
    }

    protected static void click(BagUIData screen, string path) => tap(screen.Node.Need(path));

    protected static void openOperation(DoubleClickType type)
    {
        // Has to come before the lookups below, which expect a worn item at index 0. Only
        // ChipUpOrder works on a chip.
        openAmulets();
        var isChip = type == DoubleClickType.ChipUpOrder;
        AmuletUIUtils.openPanel(type, isChip ? owned.getChip(0) : owned.getAmuletByAmuletIndex(0));
    }
}

[SampleOf(UIPaths.BAG + " amulets")]
public sealed class AmuletTabSample : AmuletScreenSample
{
    protected override void open() => openAmulets();
}

[SampleOf(UIPaths.BAG + " no amulets")]
public sealed class NoAmuletsSample : BagScreenSample
{
    /// <summary>
    /// Skips openAmulets, so the tab is drawn without the items that it would add.
    /// </summary>
    protected override void open() =>
        openBag(SamplePlayer.inCamp(), new(BagUIData.DetailType.Normal)).changeDetailType(BagUIData.DetailType.Amulet, 0);
}

[SampleOf(UIPaths.BAG + " amulet decompose")]
public sealed class AmuletDecomposeSample : AmuletScreenSample
{
    /// <summary>
    /// The button toggles selection mode, so one tap turns it on with nothing selected yet.
    /// </summary>
    protected override void open() => click(openAmulets(), "AmuletBag/amuletBag/Bag_Bg/FenJie/BtnGrid/BreakButton");
}

[SampleOf(UIPaths.BAG + " amulet links")]
public sealed class AmuletLinksSample : AmuletScreenSample
{
    protected override void open() => click(openAmulets(), BagUIData.TABS + "Amulet/buttonGrid/infor");
}

[SampleOf(UIPaths.BAG + " amulet lottery")]
public sealed class AmuletLotterySample : AmuletScreenSample
{
    protected override void open() => click(openAmulets(), BagUIData.TABS + "Amulet/buttonGrid/lottery");
}

[SampleOf(UIPaths.BAG + " amulet attribute")]
public sealed class AmuletReAttrSample : AmuletScreenSample
{
    protected override void open() => openOperation(DoubleClickType.ReAttr);
}

[SampleOf(UIPaths.BAG + " amulet sockets")]
public sealed class AmuletReSlotSample : AmuletScreenSample
{
    protected override void open() => openOperation(DoubleClickType.ReSlot);
}

[SampleOf(UIPaths.BAG + " amulet level")]
public sealed class AmuletUpLevelSample : AmuletScreenSample
{
    protected override void open() => openOperation(DoubleClickType.AmuletUpLevel);
}

[SampleOf(UIPaths.BAG + " amulet chips")]
public sealed class AmuletChipUpOrderSample : AmuletScreenSample
{
    protected override void open() => openOperation(DoubleClickType.ChipUpOrder);
}

/// <summary>
/// Finds its starting point by name, so a new name for that sample has to be copied here.
/// </summary>
[SampleOf(UIPaths.BAG + " amulet menu")]
public sealed class AmuletMenuSample() : FollowUpSample(UIPaths.BAG + " amulets", BagUIData.TABS + "Amulet/bg/amulet/amuletSlot1/button");

[SampleOf(UIPaths.BAG + " amulet pool")]
public sealed class AmuletPoolSample() : FollowUpSample(UIPaths.BAG + " amulet lottery", "AmuletLotteryPanel/Info_Button");
