/*
 * Opens the bag screen in prepared states, each registered under a path that starts with
 * UIPaths.BAG, apart from the drag lesson, which has the tutorial's path. Samples based on
 * BagScreenSample create a player, change the hero's data and then call openBag, so the screen
 * finds the data ready when it opens. Steps that need the screen itself, such as choosing a tab or
 * a slot, come after that. Samples based on FollowUpSample name the path of another sample and
 * carry on from its screen.
 */
using System.Numerics;
using brav.conf;
using brav.vrk.item;
using brav.vrk.pay.e;
using Engine;
using Engine.Widgets;
using game.ui.samples;
using game.ui.uidata.battle;
using game.ui.uidata.taoismCompass;
using game.ui.uidata.tutorial;
using static game.ui.uidata.bag.BagUIData;

namespace game.ui.uidata.bag;

/// <summary>The base of the samples of the bag screen and its details.</summary>
public abstract class BagScreenSample : ScreenSample
{
    /// <summary>Opens the screen for a player who has seen its guides.</summary>
    protected static BagUIData openBag(SampleBattle sample, BagUIDataParams opening)
    {
        // Flags the guides as seen before the screen opens. The compass guide isn't in this list,
        // so CompassTabSample flags it itself.
        string[] guides = [GuideFlag.BAG_GUIDE_ATTR, GuideFlag.BAG_GUIDE_SKILL, GuideFlag.BAG_GUIDE_WAREHOUSE, GuideFlag.BAG_GUIDE_WEAPON];
        foreach (var guide in guides)
            Config.setGuided(guide);
        UIModule.getInstance().openOverlay(UIPaths.BAG, opening);
        return UIModule.getInstance().getUIData<BagUIData>()!;
    }

    /// <summary>
    /// The id has to be one that ItemManager can create, because a null result isn't handled here.
    /// </summary>
    protected static Item createItem(SampleBattle sample, int itemID) => ItemManager.createItem(itemID, sample.battle.randomGenerator)!;
}

[SampleOf(UIPaths.BAG)]
public sealed class BagSample : BagScreenSample
{
    protected override void open()
    {
        var sample = SamplePlayer.inCamp();
        var bags = sample.hero.asHero().bag;
        sample.hero.asHero().attributeIncrease.point = 3;
        bags.initBag(1, createItem(sample, 2001));
        bags.autoSetItemQuickUseSlot(2101);
        bags.autoSetItemQuickUseSlot(2102);
        // Positions 3, 2 and 1 each get a different mark, new, locked and flashing, so that each
        // can be seen by itself. The camp's hero therefore needs items there, and the one at
        // position 1 has to be equipment.
        SamplePlayer.character.newItemCtrl.push(bags.findItem(0, 3));
        bags.findItem(0, 2)!.isLock = true;
        bags.findItem(0, 1)!.body.equip.isFlash = true;
        var screen = openBag(sample, new(DetailType.Normal));
        // Slots belong to the open screen, so the selection can only follow openBag.
        screen.selectSlot(screen.m_bagItem.getItemSlot(0));
    }
}

[SampleOf(UIPaths.BAG + " skills")]
public sealed class BagSkillsSample : BagScreenSample
{
    protected override void open() => openBag(SamplePlayer.inCamp(), new(DetailType.Normal)).tapTab(Tab.Skill);
}

[SampleOf(UIPaths.BAG + " compass")]
public sealed class CompassTabSample : BagScreenSample
{
    protected override void open()
    {
        Config.setGuided(GuideFlag.BAG_GUIDE_COMPASS);
        var sample = SamplePlayer.inCamp();
        CompassSample.setGems(sample.hero.asHero().taoismCompass);
        openBag(sample, new(DetailType.Normal)).tapTab(Tab.Taoism);
    }
}

[SampleOf(UIPaths.BAG + " altar")]
public sealed class SoulAltarSample : BagScreenSample
{
    private const uint SOUL_ALTAR = 25;

    protected override void open()
    {
        var sample = SamplePlayer.onFloor(2);
        var loot = sample.hero.asHero().bag.findItem(0, 0)!;
        // Clears the flag before the item goes into the soul bind slot, so that the slot holds an
        // unbound item.
        loot.isBind = false;
        // This detail also needs the altar, so a unit is added to the floor and passed along with
        // the type.
        var screen = openBag(sample, new(DetailType.SoulAltar, sample.addUnit(SOUL_ALTAR, 2, 2, CAMP_TYPE.CT_NEUTRAL)));
        screen.getDetail<SoulAltarBagUIDetail>().setupSoulBindSlot(loot);
    }
}

[SampleOf(UIPaths.BAG + " warehouse")]
public sealed class WareHouseSample : BagScreenSample
{
    protected override void open()
    {
        var sample = SamplePlayer.inCamp();
        var warehouse = SamplePlayer.account.warehouseControl;
        warehouse.initBag(0, createItem(sample, 2002));
        warehouse.initBag(1, createItem(sample, 2002));
        var pos = 0;
        // Stores clones, because otherwise the hero's bag and the warehouse would hold the same
        // objects, and a change in one would show in the other. The positions run on from 0
        // without gaps.
        foreach (var item in sample.hero.asHero().bag.items)
            warehouse.setItem(pos++, ProtoTypeClone(item));
        openBag(sample, new(DetailType.WareHouse));
    }
}

[SampleOf(UIPaths.BAG + " gift")]
public sealed class OptGiftSample : BagScreenSample
{
    protected override void open()
    {
        var sample = SamplePlayer.inCamp();
        openBag(sample, new(DetailType.Normal));
        // The gift is named by an event after the bag has opened, not by the opening parameters.
        // The hero has to own an item of this type, because the result is used without a null
        // check.
        EventModule.raise<OpenOptGiftEvent>(e => e.optGiftItem = sample.hero.asHero().bag.findFirstItemByType(ITEM_TYPE.IT_OPTGIFT)!);
    }
}

/// <summary>
/// The path has to match the one that CompassTabSample is registered with, suffix included.
/// </summary>
[SampleOf(UIPaths.BAG + " patterns")]
public sealed class CompassPatternsSample() : FollowUpSample(UIPaths.BAG + " compass", BagUIData.TABS + "TaoismCompass/GuideButton");

[SampleOf(UIPaths.BAG + " bin")]
public sealed class DiscardBinSample() : FollowUpSample(UIPaths.BAG)
{
    protected override void finish(Node screen)
    {
        // A copy, because the screen hides its bin in every frame in which nothing is dragged.
        var bin = screen.Need("Container/Rolebginfo_Bg/Bin");
        bin.Clone(bin.Parent).Active = true;
    }
}

[SampleOf(UIPaths.BAG + " discard count")]
public sealed class DiscardCountSample() : FollowUpSample(UIPaths.BAG)
{
    protected override void finish(Node screen)
    {
        // Takes a stack of more than one, since a single item can't be divided. First throws if
        // the hero has no such stack.
        var potions = LocalPlayer.hero!.asHero().bag.fetchItems(static item => item.count > 1).First();
        // The commit does nothing, so the sample never changes the stack.
        new DivideTips(screen.Need("Container/Rolebginfo_Bg/Tips/DivideTips")).show(potions, onCommit: static _ => { });
    }
}

[SampleOf(UIPaths.TUTORIAL)]
public sealed class DragLessonSample : BagScreenSample
{
    protected override void open()
    {
        var screen = openBag(SamplePlayer.inCamp(), new(DetailType.Normal)).Node;
        var piece = screen.Need("Container/Rolebginfo_Bg/Bag/Bag_Bg/Grid/Item (0)");
        var lesson = new TutorialUIData.TutorialUIDataParams();
        // The lesson drags the item in the first slot to the area that puts equipment on. Both
        // ends are nodes of the open bag, which is why the bag has to be opened first.
        lesson.setDrag(piece, piece.Need<Sprite>("icon"), Vector3.One, screen.Need<Widget>("Normal/AutoWearEquipArea"), dropIcon: null);
        TipInfoModule.getInstance().open(UIPaths.TUTORIAL);
        // The lesson is handed over after opening, because open gets only the path. The screen
        // therefore has to exist as soon as open returns.
        TipInfoModule.getInstance().getUIData<TutorialUIData>()!.showTutorial(lesson);
    }
}
