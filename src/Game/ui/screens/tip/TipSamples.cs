using System.Numerics;
using brav.vrk.congratulation.etc;
using brav.vrk.item;
using Engine.Widgets;
using game.ui.samples;
using game.ui.uidata.handbook;
using game.ui.uidata.talent;

namespace game.ui.uidata.bag;

/// <summary>Shows one tip for the sample player.</summary>
/// <param name="makeData">Gets the hero, who stands in the camp.</param>
public abstract class TipSample(Tip type, Func<BattleUnit, object?> makeData) : ScreenSample
{
    protected const string NAME = UIPaths.TIP + " ";

    public static Vector3 position => Screen.ToWorld(new Vector2(0, 400));

    /// <summary>Opens the tip screen over the camp and returns the hero.</summary>
    public static BattleUnit openScreen()
    {
        var hero = SamplePlayer.inCamp().hero;
        TipInfoModule.getInstance().open(UIPaths.TIP);
        return hero;
    }

    /// <summary>Puts a purified piece of a suit with an affix into the hero's bag: the longest tip there is.</summary>
    public static Item addLongPiece(BattleUnit hero)
    {
        const int SUIT_SWORD = 3;
        var random = hero.getBattle().randomGenerator;
        var swords = Enumerable.InfiniteSequence(0, 1).Select(_ => ItemManager.createItemByGenerater(SUIT_SWORD, random)!);
        var sword = swords.First(static item => item.body.equip is { randomAffixList.Count: > 0, curseEquipEntryList.Count: > 0 });
        sword.uuid = "long piece";
        sword.isBind = true;
        sword.body.equip.curseType = (byte)EQUIP_CURSE_TYPE.ECT_PURIFICATION;
        sword.getAffix()!.level = 12;
        hero.asHero().bag.putItemIntoBagEx(sword, BagControl.ANY_BAG);
        return hero.asHero().bag.findItemByUuid("long piece")!;
    }

    protected static ItemInfo info(uint itemID) => ItemReader.getInstance().getItem(itemID)!;

    protected static Item create(int itemID, BattleUnit hero) => ItemManager.createItem(itemID, hero.getBattle().randomGenerator)!;

    protected override void open()
    {
        var hero = openScreen();
        var data = makeData(hero);
        BagUIUtils.showTip(type, data, position, hero, TipsStringTable.Tip_Wear);
        BagUIUtils.showTipShare(type is Tip.Item or Tip.Equip);
        BagUIUtils.showTipCompare(data as Item, hero, hero);
    }
}

[SampleOf(UIPaths.TIP)]
public sealed class EquipTipSample() : TipSample(Tip.Equip, addLongPiece);

[SampleOf(UIPaths.TIP + " compare")]
public sealed class CompareTipSample : ScreenSample
{
    protected override void open()
    {
        var hero = TipSample.openScreen();
        var piece = TipSample.addLongPiece(hero);
        BagUIUtils.showItemTip(piece, Screen.ToWorld(new Vector2(200, 160)), hero, TipsStringTable.Tip_Wear);
        BagUIUtils.showTipCompare(piece, hero, hero);
        var button = TipInfoModule.getInstance().getUIData<TipUIData>()!.Node.Need("Container/Anchor/Compare/bg");
        Listener.Of(button).Pressed!(button, true);
    }
}

[SampleOf(NAME + "item")]
public sealed class ItemTipSample() : TipSample(Tip.Item, static _ => info(2103));

[SampleOf(NAME + "item-use")]
public sealed class ItemUseTipSample() : TipSample(Tip.ItemUse, static hero => create(2602, hero));

[SampleOf(NAME + "material")]
public sealed class MaterialTipSample() : TipSample(Tip.ForgeMaterial, static _ =>
    new BattleShopControl.ShopLinkData { itemInfo = info(2201), hasLink = true, name = ShopStringTable.REGULARSHOP });

[SampleOf(NAME + "magic-bottle")]
public sealed class MagicBottleTipSample() : TipSample(Tip.MagicBottle, static _ =>
    new Item(info(2701), generaterID: 0) { body = { magicBottle = { level = 3, magicCount = 120 } } });

[SampleOf(NAME + "curse-bottle")]
public sealed class CurseBottleTipSample() : TipSample(Tip.CurseBottle, static hero => create(3201, hero));

[SampleOf(NAME + "skill")]
public sealed class SkillTipSample() : TipSample(Tip.Skill, static _ =>
    new EquipedSkill { id = 11, level = 3, equipSlotIndex = (byte)EQUIP_SLOT_TYPE.EST_MAIN_WEAPON });

[SampleOf(NAME + "ability")]
public sealed class AbilityTipSample() : TipSample(Tip.TaoismAbility, static _ => 0x123);

[SampleOf(NAME + "boss")]
public sealed class BossTipSample() : TipSample(Tip.BossAbility, static _ => new List<uint> { 0x1, 0x23, 0x123, 0x2222, 0x3333 });

[SampleOf(NAME + "gem")]
public sealed class GemTipSample() : TipSample(Tip.Gem, static _ => 0);

[SampleOf(NAME + "attribute")]
public sealed class AttributeTipSample() : TipSample(Tip.Attribute, static _ => BATTLE_ATTRIBUTE_TYPE.STRENGTH);

[SampleOf(NAME + "gas")]
public sealed class GasTipSample() : TipSample(Tip.Moqi, static hero =>
{
    hero.asHero().magicGas.gasTypeList.Add(0);
    return 150;
});

[SampleOf(NAME + "congratulation")]
public sealed class CongratulationTipSample() : TipSample(Tip.Congratulation, static _ =>
    CongratulationInfoReader.getInstance().getAllItem().Values.First().text.getText());

[SampleOf(NAME + "reward")]
public sealed class RewardTipSample() : TipSample(Tip.Reward, static _ => new RewardNameInfo
{
    name = info(1002).name,
    quality = info(1002).quality,
    descType = (byte)REWARD_DESC_TYPE.RDT_EQUIP_CREATE,
    descEquipGenerateID = 4,
});

[SampleOf(NAME + "handbook")]
public sealed class HandBookTipSample() : TipSample(Tip.HandBook, static _ =>
    new HandBookUIData.ItemData { handbookInfo = HandBookInfoReader.getInstance().getHandBookInfoByItemID(1001)! });

[SampleOf(NAME + "block")]
public sealed class BlockTipSample() : TipSample(Tip.Mokuai, static hero =>
{
    var attrs = hero.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)!.body.equip.presetAttrList
        .Select(static attr => new EquipEntry { body = { attribute = new() { attr = attr } } })
        .SelectMany(static entry => (MokuaiAttr[])[new() { generateID = 1, active = 1, attr = entry, grow = 2 }, new() { generateID = 2, attr = entry }]);
    return new Mokuai { id = 4, level = 3, attrs = [.. attrs] };
});

[SampleOf(NAME + "talent")]
public sealed class TalentTipSample() : TipSample(Tip.Talent, static _ =>
    new TalentUIData.TalentTypeData.TalentInfo { treeID = 1, level = 2, talent = TalentTreeInfoReader.getInstance().getItem(1)!.talents[2] });

[SampleOf(NAME + "talent-tree")]
public sealed class TalentTreeTipSample() : TipSample(Tip.TalentTree, static _ =>
    new TalentUIData.TalentTabData { index = 1, unlockItems = HandBookInfoReader.getInstance().getUnlockTreeItemList(2) ?? [] });

[SampleOf(NAME + "affixes")]
public sealed class AffixListTipSample() : TipSample(Tip.AffixList, static _ => AffixGroupReader.getInstance().getItem(1));

[SampleOf(NAME + "curses")]
public sealed class CurseListTipSample() : TipSample(Tip.CurseAttrList, static _ => 1);

[SampleOf(NAME + "amulet")]
public sealed class AmuletTipSample() : TipSample(Tip.Amulet, static hero =>
    ItemManager.createAmuletChipItem(3001, level: 5, hero.getBattle().randomGenerator));

[SampleOf(NAME + "guild-skill")]
public sealed class GuildSkillTipSample() : TipSample(Tip.GuildSkill, static _ =>
{
    SamplePlayer.account.guildControl.selfInfo.mainInfo.skills = [new() { skillIndex = 1, level = 2 }];
    return GuildSkillDetailInfoReader.getInstance().getItem(1);
});

[SampleOf(NAME + "guild-rank")]
public sealed class GuildRankTipSample() : TipSample(Tip.GuildMpRank, static _ => new RaidRankData
{
    guildRealName = "长夜守灯会",
    userList = [new() { nickname = SamplePlayer.NICKNAME }, new() { nickname = "夜行的白鸦" }, new() { nickname = "Lampwright Odalys" }],
});
