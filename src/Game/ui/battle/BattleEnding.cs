using game.ui.common;
using EndType = game.ui.uidata.battle.BattleEndUIData.EndType;

namespace game.ui.uidata.battle;

/// <summary>Decides when the battle is over for the local hero, and opens the matching result screen.</summary>
internal static class BattleEnding
{
    /// <summary>Returns whether a screen was opened.</summary>
    public static bool tryOpenScreen(Battle battle, BattleUnit hero)
    {
        var end = battle.floor.isPassed ? EndType.Pass : openBattleEnd(battle, hero);
        if (end == EndType.Count)
            return false;

        ResetCommitUI();
        if (battle.floor.isPassed)
            UIModule.getInstance().openOverlay(UIPaths.RAID_PASS);
        else
            BattleUIUtils.showBattleEnd(end);
        return true;
    }

    /// <summary>Returns <see cref="EndType.Count"/> while the hero's battle goes on.</summary>
    public static EndType openBattleEnd(Battle battle, BattleUnit hero)
    {
        var action = (UNIT_ACTION_TYPE?)hero.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL)?.type;
        if (action is not (UNIT_ACTION_TYPE.UAT_DEAD or UNIT_ACTION_TYPE.UAT_REPEL_DEAD))
            return EndType.Count;
        if (!hero.isEnterSummation() && returnsByShadow(battle, hero))
            return EndType.Count;

        if (battle.floor.isGuildBattle())
            return hero.isEnterSummation() ? getGuildBattleEnd(battle.floor) : EndType.Count;
        if (battle.floor.isChallengeLevel())
            return getEndlessEnd(battle.floor);
        if (hero.attribute.hp == 0)
            return EndType.Dead;
        return battle.mapControl.isAdventureCompleted() ? EndType.Pass : EndType.Home;
    }

    public static EndType getEndlessEnd(FloorControl floor)
    {
        var isRecord = floor.subItem > 0 && LocalPlayer.account?.wujinControl.getEndlessData()?.currentData is { } best
            && ((int)floor.raidID, floor.subItem).CompareTo((best.checkPoint, best.subItem)) > 0;
        return isRecord ? EndType.WujinDead_SubRefresh : EndType.WujinDead;
    }

    private static bool returnsByShadow(Battle battle, BattleUnit hero)
    {
        if (battle.unitPool.findActiveShadowUnit(hero.handle) == null)
            return false;
        var revivals = hero.ability.getAbilityValue(ABILITY_TYPE.AT_SHADOW_REVIVE, 0, null, autoReduce: false, null);
        return hero.asHero().shadowReviveCount < revivals;
    }

    private static EndType getGuildBattleEnd(FloorControl floor) =>
        floor.currentFloor == GlobalConfigReader.getInstance().guild_battle_summary_floor
            ? EndType.GuildBattleContinue
            : EndType.GuildBattleEnd;

    /// <summary>Drops all questions, which would otherwise cover the result screen.</summary>
    private static void ResetCommitUI()
    {
        CommitTip.clear();
        UIModule.getInstance().withdraw(UIPaths.COMMIT);
    }
}
