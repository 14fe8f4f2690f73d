using brav.localization;
using brav.vrk.account.season.etc;
using brav.vrk.achievement.etc;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.map.etc;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.common.etc;
using brav.vrk.mokuai.etc;
using Engine.Graphics;
using static ProtoC;

namespace Game.Tests.config;

public class TableLookupTests : TableFixture
{
    private static readonly LangText NoText = new();

    private uint m_settingID;

    [Fact]
    public void Settings_are_read_up_to_the_first_bad_one()
    {
        Put(
            Setting("hero_search_order", "3"), Setting("input_cache_time", "1500"), Setting("dead_body_start_sink_time", " -7 "),
            Setting("dead_body_start_sink_time", "9"), Setting("dead_body_sink_speed", "fast"), Setting("initial_bag", "5"));

        var settings = GlobalConfigReader.getInstance();

        Assert.Equal((3, 1.5f, -7), (settings.hero_search_order, settings.input_cache_time, settings.dead_body_start_sink_time));
        Assert.Equal((0, 0), (settings.dead_body_sink_speed, settings.initial_bag));
        Assert.Equal((3u, 5), (settings.corpse_item_min, settings.reviveCount));
    }

    [Fact]
    public void Settings_of_every_kind_are_read()
    {
        Put<GlobalConfigInfo>([.. AllSettings()]);

        var settings = GlobalConfigReader.getInstance();

        Assert.Equal(1u, settings.gold_Item_reward_id);
        Assert.Equal(new Color(1, 0, 1, 128f / 255), settings.hero_hp_100);
        Assert.Equal([101u, 102u, 103u], settings.arena_reward);
        Assert.Equal([0, 100], settings.create_character_cost_list);
        Assert.Equal(1, settings.leave_guild_cooldown_time);
        Assert.Equal("", settings.area_damage_template);
    }

    [Fact]
    public void Texts_follow_the_current_language()
    {
        Put(new LangInfo
        {
            id = (uint)LANG_SHEET_CODE.LSC_SKILL,
            langInfoDetails =
            [
                new() { id = 6, langInfo = ["dao", "knife", "", "", ""] },
                new() { id = 7, langInfo = ["jian", "a\\nsword", "", "", ""] },
            ],
        });
        var read = new LangText { langID = 7, langSheet = (byte)LANG_SHEET_CODE.LSC_SKILL };
        var written = new LangText("ji\ran", LANG_SHEET_CODE.LSC_SKILL);
        var unknown = new LangText("gong", LANG_SHEET_CODE.LSC_SKILL);

        LocalizationConfigure.region = (int)LANG_TYPE.EN;
        Assert.Equal(["a\nsword", "a\nsword", "gong"], new[] { $"{read}", $"{written}", $"{unknown}" });
        LocalizationConfigure.region = (int)LANG_TYPE.CN;
        Assert.Equal(["jian", "jian", "gong"], new[] { $"{read}", $"{written}", $"{unknown}" });
        Assert.Equal("jian", read.getOriginalText());
        Assert.Null((string?)(LangText?)null);
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("zh-CN", 0)]
    [InlineData("zh-TW", 2)]
    [InlineData("ja-JP", 3)]
    [InlineData("ko", 4)]
    [InlineData("fr-FR", 1)]
    public void The_default_language_follows_the_device(string language, int region) =>
        Assert.Equal(region, LocalizationConfigure.getDefaultRegion(language));

    [Fact]
    public void Levels_follow_from_experience()
    {
        Put<HandBookLevelInfo>([.. new[] { 100u, 300u, 600u }.Select((exp, i) => new HandBookLevelInfo
        {
            id = (uint)i + 1,
            needExp = exp,
            specialDesc = NoText,
        })]);
        Put<AffixLevelUpInfo>([.. new[] { 100u, 300u, 600u }.Select((exp, i) => new AffixLevelUpInfo { id = (uint)i, exp = exp })]);
        Put<SeasonLevelInfo>([.. new[] { 0u, 100u, 300u }.Select((exp, i) => new SeasonLevelInfo
        {
            id = (byte)(i + 1),
            level = (byte)(i + 1),
            exp = exp,
            title = NoText,
        })]);
        Put<AchievementLevel>([.. new[] { 0u, 10u, 30u }.Select((point, i) => new AchievementLevel { id = i + 1, pointCondition = point })]);

        Assert.Equal([1, 1, 2, 2, 3, 3], new uint[] { 0, 99, 100, 299, 300, 900 }.Select(exp => (int)HandBookLevelReader.getInstance().getLevelByExp(exp)));
        Assert.Equal([0, 1, 1, 2, 2], new uint[] { 50, 100, 299, 300, 1000 }.Select(exp => (int)AffixLevelUpReader.getInstance().getLevelByExp(exp)));
        Assert.Equal([1, 2, 2, 3], new uint[] { 50, 100, 299, 300 }.Select(exp => (int)SeasonLevelInfoReader.getInstance().getLevel(exp)));
        Assert.Equal([1, 1, 2, 3], new uint[] { 0, 9, 10, 30 }.Select(point => (int)AchievementLevelReader.getInstance().getAchievementLevelByPoint(point)));
    }

    [Fact]
    public void Affix_values_are_extrapolated_past_the_end_of_the_table()
    {
        Put(new AffixLevelInfo
        {
            id = 9,
            qualityList = [new() { quality = 1, extraPercent = 100 }, new() { quality = 3, extraPercent = 150 }],
            levelList = [new() { itemLevel = 1, levelList = [10, 15], levelList2 = [7] }, new() { itemLevel = 3, levelList = [20] }],
        });
        Put(Kind(1, quality: 2), Kind(2, quality: 5));
        Put(new EquipGenerateRuleInfo { id = 1, level = 2, normalSkill = new() }, new EquipGenerateRuleInfo { id = 2, level = 3, normalSkill = new() });
        var plain = Equip(kind: 1, rule: 1);
        var fine = Equip(kind: 2, rule: 2);
        var reader = AffixLevelReader.getInstance();

        Assert.Equal([10, 15, 25], new[] { 0, 1, 3 }.Select(level => reader.getValue(9, plain, level)));
        Assert.Equal(21, reader.getValue2(9, plain, 2));
        Assert.Equal(60, reader.getValue(9, fine, 1));
        Assert.Equal(0, reader.getValue(8, plain, 0));
        Assert.Equal(0, reader.getValue2(8, plain, 0));
    }

    [Fact]
    public void A_chip_combo_needs_three_chips_of_each_colour()
    {
        Put(new ChipComboInfo { id = 1, color1 = 4, color2 = 1 }, new ChipComboInfo { id = 2, color1 = -1, color2 = -1 });
        Put(Chip(1), Chip(4));

        Assert.Equal([1u, 2u, null], new[] { "111444", "114444", "11144-" }.Select(slots =>
            ChipComboInfoReader.getInstance().getInfoByChipItems([.. slots.Select(slot => slot == '-'
                ? null
                : new Item { id = (uint)(slot - '0'), type = (byte)ITEM_TYPE.IT_CHIP })])?.id));
    }

    [Fact]
    public void Products_are_offered_by_priority_and_price()
    {
        Put(
            new PayInfo { id = 1, money = 600, times = -1, priority = 1 },
            new PayInfo { id = 2, money = 600, times = -1, priority = 5 },
            new PayInfo { id = 3, money = 3000, times = 1, priority = 5 },
            new PayInfo { id = 4, money = 9800, times = -1, priority = 5, purchasedList = [3] });
        var reader = PayReader.getInstance();

        Assert.Equal([3u, 2u], reader.getPayInfo(2, null).Select(info => info.id));
        Assert.Equal([4u, 2u, 1u], reader.getPayInfo(9, [new PayData { productID = "3", times = 1 }]).Select(info => info.id));
        Assert.Equal([3u], reader.getPayInfo(0, null).Select(info => info.id));
    }

    [Fact]
    public void Rewards_are_found_by_difficulty_and_level()
    {
        Put(new RewardGroupInfo
        {
            id = 1,
            difficultyList =
            [
                new() { difficulty = 0, levels = [Band(1, 5, count: 1), Band(6, 9, count: 2)] },
                new() { difficulty = 1, levels = [Band(1, 9, count: 3)] },
            ],
        });
        var reader = RewardGroupReader.getInstance();

        Assert.Equal([2, 3], new[] { reader.getRewardGroupLevelItem(1, 0, 6).count, reader.getRewardGroupLevelItem(1, 1, 9).count });
        Assert.Equal(1, reader.getServerRewardGroupLevelItem(1).count);
        Assert.Equal("掉落组未配置指定难度等级, rewardID:1, 难度:1, 等级10", Assert.ThrowsAny<Exception>(() => reader.getRewardGroupLevelItem(1, 1, 10)).Message);
        Assert.Equal("error RewardGroupInfo, rewardID: 2", Assert.ThrowsAny<Exception>(() => reader.getServerRewardGroupLevelItem(2)).Message);
    }

    [Fact]
    public void Floors_are_found_by_difficulty_and_number()
    {
        Put(new FloorInfo { id = 0, details = [new() { level = 3, homeInfo = new(), configs = [Way(score: 5), Way(score: 8)] }] });
        var reader = FloorInfoReader.getInstance();

        Assert.Equal((8u, 1), (reader.getScoreByFloorLevel(3, 0, 1), reader.getLastFloorConfigIndex(0, 3)));
        Assert.Null(reader.getFloorConfig(0, 4, 0));
        Assert.ThrowsAny<Exception>(() => reader.getLastFloorConfigIndex(1, 3));
        Assert.Equal([0, 2, 9, 27, 29], new byte[] { 0, 2, 3, 5, 8, 9, 27, 28, 29 }.Where(reader.isAdventure));
    }

    [Fact]
    public void Stages_are_found_by_ground_and_open_sides()
    {
        Put(
            new MapInfo { id = 1, type = 2, assetPath = "Maps/a", connectCode = [1, 0, 0, 1] },
            new MapInfo { id = 2, type = 2, assetPath = "Maps/b", connectCode = [1, 0, 0, 1] });
        var reader = MapInfoReader.getInstance();

        Assert.Equal([1u, 2u], reader.getMapInfoByTypeAndCode(2, 9)!.Select(stage => stage.id));
        Assert.Null(reader.getMapInfoByTypeAndCode(2, 8));
        Assert.Equal(2u, reader.getMapInfoByStageName("Maps\\b")!.id);
    }

    [Fact]
    public void Limits_and_ranges_are_correct_at_their_boundaries()
    {
        Put(new GuildBattleInfo { id = 1, timeInfoList = [new() { timeSpace = [0, 10], timePow = 150 }, new() { timeSpace = [10, 30], timePow = 200 }] });
        Put(new GuildRankInfo { id = 1, rankLeft = 1, rankRight = 1, rewards = [1] }, new GuildRankInfo { id = 2, rankLeft = 2, rankRight = 5, rewards = [2] });
        Put(new ExchangeMokuaiInfo { id = 1, limitCount = -1 }, new ExchangeMokuaiInfo { id = 2, limitCount = 5 }, new ExchangeMokuaiInfo { id = 3, limitCount = -2 });

        Assert.Equal([1.5f, 2f, 1f], new uint[] { 599, 600, 1800 }.Select(GuildBattleInfoReader.getInstance().getPowByTime));
        Assert.Equal([null, 1, 2, 2, null], new[] { -1, 1, 2, 5, 6 }.Select(rank => GuildRankInfoReader.getInstance().getRewardsList(rank)?[0]));
        Assert.Equal(5, GuildRankInfoReader.getInstance().getMaxRewardRank());
        Assert.Equal([true, true, true, false, false], new (uint id, uint count)[] { (9, 99), (1, 99), (2, 5), (2, 6), (3, 0) }.Select(asked =>
            ExchangeMokuaiInfoReader.getInstance().checkExchangeLimitTimes(asked.id, asked.count)));
    }

    [Fact]
    public void The_handbook_lists_the_items_that_unlock_a_talent_tree()
    {
        Put(Kind(1, quality: 1, talentTree: 5), Kind(2, quality: 1));
        Put(Entry(1, itemID: 1), Entry(2, itemID: 2), Entry(3, itemID: 1));
        var reader = HandBookInfoReader.getInstance();

        Assert.Equal([1u], reader.getUnlockTreeItemList(5)!);
        Assert.Equal(1u, reader.getHandBookInfoByItemID(1)!.id);
        Assert.Equal(3, reader.getDataByType((byte)HANDLEBOOK_TAB_TYPE.HTT_WEAPON)!.Count);
    }

    private GlobalConfigInfo Setting(string key, string value) => new() { id = m_settingID++, key = key, value = value };

    /// <summary>A row for every non-text setting, with a value that fits its type.</summary>
    private IEnumerable<GlobalConfigInfo> AllSettings()
    {
        var renamed = new Dictionary<string, string>
        {
            ["gold_Item_reward_id"] = "gold_Item_reward_id ",
            ["create_character_cost_list"] = "create_character_cost",
            ["ghost_buff_id"] = "ghost_buff",
            ["monster_power_buff_id"] = "monster_power_buff",
            ["ui_gold_id"] = "ui_gold",
            ["ui_diamond_id"] = "ui_diamond",
            ["ui_token_id"] = "ui_token",
            ["ui_recharge_id"] = "ui_recharge",
        };
        foreach (var field in typeof(GlobalConfigReader).GetFields().Where(field => field.FieldType != typeof(string)))
            yield return Setting(renamed.GetValueOrDefault(field.Name, field.Name), field.Name switch
            {
                "arena_reward" => "101;102;103",
                "create_character_cost_list" => "0,100",
                _ => field.FieldType == typeof(Color) ? "ff00zz80" : "1",
            });
    }

    private static ItemInfo Kind(uint id, byte quality, uint talentTree = 0) => new()
    {
        id = id,
        name = NoText,
        desc = NoText,
        application = NoText,
        quality = quality,
        type = (byte)ITEM_TYPE.IT_EQUIP,
        body = new() { equip = new() { talentTree = talentTree } },
    };

    private static ItemInfo Chip(int color) => new()
    {
        id = (uint)color,
        name = NoText,
        desc = NoText,
        application = NoText,
        type = (byte)ITEM_TYPE.IT_CHIP,
        body = new() { chip = new() { chipColor = color } },
    };

    private static Item Equip(uint kind, int rule) => new() { id = kind, type = (byte)ITEM_TYPE.IT_EQUIP, body = new() { equip = new() { generateID = rule } } };

    private static RewardGroupLevelItem Band(int min, int max, int count) => new()
    {
        level = new() { min = min, max = max },
        count = count,
        nameInfo = new() { name = NoText, descText = NoText },
    };

    private static FloorConfigInfo Way(uint score) => new()
    {
        type = (byte)FLOOR_TYPE.FT_NONE,
        name = NoText,
        landform = new(),
        score = score,
    };

    private static HandBookInfo Entry(uint id, uint itemID) => new() { id = id, body = new() { weapon = new() { itemID = itemID } } };
}
