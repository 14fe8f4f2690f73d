using System.Globalization;
using System.Reflection;
using brav.resource;
using brav.vrk.common.etc;
using game.ui.uidata.fashion;
using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses rows that are well formed, but that the game can't work with.</summary>
internal static class RowRules
{
    public static void Check(object record, int line)
    {
        if (record is MonsterGroupInfo group && !group.monsterGroupDetail.SelectMany(race => race.monsterGroupRareInfo).All(CanSpendAnyBudget))
            throw new TableException(line, "a list of monsters needs one that costs 1 and none that is free, or filling an area never ends");
        if (record is ItemInfo { body.skill: null } item && (item.petCanPick != 0 || item.autoPickUp != 0))
            throw new TableException(line, "an item that flies to a hero is used at once, so it needs a skill");
        if (record is ItemInfo { isPile: not 0, pileCount: 1 })
            throw new TableException(line, "isPile needs a pileCount above 1; set isPile to 0 if the items don't stack");
        if (record is EquipGenerateRuleInfo { affixWeightList: not { Count: > 0 } })
            throw new TableException(line, "affixWeightList is missing: the weights of having 0, 1, 2 ... affixes");
        if (record is EquipGenerateRuleInfo { damageList.Count: 1 })
            throw new TableException(line, "damageList needs two numbers: the least and the greatest damage");
        if (record is EquipGenerateRuleInfo { curseRate: > 0, curseAttrMinCount: not 0 and var curses } rule && (rule.curseAttrMaxCount != curses || rule.curseAttrList?.Count != curses))
            throw new TableException(line, "curseAttrMinCount and curseAttrMaxCount aren't the number of entries in curseAttrList");
        if (FindSmithPrice(record) is { } price && price.CountBy(cost => cost.costItemType).Any(kind => kind.Value > 1))
            throw new TableException(line, "the smith can only ask for gold and one material");
        if (record is CurseAltarOptionInfo { costItem: { costItemCount: not 0, costItemType: not (int)DRAWING_FORGE_COST_TYPE.DFCT_ITEM } })
            throw new TableException(line, "the altar can only ask for items");
        if (record is CurseAltarOptionInfo { confirm: 0, confirmText.langID: not 0 })
            throw new TableException(line, "the option never asks for a confirmation, so its text is never shown");
        if (record is FashionInfo { slotTypes: { } slots, fashion.fashionType: var look } && slots.Exists(slot => slot < (byte)FASHION_SLOT_TYPE.FST_HEAD != (look == (byte)FASHION_TYPE.FT_COLOR)))
            throw new TableException(line, "HAIR, SKIN and EYE take colours, and no other slot does");
        if (record is FloorInfo { details: { } floors } && floors.CountBy(floor => floor.level).FirstOrDefault(entry => entry.Value > 1) is { Value: > 1 } twice)
            throw new TableException(line, $"floor {twice.Key} is listed twice");
        if (FindGoodsNumbers(record).CountBy(number => number).FirstOrDefault(entry => entry.Value > 1) is { Value: > 1 } shared)
            throw new TableException(line, $"two goods have the number {shared.Key}, by which a purchase names them");
        if (record is MapInfo { connectCode: not { Count: 4 } })
            throw new TableException(line, "connectCode needs a value for each of the four sides");
        if (record is MapInfo stage && stage.areaMinNum > stage.areaMaxNum)
            throw new TableException(line, "areaMinNum is more than areaMaxNum");
        if (record is FashionInfo { costs: not { Count: > 0 }, costs2: not { Count: > 0 } } fashion && fashion.fashionWays?.Contains((byte)GetFashionWay.Cash) == true)
            throw new TableException(line, "the fashion is sold without a price");
        if (record is ActivityInfo { body.letou: { } board } && board.lineRewards.Exists(reward => reward.lineCells.Exists(cell => cell >= board.cells.Count)))
            throw new TableException(line, "a line has a cell that isn't on the board, so it can't be completed");
        if (record is SeasonLevelInfo season && season.level != season.id)
            throw new TableException(line, "the row's number has to be its level");
        if (record is GoodsInfo { conditions: { } conditions } && conditions.Exists(CrossesMidnight))
            throw new TableException(line, "the goods are never on sale: offer them twice, from 0 and until 24, if the hours cross midnight");
        if (record is GlobalConfigInfo setting && typeof(GlobalConfigReader).GetField(setting.key) is { } field)
            CheckSetting(setting, field, line);
    }

    private static IEnumerable<int> FindGoodsNumbers(object record) => record switch
    {
        RegularShopInfo shop => shop.itemList.Select(goods => goods.id),
        RandomShopInfo shop => shop.itemList.Select(goods => goods.id),
        _ => [],
    };

    private static List<CostDetail>? FindSmithPrice(object record) => record switch
    {
        AffixLevelUpInfo improvement => improvement.costs,
        ReplacePresetAttrCostInfo refinement => refinement.costList,
        PurificationCostInfo purification => purification.costList,
        _ => null,
    };

    private static void CheckSetting(GlobalConfigInfo setting, FieldInfo field, int line)
    {
        if (!CanParse(setting.value, field.FieldType))
            throw new TableException(line, $"the game can't read {setting.key}, nor any setting after it");
        if (field.GetCustomAttribute<WithinAttribute>()?.FindError(long.Parse(setting.value, CultureInfo.InvariantCulture)) is { } error)
            throw new TableException(line, $"{setting.key} is {error}");
    }

    /// <summary>A daily time limit of 2210 lasts from 10 to 22 o'clock.</summary>
    private static bool CrossesMidnight(ConditionDetail condition) =>
        condition.conditionType == (int)DRAWING_CONDITION_TYPE.DCT_TIME_LIMIT && condition.conditionValue / 100 < condition.conditionValue % 100;

    /// <summary>Fractions are stored as whole thousandths.</summary>
    private static bool CanParse(string value, Type type)
    {
        try
        {
            return !type.IsPrimitive || Convert.ChangeType(value, type == typeof(float) ? typeof(int) : type, CultureInfo.InvariantCulture) != null;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            return false;
        }
    }

    private static bool CanSpendAnyBudget(MonsterGroupRareInfo list) =>
        list.monsterInfoList.Exists(monster => monster is { cost: 1, monsterWeight: > 0 })
        && list.monsterInfoList.TrueForAll(monster => monster.cost > 0);
}
