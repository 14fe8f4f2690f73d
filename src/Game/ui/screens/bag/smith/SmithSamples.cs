/*
 * Sets up the smith's screens in the bag as samples, most of them with freshly made pieces. open
 * marks the guides as done, starts a battle in the camp, waits for the furnace, opens the bag on
 * the given detail type and hands the detail to fill. There the subclasses call addPiece, addItem
 * and tap, which need the battle and the screen that open has set. The FollowUpSample classes
 * instead name another sample and go on from it.
 */
using brav.conf;
using brav.vrk.battle.logic.equip.e;
using brav.vrk.account.e;
using brav.vrk.item;
using Engine;
using game.ui.samples;
using game.ui.uidata.battle;
using static game.ui.uidata.bag.BagUIData;

namespace game.ui.uidata.bag;

/// <summary>Shows one of the smith's details at the camp's furnace.</summary>
public abstract class SmithSample<TDetail>(DetailType type) : BagScreenSample where TDetail : IBagUIDetail
{
    // Rules that generate equipment.
    protected const int WARDEN_SWORD = 3, GREATSWORD = 5, WARDEN_ARMOR = 112;

    private const uint FURNACE = 3;
    private const int LOADING_FRAMES = 30;

    private SampleBattle m_sample;
    private BagUIData m_screen;
    private int m_itemCount;

    protected sealed override void open()
    {
        // Details such as ImproveAttrUIDetail try to start a first guide when they are shown, so
        // this has to happen before the bag opens.
        foreach (var guide in typeof(GuideFlag).GetFields())
            Config.setGuided(guide.Name);
        m_sample = SamplePlayer.inCamp();

        // The furnace's model, which the piece is shown on, takes a few frames to appear.
        runFrames(LOADING_FRAMES, secondsEach: 0.02f);
        m_screen = openBag(m_sample, new(type, m_sample.battle.unitPool.getUnit(FURNACE)));
        fill(m_screen.getDetail<TDetail>());
    }

    protected abstract void fill(TDetail detail);

    protected void tap(string path) => tap(m_screen.Node.Need(path));

    /// <summary>Puts a piece with an affix into the bag.</summary>
    protected Item addPiece(int rule, byte affixLevel = 3, EQUIP_CURSE_TYPE curse = EQUIP_CURSE_TYPE.ECT_NONE)
    {
        // A purified piece needs curse entries too, so anything but ECT_NONE rolls until there are
        // some, and ECT_NONE until there are none. The rule must be able to bring such a piece
        // with an affix, as the loop has no other end.
        var isCursed = curse != EQUIP_CURSE_TYPE.ECT_NONE;
        Item item;
        do
            item = ItemManager.createItemByGenerater(rule, m_sample.battle.randomGenerator)!;
        while (item.getAffix() == null || isCursed != (item.body.equip.curseEquipEntryList.Count > 0));
        // The roll settles just which entries and affix the piece has. Its curse type, affix level
        // and experience are then overwritten with the state that the sample asks for.
        item.body.equip.curseType = (byte)curse;
        item.getAffix()!.level = affixLevel;
        item.getAffix()!.exp = AffixLevelUpReader.getInstance().getExpByLevel(affixLevel) + 90;
        return add(item);
    }

    protected Item addItem(int itemID) => add(createItem(m_sample, itemID));

    private Item add(Item item)
    {
        // Counts from smith-1 within a sample. Slots know their piece by its uuid, so two pieces
        // must not share one.
        var uuid = $"smith-{++m_itemCount}";
        item.isBind = true;
        item.uuid = uuid;
        m_sample.hero.asHero().bag.putItemIntoBagEx(item, BagControl.ANY_BAG);
        m_screen.setupGrids();
        // The details look up their pieces through getItem as well, so callers get the item as the
        // screen finds it.
        return m_screen.getItem(uuid)!;
    }
}

[SampleOf(UIPaths.BAG + " forge")]
public sealed class ForgeSample() : SmithSample<ForgeEquipUIDetail>(DetailType.ForgeEquip)
{
    protected override void fill(ForgeEquipUIDetail detail) => tap("ForgeEquip/EquipGallery/EquipList/Equip (3)");
}

[SampleOf(UIPaths.BAG + " intensify")]
public sealed class IntensifySample() : SmithSample<IntensifyEquipUIDetail>(DetailType.IntensifyEquip)
{
    protected override void fill(IntensifyEquipUIDetail detail) => detail.quickFillSlot(addPiece(WARDEN_SWORD));
}

[SampleOf(UIPaths.BAG + " inherit")]
public sealed class InheritSample() : SmithSample<InheritEquipUIDetail>(DetailType.InheritEquip)
{
    protected override void fill(InheritEquipUIDetail detail)
    {
        // The first piece has the default affix level 3 and the second 18, so the two levels
        // differ on the screen.
        detail.quickFillSlot(addPiece(GREATSWORD));
        detail.quickFillSlot(addPiece(WARDEN_SWORD, affixLevel: 18));
    }
}

[SampleOf(UIPaths.BAG + " improve")]
public sealed class ImproveSample() : SmithSample<ImproveAttrUIDetail>(DetailType.ImproveAttr)
{
    protected override void fill(ImproveAttrUIDetail detail)
    {
        var piece = addPiece(GREATSWORD);
        // Must be set before the piece goes in, because the limit with the flash bonus and the
        // attention text are worked out then.
        piece.body.equip.isFlash = true;
        detail.quickFillSlot(piece);
    }
}

[SampleOf(UIPaths.BAG + " replace")]
public sealed class ReplaceSample() : SmithSample<ReplaceEquipUIDetail>(DetailType.EquipReplaceAttr)
{
    protected override void fill(ReplaceEquipUIDetail detail)
    {
        detail.quickFillReplaceEquipSlot(addPiece(WARDEN_SWORD));
        detail.quickFillReplaceEquipSlot(addPiece(GREATSWORD));
        tap("ReplaceEquip/Target/InfoList/Info (1)");
    }
}

[SampleOf(UIPaths.BAG + " waiting offer")]
public sealed class WaitingOfferSample() : SmithSample<ReplaceEquipUIDetail>(DetailType.EquipReplaceAttr)
{
    protected override void fill(ReplaceEquipUIDetail detail)
    {
        // The result needs the uuid of a piece in the bag, by which the panel finds the current
        // one. Without the clone, the new affix would land on that piece too, and both sides would
        // read the same.
        var result = ProtoTypeClone(addPiece(WARDEN_SWORD));
        result.body.equip.randomAffixList = addPiece(GREATSWORD, affixLevel: 18).body.equip.randomAffixList;
        EventModule.raise<WaitingOfferEvent>(e => (e.kind, e.result) = (OfferKind.Affix, result));
    }
}

[SampleOf(UIPaths.BAG + " purify")]
public sealed class PurifySample() : SmithSample<PurifyEquipUIDetail>(DetailType.PurifyEquip)
{
    /// <summary>
    /// checkEquip refuses a piece without a curse, so the default of addPiece won't do here.
    /// </summary>
    protected override void fill(PurifyEquipUIDetail detail) => detail.quickFillSlot(addPiece(WARDEN_ARMOR, curse: EQUIP_CURSE_TYPE.ECT_CURSE));
}

[SampleOf(UIPaths.BAG + " curse choice")]
public sealed class ReCurseSample() : SmithSample<ReCurseUIDetail>(DetailType.Normal)
{
    private const int NETHER_STONE = 3301;

    protected override void fill(ReCurseUIDetail detail)
    {
        EventModule.raise<UseCurseStoneEvent>(e => e.item = addItem(NETHER_STONE));
        detail.quickFillSlot(addPiece(WARDEN_ARMOR, curse: EQUIP_CURSE_TYPE.ECT_PURIFICATION));
        // The second armour just lends its entries as the rolled result, though it lies in the bag
        // as well.
        detail.showDoubleCheckPanel(addPiece(WARDEN_ARMOR, curse: EQUIP_CURSE_TYPE.ECT_CURSE).body.equip.curseEquipEntryList);
    }
}

[SampleOf(UIPaths.BAG + " affix")]
public sealed class ReAffixSample() : SmithSample<ReEquipAffixUIDetail>(DetailType.Normal)
{
    private const int CHANCE_STONE = 20001;

    protected override void fill(ReEquipAffixUIDetail detail)
    {
        EventModule.raise<UseAffixStoneEvent>(e => e.item = addItem(CHANCE_STONE));
        detail.quickFillSlot(addPiece(WARDEN_SWORD));
    }
}

/// <summary>
/// The first argument has to match the name that ForgeSample is registered under.
/// </summary>
[SampleOf(UIPaths.BAG + " forge armour")]
public sealed class ForgeArmourSample() : FollowUpSample(UIPaths.BAG + " forge", "ForgeEquip/EquipGallery/TabButton/TabB_Armour");

[SampleOf(UIPaths.BAG + " forge jewellery")]
public sealed class ForgeJewellerySample()
    : FollowUpSample(UIPaths.BAG + " forge", "ForgeEquip/EquipGallery/TabButton/TabB_Jewelry", "ForgeEquip/EquipGallery/EquipList/Equip (0)");

[SampleOf(UIPaths.BAG + " forge items")]
public sealed class ForgeItemsSample()
    : FollowUpSample(UIPaths.BAG + " forge", "ForgeEquip/EquipGallery/TabButton/TabB_Item", "ForgeEquip/EquipGallery/EquipList/Equip (0)");

/// <summary>
/// Fills nothing in, so the detail stays as it opens.
/// </summary>
[SampleOf(UIPaths.BAG + " empty bench")]
public sealed class EmptyBenchSample() : SmithSample<IntensifyEquipUIDetail>(DetailType.IntensifyEquip)
{
    protected override void fill(IntensifyEquipUIDetail detail) { }
}

[SampleOf(UIPaths.BAG + " replace skill")]
public sealed class ReplaceSkillSample() : SmithSample<ReplaceEquipUIDetail>(DetailType.EquipReplaceSkill)
{
    protected override void fill(ReplaceEquipUIDetail detail) => detail.quickFillReplaceEquipSlot(addPiece(WARDEN_SWORD));
}

[SampleOf(UIPaths.BAG + " affix choice")]
public sealed class AffixChoiceSample() : FollowUpSample(UIPaths.BAG + " affix")
{
    protected override void finish(Node screen)
    {
        // The affix of the worn main weapon stands in as the rolled one, so the hero must wear a
        // weapon that has an affix.
        var affix = LocalPlayer.hero!.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)!.getAffix()!;
        screen.Need<BagUIData>().getDetail<ReEquipAffixUIDetail>().showDoubleCheckPanel(affix.affixID, affix.data);
    }
}
