using game.ui.uidata.fashion;
using static ProtoC;

namespace Content.Tables;

using Errors = IEnumerable<(SourceRow Row, string Error)>;

/// <summary>Refuses rows that are well formed, but that the game can't work with because of the rows of other tables, or for want of them.</summary>
internal sealed class RelationRules
{
    private readonly List<(SourceRow Row, object Record)> _rows = [];

    public void Add(SourceRow row, object record) => _rows.Add((row, record));

    /// <summary>Call it after the last row.</summary>
    public Errors FindErrors() =>
    [
        .. CheckCarrying(), .. CheckHandbook(), .. CheckFashions(), .. CheckEquipment(), .. CheckQualities(), .. CheckAffixes(), .. CheckMonsters(),
        .. CheckGoods(), .. CheckFloors(), .. CheckHunts(), .. CheckMapmaker(), .. CheckLevels(), .. CheckLevelPrices(), .. CheckSeasonCards(),
    ];

    private IEnumerable<(SourceRow Row, T Record)> Rows<T>() => _rows.Where(each => each.Record is T).Select(each => (each.Row, (T)each.Record));

    private IEnumerable<T> Records<T>() => _rows.Select(each => each.Record).OfType<T>();

    /// <summary>A hero must be able to carry what a reward gives.</summary>
    private Errors CheckCarrying()
    {
        var limits = Records<ItemInfo>().Where(item => item.carryCount > 0).ToDictionary(item => (int)item.id, item => item.carryCount);
        return from bag in Rows<RewardBagInfo>()
               from reward in bag.Record.items
               where reward.body.item != null
               let limit = limits.GetValueOrDefault(reward.body.item.itemID, int.MaxValue)
               where reward.count.max > limit
               select (bag.Row, $"a hero can't carry {reward.count.max} of item {reward.body.item.itemID}, only {limit}");
    }

    private Errors CheckHandbook()
    {
        var experience = Records<HandBookInfo>().Sum(entry => (long)entry.exp);
        return from level in Rows<HandBookLevelInfo>()
               where level.Record.needExp > experience
               select (level.Row, $"all entries of the handbook give only {experience}");
    }

    private Errors CheckFashions()
    {
        var rewards = Records<RewardBagInfo>().SelectMany(bag => bag.items).Select(reward => reward.body.item?.itemID ?? 0).ToHashSet();
        var given = Records<ItemInfo>().Where(box => box.body.fashion != null && rewards.Contains((int)box.id))
            .Select(box => (uint)box.body.fashion.fashionID).ToHashSet();
        return from fashion in Rows<FashionInfo>()
               where fashion.Record.show && fashion.Record.fashionWays?.Contains((byte)GetFashionWay.Cash) != true && !given.Contains(fashion.Record.id)
               select (fashion.Row, "the fashion is listed, but neither sold nor part of a reward");
    }

    private Errors CheckEquipment()
    {
        var made = Records<EquipGenerateRuleInfo>().Select(rule => rule.itemID).ToHashSet();
        return from item in Rows<ItemInfo>()
               where item.Record.body.equip != null && !made.Contains(item.Record.id)
               select (item.Row, "equipment also needs a row in EquipGenerateRuleInfo.txt, below the defaults of its kind");
    }

    /// <summary>The values of equipment's attributes are drawn by its quality.</summary>
    private Errors CheckQualities()
    {
        var qualities = Records<QualityAttrDistributionInfo>().Select(row => row.id).ToHashSet();
        return from item in Rows<ItemInfo>()
               where item.Record.body.equip != null && !qualities.Contains(item.Record.quality)
               select (item.Row, $"{(ITEM_QUALITY_TYPE)item.Record.quality} needs a row in QualityAttrDistributionInfo.txt");
    }

    private Errors CheckAffixes()
    {
        var choices = Records<AffixGroupInfo>().ToDictionary(group => group.id, group => group.items.Count);
        return from rule in Rows<EquipGenerateRuleInfo>()
               let most = rule.Record.affixWeightList.FindLastIndex(weight => weight > 0)
               let available = choices.GetValueOrDefault(rule.Record.affixGroupID)
               where most > available
               select (rule.Row, $"affixWeightList goes up to {most} affixes, but affixGroupID has only {available}");
    }

    /// <summary>A hero's automatic aim looks up there whom to prefer.</summary>
    private Errors CheckMonsters()
    {
        var monsters = Records<MonsterInfo>().Select(monster => monster.id).ToHashSet();
        return from unit in Rows<UnitInfo>()
               where (UNIT_TYPE)unit.Record.heroType == UNIT_TYPE.HT_WILDLING && !monsters.Contains(unit.Record.id)
               select (unit.Row, "a monster also needs a row in MonsterInfo.txt");
    }

    /// <summary>Shops show what the first reward gives in the camp.</summary>
    private Errors CheckGoods()
    {
        var shown = Records<RewardGroupInfo>()
            .Where(group => group.difficultyList.Exists(entry => (DIFFICULTY_TYPE)entry.difficulty == DIFFICULTY_TYPE.DT_LOBBY))
            .Select(group => group.id).ToHashSet();
        return from goods in Rows<GoodsInfo>()
               where !shown.Contains(goods.Record.rewards[0])
               select (goods.Row, $"reward {goods.Record.rewards[0]} has no entry for {DIFFICULTY_TYPE.DT_LOBBY}, the camp");
    }

    /// <summary>A hero leaves a floor for its home, and starts on those of the gate.</summary>
    private Errors CheckFloors()
    {
        var floors = Rows<FloorInfo>().SelectMany(difficulty => difficulty.Record.details ?? [], static (difficulty, floor) =>
            (difficulty.Row, Difficulty: difficulty.Record.id, Floor: floor)).ToList();
        var known = floors.Select(each => (each.Difficulty, each.Floor.level)).ToHashSet();
        var homes = floors.Select(each => (each.Row, Kind: "home", Difficulty: (uint)each.Floor.homeInfo.type, Level: each.Floor.homeInfo.floor));
        var starts = Rows<TransportConditionInfo>().SelectMany(gate => gate.Record.details, static (gate, start) =>
            (gate.Row, Kind: "start", Difficulty: gate.Record.id, Level: start.level));
        return from place in homes.Concat(starts).Distinct()
               where !known.Contains((place.Difficulty, place.Level))
               select (place.Row, $"the {place.Kind} {(DIFFICULTY_TYPE)place.Difficulty} {place.Level} is not a floor");
    }

    /// <summary>Each day needs a floor for each hunt.</summary>
    private Errors CheckHunts()
    {
        var needed = Records<HuntingInfo>().Select(hunt => hunt.randomConfigIndex + 1).DefaultIfEmpty().Max();
        var floors = Records<FloorInfo>().Where(difficulty => difficulty.id == (uint)DIFFICULTY_TYPE.DT_HUNT)
            .SelectMany(difficulty => difficulty.details ?? []).Select(floor => floor.level).ToHashSet();
        return from day in Rows<HuntingRandomInfo>().DistinctBy(day => (day.Row.Path, day.Row.Line))
               where day.Record.floorConfigList.Count < needed || !floors.IsSupersetOf(day.Record.floorConfigList)
               select (day.Row, "floorConfigList has no floor for one of the hunts");
    }

    /// <summary>The page for treasure maps has a button for each of three shops.</summary>
    private Errors CheckMapmaker()
    {
        var counts = Records<RegularShopInfo>().ToDictionary(shop => shop.id, shop => shop.itemList?.Count ?? 0);
        return from map in Rows<TreasureMapExchangeInfo>()
               from shop in new[] { map.Record.oneDrawShopID, map.Record.tenDrawShopID, map.Record.exchangeShopID }.Distinct()
               where counts.GetValueOrDefault(shop) != 1
               select (map.Row, $"shop {shop} needs exactly one entry in RegularShopInfo.txt");
    }

    /// <summary>Players go through these levels one by one.</summary>
    private Errors CheckLevels() =>
    [
        .. FindGaps<ExtractorInfo>(level => level.id), .. FindGaps<MagicBottleInfo>(level => level.id),
        .. FindGaps<AmuletLevelInfo>(level => level.id), .. FindGaps<ChipLevelInfo>(level => level.id), .. FindGaps<GuildInfo>(level => level.id),
    ];

    private Errors FindGaps<T>(Func<T, uint> levelOf)
    {
        var levels = Records<T>().Select(levelOf).ToHashSet();
        return from row in Rows<T>()
               let level = levelOf(row.Record)
               where level > 1 && !levels.Contains(level - 1)
               select (row.Row, $"the row of level {level - 1} is missing");
    }

    /// <summary>A level has the price of the next one, so only the last needs none.</summary>
    private Errors CheckLevelPrices() =>
        from level in Rows<ExtractorInfo>().OrderBy(level => level.Record.id).Select(level => (level.Row, level.Record.costs)).SkipLast(1)
            .Concat(Rows<MagicBottleInfo>().OrderBy(level => level.Record.id).Select(level => (level.Row, level.Record.costs)).SkipLast(1))
        where level.costs is not { Count: > 0 }
        select (level.Row, "costs is missing: the price of the next level");

    private Errors CheckSeasonCards() =>
        from offer in Rows<MonthCardInfo>().Take(1)
        where !Records<MonthCardInfo>().Any(other => other.conditionCardLevel == 1)
        select (offer.Row, "a row for conditionCardLevel 1 is missing, which also counts for all levels without one");
}
