using brav.vrk.battle.logic.reward.etc;
using brav.vrk.item;

namespace brav.vrk.battle.logic.core;

/// <summary>Rolls reward groups and hands out what comes up. All draws are from the battle's current generator.</summary>
public static class RewardVel
{
    private const int TEAM_DRAWS_IN_TENTHS = 13;

    private static readonly List<RewardBagItem> g_results = [];

    /// <summary>Drops one reward group.</summary>
    /// <param name="unit">The killer or opener.</param>
    /// <param name="deadUnit">Where it drops.</param>
    /// <returns>False if the group has nothing for this floor.</returns>
    public static bool doReward(uint rewardID, int level, BattleUnit unit, BattleUnit deadUnit)
    {
        if (getReceiver(unit) is not { } receiver)
            return false;
        int lucky = deadUnit.isTreasure() ? getTreasureLuck(receiver) : 0;
        VInt3 offset = deadUnit.isTreasure() ? getPlaceInFront(deadUnit) : VInt3.zero;

        // Not the shared list: a reward can raise a level, whose script can roll another reward.
        using var _ = Pooled.takeList(out List<RewardBagItem> drawn);
        if (!roll(rewardID, level, receiver, lucky, drawn))
            return false;
        foreach (RewardBagItem entry in drawn)
            entry.doReward(receiver, deadUnit, offset);
        return true;
    }

    /// <summary>Drops what a chest holds. The result depends on the chest, not on when it is opened.</summary>
    public static void doTreatureReward(BattleUnit treatureUnit, BattleUnit? hero)
    {
        if (hero == null)
            return;
        Battle battle = treatureUnit.getBattle();
        battle.replaceRandomGenerator((int)treatureUnit.handle.serial);
        foreach (uint reward in treatureUnit.getInfo()!.rewards)
            doReward(reward, battle.floor.currentFloor, hero, treatureUnit);
        if (hero.ability.hasAbility(ABILITY_TYPE.AT_PICK_GOLD_MASTER))
            doReward(GlobalConfigReader.getInstance().gold_Item_reward_id, battle.floor.currentFloor, hero, treatureUnit);
        battle.restoreRandomGenerator();
    }

    /// <summary>Drops bound equipment made by a generator rule.</summary>
    public static void doBindEquipReward(uint generaterID, int level, BattleUnit unit, BattleUnit deadUnit)
    {
        Battle battle = unit.getBattle();
        Item? item = ItemManager.createItemByGeneraterAndDifficulty((int)generaterID, battle.randomGenerator, battle.floor.difficulty);
        if (item == null)
            return;
        item.bind();
        ItemDrop.dropEquipment(unit, deadUnit, item, deadUnit.location.position);
    }

    /// <summary>Makes one item of a reward group without dropping it. Returns null if no item comes up.</summary>
    public static Item? pickRewardItem(uint rewardID, Battle battle)
    {
        List<RewardBagItem>? drawn = getRewardBagRateItemList(rewardID, battle, battle.floor.difficulty, battle.floor.currentFloor);
        return drawn is [var entry, ..] ? entry.doReward(battle) : null;
    }

    /// <summary>Rolls a reward group for a unit.</summary>
    /// <param name="lucky">0 for the unit's own luck.</param>
    /// <returns>A shared list that the next call overwrites, or null if the group has nothing for this floor.</returns>
    public static List<RewardBagItem>? getRewardBagRateItemList(uint rewardID, int level, BattleUnit unit, int lucky)
    {
        g_results.Clear();
        return roll(rewardID, level, unit, lucky, g_results) ? g_results : null;
    }

    /// <summary>Rolls every band that contains the level, or all bands for level 0, without luck or team bonus.</summary>
    /// <returns>A shared list that the next call overwrites, or null for an unknown group.</returns>
    public static List<RewardBagItem>? getRewardBagRateItemList(uint rewardID, Battle battle, int difficulty, int level)
    {
        g_results.Clear();
        if (RewardGroupReader.getInstance().getItem(rewardID) is not { } group)
            return null;
        if (group.difficultyList.findFirst(difficulty, static (entry, difficulty) => entry.difficulty == difficulty) is { } entry)
            foreach (RewardGroupLevelItem band in entry.levels)
                if (level == 0 || band.level.check(level))
                    draw(band, band.count, battle, lucky: 0, g_results);
        return g_results;
    }

    /// <summary>What a shadow earns goes to its hero. Returns null if that hero is gone.</summary>
    internal static BattleUnit? getReceiver(BattleUnit unit) => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_SHADOW ? unit.getLinkUnit() : unit;

    internal static int getTreasureLuck(BattleUnit unit) =>
        unit.ability.getAbilityValue(ABILITY_TYPE.AT_OPEN_TREATURE_ADD_LUCKY, getLuck(unit), skill: null, autoReduce: false, context: null);

    /// <summary>Appends the drawn entries to a list of the caller.</summary>
    internal static bool roll(uint rewardID, int level, BattleUnit unit, int lucky, List<RewardBagItem> results)
    {
        Battle battle = unit.getBattle();
        if (findBand(rewardID, battle.floor.difficulty, level) is not { } band)
            return false;
        bool isInTeam = unit.isHero() && unit.asHero().team.getTeam()?.getTeamSize() > 1;
        draw(band, isInTeam ? band.count * TEAM_DRAWS_IN_TENTHS / 10 : band.count, battle, lucky == 0 ? getLuck(unit) : lucky, results);
        return true;
    }

    private static void draw(RewardGroupLevelItem band, int count, Battle battle, int lucky, List<RewardBagItem> results)
    {
        for (var i = 0; i < count; i++)
            if (band.hit(battle, lucky)?.hit(battle) is { } entry)
                results.Add(entry);
    }

    /// <summary>If several entries of the difficulty have a band for the level, the last one counts.</summary>
    private static RewardGroupLevelItem? findBand(uint rewardID, byte difficulty, int level)
    {
        if (RewardGroupReader.getInstance().getItem(rewardID) is not { } group)
            return null;
        RewardGroupLevelItem? found = null;
        foreach (RewardGroupDifficultyItem entry in group.difficultyList)
            if (entry.difficulty == difficulty)
                found = entry.levels.findFirst(level, static (band, level) => band.level.check(level)) ?? found;
        return found;
    }

    private static int getLuck(BattleUnit unit) => (int)unit.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.LUCKY);

    private static VInt3 getPlaceInFront(BattleUnit chest) => chest.location.forward * chest.getInfo()!.volume switch
    {
        UNIT_VOLUME_DEF.NORMAL => VInt.Half,
        UNIT_VOLUME_DEF.BIG => VInt.One + VInt.Half,
        _ => VInt.One,
    };
}
