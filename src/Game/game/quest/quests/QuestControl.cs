using brav.vrk.account;
using brav.vrk.quest.command;
using brav.vrk.quest.e;
using brav.vrk.quest.etc;

namespace brav.vrk.quest;

/// <summary>The active quests of a character, and the ids of those that it has finished.</summary>
public sealed class QuestControl(Character owner)
{
    private readonly List<Quest> m_quests = [];
    private readonly HashSet<uint> m_logs = [];

    public List<Quest> getQuests() => m_quests;

    public HashSet<uint> getQuestLogs() => m_logs;

    public Quest? findQuest(uint questID) => m_quests.Find(quest => quest.id == questID);

    public bool hasWaitClaimedItem() => m_quests.Exists(static quest => quest.isClaimable() && !quest.isOfType(QuestType.QT_ACTIVITY));

    public bool hasWaitActivityClaimedItem() => m_quests.Exists(static quest => quest.isClaimable() && quest.isOfType(QuestType.QT_ACTIVITY));

    public void reset()
    {
        // Objectives that went on listening would report their stale progress over that of the reloaded ones.
        deinitQuest();
        m_logs.Clear();
    }

    /// <summary>The list includes the quests that notices have added since it was asked for.</summary>
    public void initQuest(List<Quest> quests)
    {
        if (GameDataCenter.getInstance().currentAccount == null)
            return;
        deinitQuest();
        quests.ForEach(add);
    }

    public void initQuestLog(List<uint> questIDs) => m_logs.UnionWith(questIDs);

    public void deinitQuest() => removeAll(static _ => true);

    public void clearDailyQuests() => removeAll(static quest => quest.isOfType(QuestType.QT_DAILY));

    public void accept(Quest quest)
    {
        add(quest);
        QuestEventModule.getInstance().refresh();
        EventModule.raise<NewQuestEvent>(e => (e.questID, e.isShow, e.isFinished) = (quest.id, quest.getInfo()?.isShow ?? 0, quest.isFinish()));
    }

    /// <summary>Moves a quest to the log. A daily quest stays listed until the daily refresh.</summary>
    public void finishQuest(uint questID)
    {
        if (findQuest(questID) is not { } quest)
        {
            debuger.error("finish not exist quest:{0}", questID);
            return;
        }
        if (quest.isOfType(QuestType.QT_DAILY))
            return;
        quest.deinit();
        m_quests.Remove(quest);
        m_logs.Add(questID);
    }

    /// <summary>Stores the progress of an objective that the server counts.</summary>
    public void updateQuestObject(uint questID, byte objectIndex, int time, byte finished, QuestObjectData data)
    {
        if (findQuest(questID)?.findQuestObject(objectIndex) is not { } objective)
        {
            debuger.error("update not exist quest:{0} object:{1}", questID, objectIndex);
            return;
        }
        (objective.time, objective.finished) = (time, finished);
        objective.resetData(data);
        EventModule.raise<UpdateQuestEvent>(e => e.questID = questID);
    }

    public void debugAddQuest(uint questID)
    {
        if (QuestReader.getInstance().getItem(questID) is { } info)
            accept(new Quest { id = questID, objects = Objectives.create(info.objects, time.now()) });
        else
            debuger.error("quest not exist ID = {0}", questID);
    }

    /// <summary>Reports the quest's first objective as finished.</summary>
    public void debugFinishQuest(uint questID)
    {
        if (findQuest(questID)?.findQuestObject(0) is not { } objective)
        {
            debuger.error("quest not exist ID = {0}", questID);
            return;
        }
        (objective.finished, objective.ownerID) = (1, questID);
        ProgressReportModule.getInstance().add(UpdateQuestCommand.create().init(objective));
    }

    /// <summary>Logs all quests and achievements, and registers their objectives again.</summary>
    public void checkListener()
    {
        foreach (string line in $"show quests:\n{this}\nshow achievements:\n{owner.achievement}".Split('\n'))
            debuger.warning(line);

        List<Achievement> achievements = owner.achievement.getActiveAchievements();
        m_quests.ForEach(quest => quest.deinit());
        achievements.ForEach(achievement => achievement.deinit());
        m_quests.ForEach(quest => quest.init());
        achievements.ForEach(achievement => achievement.init());
    }

    public override string ToString() =>
        $"quest count:{m_quests.Count}\n{string.Concat(m_quests)}quest log count:{m_logs.Count}\n{string.Concat(m_logs.Select(id => $"{id};"))}";

    private void add(Quest quest)
    {
        quest.init();
        m_quests.Add(quest);
    }

    private void removeAll(Predicate<Quest> match)
    {
        m_quests.FindAll(match).ForEach(quest => quest.deinit());
        m_quests.RemoveAll(match);
    }
}
