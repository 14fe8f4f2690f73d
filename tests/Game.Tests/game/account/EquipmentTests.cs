using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;
using static ProtoC.EquipControl;

namespace Game.Tests.game.account;

public class EquipmentTests : HeroItemsFixture
{
    [Fact]
    public void A_two_handed_sword_replaces_sword_and_shield()
    {
        fill(0, item(SWORD), item(SHIELD), item(GREATSWORD));
        wear(0, EST_ASSISTANT_WEAPON);
        Assert.Equal((SWORD, 1), (hero.equip.getEquip(EST_MAIN_WEAPON)!.id, armorOf(hero)));
        wear(1, EST_ASSISTANT_WEAPON);
        Assert.Equal(11 + SUIT_ARMOR, armorOf(hero));
        Assert.Equal(11 + SUIT_ARMOR, armorOf(reloaded(hero)));

        wear(2, EST_MAIN_WEAPON);
        Assert.Equal(("10x1 11x1 - -", 0), (contents(), armorOf(hero)));
        Assert.Equal(WEAPON_CHANGED, reloaded(hero).equip.startBattleWeapon);
    }

    [Theory]
    [InlineData(ORE, EST_HEAD, WearErrorCode.ErrorNotEquip)]
    [InlineData(SHIELD, EST_MAIN_WEAPON, WearErrorCode.ErrorSlot)]
    [InlineData(GREATSWORD, EST_MAIN_WEAPON, WearErrorCode.ErrorBagFull)]
    [InlineData(SWORD, EST_MAIN_WEAPON, WearErrorCode.OK)]
    public void With_a_full_bag_only_one_item_can_come_off(uint id, EQUIP_SLOT_TYPE slot, WearErrorCode code)
    {
        hero.equip.setItem(EST_MAIN_WEAPON, item(SWORD));
        hero.equip.setItem(EST_ASSISTANT_WEAPON, item(SHIELD));
        fill(0, item(id), item(ORE), item(ORE), item(ORE));
        Assert.Equal((code, $"{id}x1 3x1 3x1 3x1"), (hero.equip.wearEquip(slot, bag.findItem(0, 0), 0), contents()));
    }

    [Fact]
    public void Wearing_fails_without_loss_if_the_bag_refuses_the_replaced_item()
    {
        hero.equip.setItem(EST_ASSISTANT_WEAPON, item(SHIELD));
        item(SHIELD).getInfo().carryCount = 0;
        fill(0, item(GREATSWORD));
        Assert.Equal(
            (WearErrorCode.ErrorInToBag, "12x1 - - -"), (hero.equip.wearEquip(EST_MAIN_WEAPON, bag.findItem(0, 0), 0), contents()));
    }

    [Fact]
    public void The_requirement_of_an_item_is_only_checked_on_recalculation()
    {
        Item helmet = item(HEAVY_HELMET);
        helmet.body.equip.skillList.Add(new() { skillID = 9, skillLevel = 2 });
        fill(0, helmet);
        wear(0, EST_HEAD);
        Assert.Equal((0, 0), (armorOf(hero), hero.equip.getEquipSkills().Count));

        hero.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.STRENGTH, 5, 0);
        Assert.Equal(0, armorOf(reloaded(hero)));

        hero.attribute.reCalcBaseAttr(isFromBuff: false, useCombine: false);
        Assert.Equal((20L, 2), (armorOf(hero), (int)hero.equip.getEquipSkills()[9][0].level));
    }

    [Fact]
    public void Every_affix_of_a_piece_counts()
    {
        Item sword = item(SWORD);
        sword.body.equip.randomAffixList = [affixOf(armor: 3), affixOf(armor: 4)];
        fill(0, sword);
        wear(0, EST_MAIN_WEAPON);
        Assert.Equal((1 + 3 + 4, 1 + 3 + 4), (armorOf(hero), armorOf(reloaded(hero))));

        static EquipAffix affixOf(ushort armor)
        {
            var attr = ItemAttr.take(ITEM_ATTR_TYPE.IAT_ATTR);
            attr.subItemAttr.Add(new() { type = (byte)BATTLE_ATTRIBUTE_TYPE.ARMOR, value = armor });
            return new() { data = new() { detailType = (byte)EQUIP_DETAIL_TYPE.EDT_ATTR, body = new() { attribute = new() { attr = attr } } } };
        }
    }

    [Fact]
    public void A_weapon_fashion_gives_half_its_bonus_with_one_hand_and_none_unarmed()
    {
        Put(new FashionWeaponInfo { id = 1, name = new() });
        Put(new FashionInfo
        {
            id = 7,
            slotTypes = [(byte)FASHION_SLOT_TYPE.FST_MAINWEAPAON],
            fashion = new() { fashionID = 1, fashionType = (byte)FASHION_TYPE.FT_WEAPON },
            attributes = [new() { attributeType = (byte)BATTLE_ATTRIBUTE_TYPE.ARMOR, attributeValue = 51 }],
        });
        hero.fashionControl.setupFashion(new(FASHION_SLOT_TYPE.FST_MAINWEAPAON) { fashionID = 7, display = 0 });
        fill(0, item(SHIELD), item(SWORD), item(GREATSWORD));
        wear(0, EST_ASSISTANT_WEAPON);
        Assert.Equal(10, armorOf(hero));
        wear(1, EST_MAIN_WEAPON);
        Assert.Equal(11 + SUIT_ARMOR + 25, armorOf(hero));
        wear(2, EST_MAIN_WEAPON);
        Assert.Equal((51, 51), (armorOf(hero), armorOf(reloaded(hero))));
    }

    [Fact]
    public void Talents_and_handbook_count_by_level_and_tree_also_after_a_load()
    {
        const uint Red = 1, Yellow = 2;
        Put(talent(Red, TALENT_TYPE.TT_RED, 1, 2), talent(Yellow, TALENT_TYPE.TT_YELLOW, 4));
        Put(
            new TalentTreeInfo { id = 1, name = new(), talents = [new() { talentID = Red, position = new() }, new() { talentID = Yellow, position = new() }] });
        Put(
            new HandBookLevelInfo { id = 1, needExp = 10, specialDesc = new(), attributes = [0] }, new HandBookLevelInfo { id = 2, needExp = 20, specialDesc = new(), attributes = [SUIT_ARMOR] });
        brav.vrk.common.etc.TalentTreeInfoReader.getInstance().reload();

        BattleUnit scholar = spawn(HERO);
        scholar.asHero().talent.load(
            1, [new() { treeID = 1, talentID = Red, level = 2 }, new() { treeID = 1, talentID = Yellow, level = 1 }], []);
        scholar.asHero().handbook.load(15);
        scholar.asHero().talent.setAllDuty();
        step(battle);
        Assert.Equal(2 + 4 + SUIT_ARMOR, armorOf(scholar));
        Assert.Equal(2 + 4 + SUIT_ARMOR, armorOf(reloaded(scholar)));

        scholar.asHero().talent.useTalentTree(0, []);
        step(battle);
        Assert.Equal(4 + SUIT_ARMOR, armorOf(scholar));
    }

    [Fact]
    public void A_load_keeps_the_last_result_of_the_affix_condition_of_a_talent()
    {
        const int Bonus = 4;
        TalentInfo collector = talent(1, TALENT_TYPE.TT_YELLOW, 1);
        collector.levelList[0].affixConditions.affixs = [new() { affixLevel = 1, affixCount = 1, affixAttrID = Bonus }];
        Put(collector);
        Put(new TalentTreeInfo { id = 1, name = new(), talents = [new() { talentID = 1, position = new() }] });
        brav.vrk.common.etc.TalentTreeInfoReader.getInstance().reload();
        BattleUnit scholar = spawn(HERO);
        scholar.asHero().bag.initBag(0, item(SMALL_BAG));
        scholar.asHero().talent.load(1, [new() { treeID = 1, talentID = 1, level = 1 }], []);
        scholar.asHero().talent.setAllDuty();
        step(battle);

        // Picking an item up doesn't recalculate the attributes.
        Item sword = item(SWORD);
        sword.getGenerateInfo().quality = (byte)ITEM_QUALITY_TYPE.LGD;
        sword.body.equip.randomAffixList = [new() { level = 1, data = new() { detailType = byte.MaxValue } }];
        scholar.asHero().bag.putItemIntoBagEx(sword, BagControl.ANY_BAG);
        BattleUnit loaded = reloaded(scholar);
        Assert.Equal((1, 1), (armorOf(scholar), armorOf(loaded)));

        loaded.attribute.setDuty();
        step(loaded.getBattle());
        Assert.Equal(1 + Bonus, armorOf(loaded));
    }

    private static TalentInfo talent(uint id, TALENT_TYPE type, params uint[] armorByLevel) => new()
    {
        id = id,
        name = new(),
        type = (uint)type,
        levelList = [.. armorByLevel.Select((armor, index) => new LevelInfo { level = (byte)(index + 1), attributes = [armor], affixConditions = new() })],
    };
}
