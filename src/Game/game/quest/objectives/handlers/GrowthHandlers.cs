/*
 * Turns levels, attributes, handbook unlocks and finished daily quests into progress for quest
 * objectives. Level, character and attribute handlers read the current state of the hero or
 * account, so they don't depend on having seen earlier events. The handlers for unlocks and single
 * daily quests count matching events, and the one for all daily quests looks at what is still
 * open.
 */
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.perform.quest.e;
using brav.vrk.handbook.e;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;

namespace brav.vrk.quest;

[RegisterQuestEvent(QOT_LEVEL, typeof(LevelUpEvent), listenRefresh: true)]
public sealed class onLevelEvent : QuestEventHandler
{
    public override bool onEvent(EventBase? e, QuestObject objective)
    {
        if (LocalPlayer.hero?.attribute.getLevel() is not { } level)
            return false;
        // With a level condition of 10 and a goal of 20, level 15 finishes the objective, while 9
        // and 21 don't.
        var goal = (ushort)objective.getGoal();

        // With a level condition, the goal is the upper end of a range of levels.
        if (objective.param.getValue(QPT_HERO_LEVEL) is { } lowest)
            return lowest <= level && level <= goal && objective.finish();
        // Without a level condition the count shows the level itself, and is stored before the
        // goal is tested.
        objective.data.count = level;
        return level >= goal && objective.finish();
    }
}

/// <summary>Counts the account's characters that have reached a level.</summary>
[RegisterQuestEvent(QOT_ROLE, typeof(LevelUpEvent), listenRefresh: true)]
public sealed class onRoleLevelUpEvent : OwnershipHandler
{
    /// <summary>
    /// Without an account the result is null, which differs from 0 for an account where no
    /// character qualifies.
    /// </summary>
    protected override int? countOwned(QuestObject objective) =>
        LocalPlayer.account?.getCharacterList().Count(role => objective.param.isReachedBy(QPT_HERO_LEVEL, role.charData.level));
}

/// <summary>Follows the highest of the hero's four basic attributes.</summary>
[RegisterQuestEvent(QOT_BASIC_ATTRIBUTE, typeof(UpdateAttributeEvent))]
public sealed class onUpdateAttributeEvent : QuestEventHandler<UpdateAttributeEvent>
{
    protected override bool handle(UpdateAttributeEvent e, QuestObject objective)
    {
        if (LocalPlayer.hero is not { } hero || e.context.handle != hero.handle)
            return false;
        long highest = 0;
        // Steps through the enum by number, so the basic attributes have to stay consecutive from
        // STRENGTH to PHYSIQUE.
        for (var type = BATTLE_ATTRIBUTE_TYPE.STRENGTH; type <= BATTLE_ATTRIBUTE_TYPE.PHYSIQUE; type++)
            highest = Math.Max(highest, hero.attribute.getRunAttribute(type));
        return highest >= objective.getGoal() ? objective.finish() : objective.raiseTo(highest);
    }
}

[RegisterQuestEvent(QOT_HANDBOOK_UNLOCK, typeof(FinishUnlockEvent))]
public sealed class onHandbookUnlockEvent : CountingHandler<FinishUnlockEvent>
{
    protected override bool matches(FinishUnlockEvent e, QuestObject objective) => e.code == 0;
}

/// <summary>Counts the daily quests whose reward was taken.</summary>
[RegisterQuestEvent(QOT_FINISH_QUEST, typeof(CompleteEvent))]
public sealed class onCompleteDailyEvent : CountingHandler<CompleteEvent>
{
    /// <summary>
    /// The type has to be daily even without a condition; a condition for another type therefore
    /// matches nothing.
    /// </summary>
    protected override bool matches(CompleteEvent e, QuestObject objective) =>
        e.type == (byte)QuestType.QT_DAILY && objective.param.allows(QPT_QUEST_TYPE, e.type);
}

[RegisterQuestEvent(QOT_FINISH_ALL_DAILY, typeof(CompleteEvent))]
public sealed class onCompleteAllDailyEvent : QuestEventHandler<CompleteEvent>
{
    /// <summary>How many daily quests may still be open, counting the one that has this objective.</summary>
    private const int MAX_OPEN_QUESTS = 2;

    protected override bool handle(CompleteEvent e, QuestObject objective)
    {
        if (e.type != (byte)QuestType.QT_DAILY || LocalPlayer.character?.quest.getQuests() is not { } quests)
            return false;
        // With three daily quests open nothing happens; with two or fewer the objective is
        // finished.
        if (quests.Count(isOpenDailyQuest) > MAX_OPEN_QUESTS)
            return false;
        objective.data.count = 1;
        return objective.finish();
    }

    /// <summary>
    /// A quest without info isn't counted as open, nor is a hidden one or a guild's.
    /// </summary>
    private static bool isOpenDailyQuest(Quest quest) =>
        quest.isOfType(QuestType.QT_DAILY) && quest.getInfo() is { isShow: not 0, isGuild: 0 } && !quest.isFinish();
}
