using brav.localization;
using brav.resource;
using brav.vrk.battle.logic.equip.etc;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.common.etc;
using brav.vrk.item;
using brav.vrk.talent;
using Game.Tests.config;
using game.ui.uidata.bag;
using LocalServer.Game.Conversations;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>The game's own tables, as the content build makes them.</summary>
public sealed class SampleTableTests : SampleContent
{
    [Theory]
    [InlineData(true)] // plain
    [InlineData(false)] // enciphered
    public void Every_table_loads(bool fromResources)
    {
        ResourceBankConfig.isLoadFromResources = fromResources;
        Assert.All(TableCatalogueTests.Tables, table => Assert.NotEmpty(TableCatalogueTests.Read(table.reader)));
    }

    [Fact]
    public void Texts_in_code_and_tables_exist_in_all_languages()
    {
        LangText[] texts = [new("金币不足！", LANG_SHEET_CODE.LCS_OTHER), .. ItemReader.getInstance().getAllItem().Values.Select(item => item.name)];
        foreach (var region in Enum.GetValues<LANG_TYPE>())
            Assert.All(texts, text => Assert.False(string.IsNullOrEmpty(LangInfoReader.getInstance().findText(text.langSheet, text.langID, (int)region))));
    }

    [Fact]
    public void No_gem_weakens_a_corner_of_the_compass()
    {
        uint[] gems = [.. GemInfoReader.getInstance().getAllItem().Keys];
        var pairs = gems.SelectMany(inner => gems.Select(outer => (inner << 4) | outer));
        Assert.All(pairs.SelectMany(pair => gems.Select(gem => (pair << 4) | gem)), column =>
        {
            uint[] pairsWithin = [column >> 4, column & 0xFF, ((column >> 4) & 0xF0) | (column & 0xF)];
            Assert.All(pairsWithin, pair => Assert.True(valueOf(column) >= valueOf(pair), $"{column:x} and {pair:x}"));
            Assert.All(pairsWithin, pair => Assert.True(valueOf(pair) >= Math.Max(valueOf(pair >> 4) ?? 0, valueOf(pair & 0xF) ?? 0), $"{pair:x}"));
        });

        static int? valueOf(uint pattern) => TaoismCompassOuterReader.getInstance().getItem(pattern) is { } info ? getWorth(info) : null;
    }

    /// <summary>The bag lists only the ordinary patterns.</summary>
    [Fact]
    public void Gems_do_the_same_in_guild_battles() => Assert.Equal(
        TaoismCompassOuterReader.getInstance().getAllItem().Values.Select(static row => (row.id, row.buffID, row.baseValue)),
        GuildBattleTaoismCompassOuterReader.getInstance().getAllItem().Values.Select(static row => (row.id, row.buffID, row.baseValue)));

    [Fact]
    public void Whatever_can_be_sold_brings_something()
    {
        const uint CURRENCY_PILE = 999_999_999;
        var goods = ItemReader.getInstance().getAllItem().Values.Where(static info => info is { autoPickUp: 0, pileCount: < CURRENCY_PILE }
            && (ITEM_TYPE)info.type is not (ITEM_TYPE.IT_EQUIP or ITEM_TYPE.IT_GIFT or ITEM_TYPE.IT_CURSEBOTTLE or ITEM_TYPE.IT_MAGICBOTTLE
                or ITEM_TYPE.IT_AMULET or ITEM_TYPE.IT_CHIP));
        var sold = goods.Select(static info => (id: info.id, level: 1))
            .Concat(EquipGeneraterRuleReader.getInstance().getAllItem().Values.Select(static rule => (id: rule.itemID, rule.level)));
        Assert.All(sold, static item => Assert.True(
            RecoverShopReader.getInstance().getDetail(item.id, item.level)?.rewardList.Count > 0, $"EquipRecoverInfo lacks {item}"));
    }

    [Fact]
    public void Prayers_earn_enough_points_for_all_talents()
    {
        var prayers = new Prayers();
        foreach (var entry in HandBookInfoReader.getInstance().getAllItem().Values.Where(static entry => entry.isItem()))
            prayers.counts.Add(new() { itemID = entry.getItemID(), count = PrayControl.MAX_PRAY_CNT });

        var trees = TalentTreeInfoReader.getInstance().getAllTrees();
        List<TalentData> talents = [.. trees.SelectMany(static tree => tree.talents.Select(talent =>
            new TalentData { treeID = tree.id, talentID = talent.talentID, level = byte.MaxValue }))];
        Assert.All(Enumerable.Range(0, trees.Count + 1), pool =>
            Assert.InRange(TalentControl.getSpentCount(talents, pool), 1, prayers.Earned(pool)));
    }

    /// <summary>A purchase names only its product, so it would count for the wrong offer.</summary>
    [Fact]
    public void No_two_offers_sell_the_same_product()
    {
        var limited = DirectPayInfoReader.getInstance().getAllItem().Values.Select(static offer => offer.payID);
        var seasonal = ActivityInfoReader.getInstance().getAllItem().Values
            .SelectMany(static activity => activity.body.recharge?.payList ?? []).Select(static offer => (uint)offer.itemID);
        var stocked = PayReader.getInstance().getAllItem().Values.Where(static product => product.shopID != 0).Select(static product => product.id);
        Assert.Distinct([.. limited, .. seasonal, .. stocked]);
    }

    /// <summary>The smith lists a drawing from its level condition on, and names only the bosses of the other conditions.</summary>
    [Fact]
    public void No_drawing_is_listed_before_it_can_be_forged() => Assert.All(
        DrawingInfoReader.getInstance().getAllItem().Values, static drawing =>
        {
            var level = drawing.conditions.Find(static condition => condition.conditionType == (int)DRAWING_CONDITION_TYPE.DCT_LEVEL);
            Assert.True(level?.conditionValue >= new ForgeEquipData(drawing).getLevel(), $"drawing {drawing.id}");
            Assert.All(drawing.conditions, static condition => Assert.InRange(
                (DRAWING_CONDITION_TYPE)condition.conditionType, DRAWING_CONDITION_TYPE.DCT_KILLBOSS, DRAWING_CONDITION_TYPE.DCT_LEVEL));
        });

    /// <summary>Otherwise whoever likes a kind of weapon falls behind. Legends are too rare to count.</summary>
    [Fact]
    public void Each_kind_of_weapon_drops_at_every_level_from_its_first_on()
    {
        var weapons = RewardBagReader.getInstance().getAllItem().Values.Where(static bag => bag.items.Count > 1).SelectMany(static bag => bag.items)
            .Where(static entry => (REWARD_TYPE)entry.type == REWARD_TYPE.RT_EQUIP_CREATE)
            .Select(static entry => EquipGeneraterRuleReader.getInstance().getItem((uint)entry.body.equipCreate.equipCreateID)!)
            .Where(static rule => rule.damageList.Count > 0 && (ITEM_QUALITY_TYPE)rule.quality != ITEM_QUALITY_TYPE.LGD)
            .ToLookup(static rule => (EQUIP_TYPE)ItemReader.getInstance().getItem(rule.itemID)!.body.equip.type, static rule => rule.level);
        var levels = weapons.SelectMany(static kind => kind).Distinct().Order().ToList();
        Assert.All(weapons, kind => Assert.Equal(levels.Where(level => level >= kind.Min()), kind.Distinct().Order()));
    }

    /// <summary>Stolen life is rounded down, so a weapon with weak hits would never steal any.</summary>
    [Fact]
    public void Weapons_that_steal_life_hit_hard_enough() => Assert.All(
        EquipGeneraterRuleReader.getInstance().getAllItem().Values.Where(static rule => rule.damageList.Count > 0), static rule => Assert.All(
            rule.randomAttrList.SelectMany(static id => ItemGenerateAttrReader.getInstance().getItem((uint)id)!.detailList)
                .SelectMany(static detail => detail.body.attribute?.infoList ?? [])
                .Where(static info => info.type == (byte)BATTLE_ATTRIBUTE_TYPE.LIFE_STEAL),
            info => Assert.True(rule.damageList[^1] * info.minValue >= 10_000, $"rule {rule.id}")));

    [Fact]
    public void Every_item_and_equipment_rule_can_be_generated()
    {
        var random = ItemFixture.Random(7);
        var kinds = ItemReader.getInstance().getAllItem().Values;
        Assert.Equal((int)ITEM_TYPE.IT_COUNT, kinds.Select(kind => kind.type).Distinct().Count());
        foreach (var kind in kinds)
            Assert.Equal(kind.type, ItemManager.createItem((int)kind.id, random)!.type);

        foreach (var rule in EquipGeneraterRuleReader.getInstance().getAllItem().Values)
        {
            var equip = ItemManager.createItemByGenerater((int)rule.id, random)!.body.equip;
            Assert.InRange(equip.presetAttrList.Count + equip.randomAttrList.Count + equip.presetBuffList.Count + equip.randomBuffList.Count
                + equip.presetAbilitytList.Count + equip.randomAbilitytList.Count + equip.presetSkillStrength.Count + equip.randomSkillStrength.Count,
                rule.attrMinCount, rule.attrMaxCount);
            Assert.Equal(rule.skillCount, equip.skillList.Count);
        }

        foreach (var kind in kinds.Where(kind => (ITEM_TYPE)kind.type is ITEM_TYPE.IT_AMULET or ITEM_TYPE.IT_CHIP))
        {
            var body = ItemManager.createAmuletChipItem((int)kind.id, 3, random)!.body;
            Assert.Equal(1, body.amulet?.attrs.Count ?? body.chip.attrTypes.Count); // the screens show only the first
        }
    }

    /// <summary>Attacks last whole frames, so more speed has to be offered for the effect of another bonus.</summary>
    private static int getWorth(TaoismCompassOuterInfo pattern) =>
        pattern.desc.getText() == "攻击速度提升" ? pattern.baseValue * 10 / 16 : pattern.baseValue;
}
