/*
 * Turns events about battles, treasure, scores and raids into progress for quest objectives. Each
 * handler derives from CountingHandler and differs in the conditions that matches checks, or in
 * having none of its own. Most conditions come from objective.param, where a missing one accepts
 * every event; the handler for chests departs from that.
 */
using brav.vrk.account.e;
using brav.vrk.battle.logic.crack.e;
using brav.vrk.battle.logic.framesynchr.e;
using brav.vrk.battle.logic.skill.e;
using brav.vrk.item.e;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;

namespace brav.vrk.quest;

[RegisterQuestEvent(QOT_ENTER_BATTLE, typeof(EnterBattleEvent))]
public sealed class onEnterBattleEvent : CountingHandler<EnterBattleEvent>
{
    /// <summary>
    /// isHero has to come first: the ! on LocalPlayer.hero relies on it having confirmed that there
    /// is a hero.
    /// </summary>
    protected override bool matches(EnterBattleEvent e, QuestObject objective) =>
        LocalPlayer.isHero(e.handle)
        && objective.param.allows(QPT_BATTLEFIELD_TYPE, e.battleFieldType)
        && objective.param.allows(QPT_FLOOR, e.floor)
        && objective.param.allowsTeamOf(LocalPlayer.hero!);
}

[RegisterQuestEvent(QOT_INSTANCEPASS, typeof(PassInstanceEvent))]
public sealed class onPassInstanceEvent : CountingHandler<PassInstanceEvent>
{
    /// <summary>
    /// e.team == 0 becomes 1 for the comparison, so a team condition of 1 asks for a pass without a
    /// team. The health is the hero's when the event is handled.
    /// </summary>
    protected override bool matches(PassInstanceEvent e, QuestObject objective) =>
        objective.param.allowsMode(e.battleFieldType, e.difficulty)
        && objective.param.allows(QPT_FLOOR, e.floor)
        && LocalPlayer.hero is { } hero
        && objective.param.allowsHealthOf(hero)
        && objective.param.allows(QPT_TEAM, e.team == 0)
        && objective.param.allows(QPT_SAME_GUILD, e.sameGuild);
}

/// <summary>The objective has to name the kind of chest; without that nothing counts.</summary>
[RegisterQuestEvent(QOT_OPEN_TREASURE, typeof(OpenTreasureEvent))]
public sealed class onOpenTresure : CountingHandler<OpenTreasureEvent>
{
    /// <summary>
    /// Compares with getValue directly instead of using allows: a missing condition gives null,
    /// which equals no id.
    /// </summary>
    protected override bool matches(OpenTreasureEvent e, QuestObject objective) =>
        LocalPlayer.isHero(e.unitHandle) && objective.param.getValue(QPT_UNIT_ID) == e.id;
}

/// <summary>
/// Has no matches of its own, so no condition of the objective is looked at here.
/// </summary>
[RegisterQuestEvent(QOT_DIG_TREASURE, typeof(DigTreasureEvent))]
public sealed class onDigTreasureEvent : CountingHandler<DigTreasureEvent>;

[RegisterQuestEvent(QOT_USE_SP_DEVICE, typeof(UseSpDeviceEvent))]
public sealed class onUseSpDeviceEvent : CountingHandler<UseSpDeviceEvent>
{
    protected override bool matches(UseSpDeviceEvent e, QuestObject objective) => objective.param.allows(QPT_USE_SP_UNIT, e.unitType);
}

[RegisterQuestEvent(QOT_GET_SCORE, typeof(GetScoreEvent))]
public sealed class onGetScoreEvent : CountingHandler<GetScoreEvent>
{
    /// <summary>
    /// The score is a minimum, and reaching it adds to the count; the score itself isn't summed up.
    /// </summary>
    protected override bool matches(GetScoreEvent e, QuestObject objective) => objective.param.isReachedBy(QPT_SCORE, e.score);
}

[RegisterQuestEvent(QOT_GET_STAT_SCORE_TIMES, typeof(GetStatScoreEvent))]
public sealed class onGetStatScoreEvent : CountingHandler<GetStatScoreEvent>
{
    protected override bool matches(GetStatScoreEvent e, QuestObject objective) =>
        LocalPlayer.isHero(e.handle) && objective.param.allows(QPT_FLOOR, e.floor) && objective.param.allows(QPT_DIFFICULTY, e.difficulty);
}

[RegisterQuestEvent(QOT_GET_RAID_RANK, typeof(GetRaidRankEvent))]
public sealed class onQuestRaidRank : CountingHandler<GetRaidRankEvent>
{
    /// <summary>
    /// A rank counts if it is no larger than the condition's: with 3, ranks 1 to 3 pass and 4
    /// doesn't. Without the condition any rank will do.
    /// </summary>
    protected override bool matches(GetRaidRankEvent e, QuestObject objective) =>
        LocalPlayer.hero != null
        && objective.param.allows(QPT_FLOOR, e.floor)
        && (objective.param.getValue(QPT_RAID_RANK) is not { } lowestRank || e.rank <= lowestRank);
}

[RegisterQuestEvent(QOT_GET_RAID_TITLE, typeof(GetRaidTitleEvent))]
public sealed class onQuestRaidTitle : CountingHandler<GetRaidTitleEvent>
{
    /// <summary>
    /// Title and level are matched exactly and independently, so a higher level of the wanted title
    /// is refused.
    /// </summary>
    protected override bool matches(GetRaidTitleEvent e, QuestObject objective) =>
        LocalPlayer.isHero(e.handle)
        && objective.param.allows(QPT_BATTLEFIELD_TYPE, e.battleFieldType)
        && objective.param.allows(QPT_FLOOR, e.floor)
        && objective.param.allows(QPT_RAID_TITLE, e.title)
        && objective.param.allows(QPT_RAID_TITLE_LEVEL, e.level);
}
