/*
 * Turns fights, revivals and bopi changes into progress for quest objectives. Three handlers
 * besides the counting of kills share the state from getNoHurtState, or rather the kill handler
 * does with the two that track damage and new battles: a hit by the hero adds a monster to
 * targetList, a hit on the hero moves all targets to ignoreList, and a kill takes the monster out
 * of both. The other handlers filter events in matches and leave counting or summing to their base
 * classes.
 */
using brav.vrk.account.e;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.bopi.e;
using brav.vrk.battle.perform.quest.e;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;

namespace brav.vrk.quest;

[RegisterQuestEvent(QOT_KILL_UNIT, typeof(KillMonsterEvent))]
public sealed class onKillUnitEvent : QuestEventHandler<KillMonsterEvent>
{
    protected override bool handle(KillMonsterEvent e, QuestObject objective)
    {
        if (LocalPlayer.hero is not { } hero)
            return false;
        if (objective.getNoHurtState() is { } state)
        {
            // The handle leaves both lists before the conditions are checked, so a dead monster
            // isn't tracked further even if its kill doesn't count.
            state.targetList.Remove(e.handle);
            // Remove returns true only if the monster was on the list. If the hero hits A, is
            // hurt, then hits B, killing A is refused here while B goes on to the conditions.
            bool wasHurtMeanwhile = state.ignoreList.Remove(e.handle);
            if (wasHurtMeanwhile)
                return false;
        }

        QuestObjectParam param = objective.param;
        // Floor, health and team are judged at the moment of the kill; addTarget checks only the
        // monster and the mode.
        bool isWanted = param.allowsMonster(e.monsterID, e.tags)
            && param.allows(QPT_FLOOR, hero.getBattle().floor.currentFloor)
            && param.allowsHealthOf(hero)
            && param.allows(QPT_TEAM, e.team)
            && param.allowsMode(e.battleFieldType, e.difficulty);
        return isWanted && objective.add(1);
    }
}

/// <summary>For kills without being hurt: tracks the monsters that the hero has hit, and disqualifies them when it is hit.</summary>
[RegisterQuestEvent(QOT_KILL_UNIT, typeof(QuestDamageEvent))]
public sealed class onQuestDamageEvent : QuestEventHandler<QuestDamageEvent>
{
    protected override bool handle(QuestDamageEvent e, QuestObject objective) =>
        objective.getNoHurtState() is { } state && (e.active ? addTarget(e, objective.param, state) : ignoreTargets(state));

    private static bool addTarget(QuestDamageEvent e, QuestObjectParam param, QuestParamData.BODY.NoHurt state)
    {
        // A monster on ignoreList must not become a target again, or another hit after the hero
        // was hurt would make its kill count.
        if (state.targetList.Contains(e.handle) || state.ignoreList.Contains(e.handle))
            return false;
        if (!param.allowsMonster(e.monsterID, e.tags) || !param.allowsMode(e.battleFieldType, e.difficulty))
            return false;
        state.targetList.Add(e.handle);
        return true;
    }

    private static bool ignoreTargets(QuestParamData.BODY.NoHurt state)
    {
        if (state.targetList.Count == 0)
            return false;
        // The targets have to be copied before the list is cleared, or the monsters would lose
        // their disqualification.
        state.ignoreList.AddRange(state.targetList);
        state.targetList.Clear();
        return true;
    }
}

/// <summary>Forgets the tracked monsters, because their handles mean nothing in the next battle.</summary>
[RegisterQuestEvent(QOT_KILL_UNIT, typeof(ClearKillUnitDataEvent))]
public sealed class onEnterBattleForKillEvent : QuestEventHandler<ClearKillUnitDataEvent>
{
    protected override bool handle(ClearKillUnitDataEvent e, QuestObject objective)
    {
        if (objective.getNoHurtState() is not { } state || state.targetList.Count + state.ignoreList.Count == 0)
            return false;
        state.targetList.Clear();
        state.ignoreList.Clear();
        return true;
    }
}

[RegisterQuestEvent(QOT_REVIVE, typeof(QuestUnitReviveEvent))]
public sealed class onReviveEvent : CountingHandler<QuestUnitReviveEvent>
{
    /// <summary>
    /// The hero has to be the one reviving, and reviving itself doesn't count.
    /// </summary>
    protected override bool matches(QuestUnitReviveEvent e, QuestObject objective) =>
        LocalPlayer.isHero(e.UnitHandle)
        && !LocalPlayer.isHero(e.revivedUnitHandle)
        && objective.param.allowsMode(e.battleFieldType, e.difficulty);
}

[RegisterQuestEvent(QOT_BE_REVIVED, typeof(QuestUnitBeReviveEvent))]
public sealed class onBeRevivedEvent : CountingHandler<QuestUnitBeReviveEvent>
{
    protected override bool matches(QuestUnitBeReviveEvent e, QuestObject objective) =>
        LocalPlayer.isHero(e.revivedUnitHandle) && objective.param.allowsMode(e.battleFieldType, e.difficulty);
}

[RegisterQuestEvent(QOT_GET_BOPI, typeof(BoPiUpdateCountEvent))]
public sealed class onGetBopiEvent : SummingHandler<BoPiUpdateCountEvent>
{
    // The event is raised for every hero in the battle.
    protected override bool matches(BoPiUpdateCountEvent e, QuestObject objective) => LocalPlayer.isHero(e.handle);

    /// <summary>
    /// Adds the size of the change, not 1 for each event.
    /// </summary>
    protected override long getAmount(BoPiUpdateCountEvent e) => e.changeCount;
}

[RegisterQuestEvent(QOT_SPEND_BOPI, typeof(BoPiSpendEvent))]
public sealed class onSpendBopi : SummingHandler<BoPiSpendEvent>
{
    protected override long getAmount(BoPiSpendEvent e) => e.changeCount;
}
