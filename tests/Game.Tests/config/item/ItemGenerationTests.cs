using brav.vrk.battle.core;
using brav.vrk.common.etc;
using brav.vrk.item;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;
using static ProtoC.EQUIP_SKILL_STRENGTH_TYPE;

namespace Game.Tests.config.item;

public class ItemGenerationTests : ItemFixture
{
    /// <summary>
    /// The draws were worked out from the definition of the number sequence, the items from the draws and the tables
    /// below. Each draw is written as "min-max:result".
    /// </summary>
    [Theory]
    [InlineData(
        2,
        "1-1000:160 " + // up to 300: a flash item, its values are 10 % higher
        "1-3:3 0-100:35 0-9999:6930 " + // three attributes; beyond the 30 of strength; 10 + 6, raised to 17
        "0-200:21 0-9999:7242 0-9999:5152 0-150:130 " + // 72 and 51, raised; without the first choice 150 are left
        "0-20:19 " + // 5 is there already: 6 or 7
        "0-3:3 0-20:13 0-10:2 0-9999:8952 0-9999:511 " + // two affixes: first both picks, then both values, not raised
        "1-1000:108 0-100:43 0-9999:3056", // up to 400: cursed; -99 + 30, raised to -75
        "flash; 5/1 7/3; LEGERITY 17; INTELLECT 79, PHYSIQUE 56; buff 88; affix 102/2/300 MAGIC_DMG 9; affix 102/2/300 buff 89; affix 101/1/100 AREA_DMG 1; curse 1 CRIT_RATE -75")]
    [InlineData(
        4,
        "1-1000:62 1-3:3 0-100:56 0-9999:2641 0-200:118 100-199:166 0-150:51 0-20:19 0-3:0 1-1000:782",
        "flash; 5/1 7/3; LEGERITY 13; ability 77; strength 5 182")]
    [InlineData(
        29,
        "1-1000:844 1-3:3 0-100:8 0-9999:9037 0-200:29 0-9999:9247 0-9999:1351 0-150:76 100-199:195 " +
        "0-20:3 0-3:2 0-20:9 0-9999:3483 1-1000:187 0-100:46 0-9999:4768",
        "5/1 6/2; STRENGTH 19; INTELLECT 92, PHYSIQUE 13; strength 5 195; affix 101/1/100 AREA_DMG 4; curse 1 CRIT_RATE -52")]
    public void Equipment_follows_from_the_seed(int seed, string draws, string expected)
    {
        Put(
            Group(1, Attribute(30, (STRENGTH, 10, 19)), Attribute(70, (LEGERITY, 10, 19))),
            Group(2, Attribute(50, (INTELLECT, 0, 99), (PHYSIQUE, 0, 99)), Ability(50, 77)),
            Group(3, Strength(50, 5, ESST_DAMAGE, 100, 199), Buff(50, 88)),
            Group(4, Attribute(100, (CRIT_RATE, -99, 0))),
            Group(101, Attribute(1, (AREA_DMG, 1, 10))),
            Group(102, Attribute(1, (MAGIC_DMG, 1, 10)), Buff(1, 89)));
        Put(new ItemGenerateSkillInfo
        {
            id = 1,
            skillList = [.. new uint[] { 5, 6, 7 }.Select((skill, i) => new ItemGenerateSkillDetail { skillID = skill, skillLevel = i + 1, weight = 10 })],
        });
        Put(new AffixGroupInfo { id = 1, items = [new() { affixID = 101, level = 1, weight = 10 }, new() { affixID = 102, level = 2, weight = 10 }] });
        PutRule(new()
        {
            flashRate = 300,
            attrMinCount = 1,
            attrMaxCount = 3,
            presetAttrList = [1],
            randomAttrList = [2, 3],
            skillCount = 2,
            presetSkillList = [new() { skillID = 5, skillLevel = 1 }],
            randomSkillList = [1],
            affixWeightList = [1, 1, 1],
            affixGroupID = 1,
            curseRate = 400,
            curseAttrMinCount = 1,
            curseAttrMaxCount = 1,
            curseAttrList = [4],
            curseClass = 1,
        });
        GlobalConfigReader.getInstance().flash_up_attr = 10;
        var random = Random(seed);

        Assert.Equal(expected, Describe(ItemManager.createItem(WEAPON, random)!.body.equip));

        var sequence = new SubtractiveRandom(seed);
        sequence.next();
        var bounds = draws.Split(' ').Select(draw => draw.Split('-', ':').Select(int.Parse).ToArray()).ToArray();
        Assert.Equal(draws, string.Join(' ', bounds.Select(b => $"{b[0]}-{b[1]}:{sequence.next(b[0], b[1] + 1)}")));
        Assert.Equal(bounds.Length, random.randomTime);
    }

    [Theory]
    [InlineData(1, 497, true)] // draws 45: 1 + the low byte of 300
    [InlineData(1, 1667, false)] // draws 46
    [InlineData(0, 497, false)]
    public void Difficulty_raises_a_flash_rate_that_is_not_zero(int flashRate, int seed, bool isFlash)
    {
        Put(new DifficultyConfigInfo { id = 2, name = new(), flashIncreaseRate = 300 });
        PutRule(new() { flashRate = flashRate });

        Assert.Equal(isFlash, ItemManager.createItemByGeneraterAndDifficulty(1, Random(seed), difficulty: 2)!.body.equip.isFlash);
    }

    [Fact]
    public void Attributes_that_the_item_already_has_are_not_drawn_again()
    {
        Put(
            Group(1, Attribute(1, (STRENGTH, 5, 5))),
            Group(2, Attribute(9, (STRENGTH, 1, 9))),
            Group(3, Strength(1, 5, ESST_DAMAGE, 7, 7)),
            Group(4, Strength(1, 5, ESST_LEVEL, 1, 1)));
        PutRule(new()
        {
            attrMinCount = 3,
            attrMaxCount = 3,
            presetAttrList = [1],
            randomAttrList = [2],
            curseRate = 1000,
            curseAttrMinCount = 4,
            curseAttrMaxCount = 4,
            curseAttrList = [3, 3, 4, 2],
        });
        var random = Random(1);

        var equip = ItemManager.createItem(WEAPON, random)!.body.equip;

        Assert.Equal("STRENGTH 5; curse 0 strength 5 7; curse 0 strength 5 7", Describe(equip));
        Assert.Equal(6, random.randomTime); // flash, pick, value, curse, two picks
    }

    [Fact]
    public void Presets_are_dropped_if_they_exceed_the_drawn_count()
    {
        Put(Group(1, Attribute(1, (STRENGTH, 5, 5))));
        PutRule(new()
        {
            attrMinCount = 1,
            attrMaxCount = 1,
            presetAttrList = [1, 1],
            skillCount = 1,
            presetSkillList = [new() { skillID = 5 }, new() { skillID = 6 }],
        });

        Assert.Equal("", Describe(ItemManager.createItem(WEAPON, Random(1))!.body.equip));
    }

    [Fact]
    public void An_item_is_generated_by_the_last_rule_for_its_id()
    {
        Put(Rule(new() { id = 1, level = 10 }), Rule(new() { id = 7, level = 70 }), Rule(new() { id = 3, level = 30 }), Rule(new() { id = 9, itemID = 1 }));

        Assert.Equal(30, ItemManager.createItem(WEAPON, Random(1))!.body.equip.level);
        Assert.Equal(70, ItemManager.createItemByGenerater(7, Random(1))!.body.equip.level);
        Assert.Null(ItemManager.createItem(1, Random(1)));
        Assert.Null(ItemManager.createItemByGenerater(8, Random(1)));
        Assert.Null(ItemManager.createItemByGenerater(9, Random(1)));
    }

    [Fact]
    public void Rules_that_contradict_themselves_are_reported()
    {
        PutRule(new() { curseRate = 1000, curseAttrMinCount = 1, curseAttrMaxCount = 2, curseAttrList = [1, 1] });
        Assert.Equal("curse count error", Assert.ThrowsAny<Exception>(() => ItemManager.createItem(WEAPON, Random(1))).Message);
    }

    [Fact]
    public void Amulets_draw_a_value_for_each_level_and_three_slots()
    {
        Put(Group(101, Attribute(1, (STRENGTH, 0, 0), (LEGERITY, 0, 0))));
        Put(new AffixGroupInfo { id = 1, items = [new() { affixID = 101, weight = 1 }] });
        Put<AmuletAttrInfo>([.. Enumerable.Range(1, 3).Select(level => new AmuletAttrInfo
        {
            id = (uint)level,
            attrList = [Gain(level), Gain(100)],
        })]);
        Put(new GlobalConfigInfo { id = 199, key = "", value = "1,1" });
        Put(new ChipColorInfo { id = 1, color = 2, icon = "" });
        var random = Random(1);

        var amulet = ItemManager.createAmuletChipItem(KindOf(ITEM_TYPE.IT_AMULET), 3, random)!.body.amulet;

        Assert.Equal([(byte)STRENGTH, 6, (byte)LEGERITY, 300], amulet.attrs.SelectMany(attr => new int[] { attr.type, attr.value }));
        Assert.Equal((3, 101), (amulet.level, amulet.attrAffixID));
        Assert.Equal(1 + 2 * 3 + 3, random.randomTime);
    }

    [Fact]
    public void Chips_raise_the_attributes_of_their_affix()
    {
        Put(Group(101, Attribute(1, (STRENGTH, 0, 0), (LEGERITY, 0, 0))), Group(102, Ability(1, 77)));
        Put(new AffixGroupInfo { id = 1, items = [new() { affixID = 101, weight = 0 }, new() { affixID = 102, weight = 0 }] });

        var chip = ItemManager.createAmuletChipItem(KindOf(ITEM_TYPE.IT_CHIP), 0, Random(1))!;

        Assert.Equal([(byte)STRENGTH, (byte)LEGERITY], chip.body.chip.attrTypes);
        Assert.Equal((1, 101, true), (chip.body.chip.level, chip.body.chip.attrAffixID, chip.isBind));
    }

    private static AmuletAttr Gain(int value) => new() { levenUpMinValue = value, levenUpMaxValue = value };

    private void PutRule(EquipGenerateRuleInfo rule)
    {
        rule.id = 1;
        Put(Rule(rule));
    }

    private static EquipGenerateRuleInfo Rule(EquipGenerateRuleInfo rule)
    {
        if (rule.itemID == 0)
            rule.itemID = WEAPON;
        rule.affixWeightList ??= [0];
        rule.normalSkill = new();
        return rule;
    }

    private static string Describe(Item.BODY.Equip equip) => string.Join("; ",
    [
        .. equip.isFlash ? ["flash"] : Array.Empty<string>(),
        .. equip.skillList.Count == 0 ? [] : new[] { string.Join(' ', equip.skillList.Select(skill => $"{skill.skillID}/{skill.skillLevel}")) },
        .. equip.presetAttrList.Concat(equip.randomAttrList).Select(Describe),
        .. equip.randomAbilitytList.Select(ability => $"ability {ability.abilityID}"),
        .. equip.randomSkillStrength.Select(strength => $"strength {strength.skillID} {strength.value}"),
        .. equip.randomBuffList.Select(buff => $"buff {buff}"),
        .. equip.randomAffixList.Select(affix => $"affix {affix.affixID}/{affix.level}/{affix.exp} {Describe(affix.data)}"),
        .. equip.curseEquipEntryList.Select(entry => $"curse {equip.curseClass} {Describe(entry)}"),
    ]);

    private static string Describe(EquipEntry entry) => (EQUIP_DETAIL_TYPE)entry.detailType switch
    {
        EQUIP_DETAIL_TYPE.EDT_ATTR => Describe(entry.body.attribute.attr),
        EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH => $"strength {entry.body.skillStrength.skillID} {entry.body.skillStrength.value}",
        _ => $"buff {entry.body.buff.buffID}",
    };

    private static string Describe(ItemAttr attr) =>
        string.Join(", ", attr.subItemAttr.Select(part => $"{(BATTLE_ATTRIBUTE_TYPE)part.type} {part.value}"));
}
