using brav.vrk.achievement.e;
using brav.vrk.achievement.etc;
using brav.vrk.quest;
using brav.vrk.quest.command;

namespace brav.vrk.achievement;

/// <summary>The active achievements of a character, and the ids of those whose reward it has taken.</summary>
public sealed class AchievementControl
{
    private const byte CHALLENGE_TAG = 2;

    private readonly List<Achievement> m_achievements = [];
    private readonly HashSet<uint> m_logs = [];

    public List<Achievement> getActiveAchievements() => m_achievements;

    public HashSet<uint> getFinishedAchievements() => m_logs;

    public Achievement? findAchievement(uint id) => m_achievements.Find(achievement => achievement.id == id);

    public bool checkHasAchievement(uint id) => findAchievement(id) != null;

    public bool isFinsih(uint id) => m_logs.Contains(id);

    public bool checkAchievement(Achievement achievement) => achievement.getInfo() != null;

    public bool checkAchievement(uint id) => AchievementReader.getInstance().getItem(id) != null;

    /// <summary>Returns the first passed challenge whose reward is waiting.</summary>
    public Achievement? getFinishedChallenge() =>
        m_achievements.Find(static achievement => achievement.getInfo()?.tag == CHALLENGE_TAG && achievement.isFinish());

    public uint reCalAchievementPoint() => (uint)m_logs.Sum(static id => AchievementReader.getInstance().getItem(id)?.starNum ?? 0);

    public void reset()
    {
        deinitAchievement();
        m_logs.Clear();
    }

    public void deinitAchievement()
    {
        m_achievements.ForEach(achievement => achievement.deinit());
        m_achievements.Clear();
    }

    /// <summary>The list includes the achievements that notices have added since it was asked for.</summary>
    public void initAchievement(List<Achievement> achievements)
    {
        deinitAchievement();
        achievements.FindAll(checkAchievement).ForEach(addAchievement);
    }

    public void initAchievementLog(List<uint> ids) => m_logs.UnionWith(ids.Where(checkAchievement));

    public void addAchievement(Achievement achievement)
    {
        achievement.init();
        m_achievements.Add(achievement);
    }

    /// <summary>Adds an achievement, evaluates its objectives, and then raises <see cref="NewAchievementEvent"/>.</summary>
    public void accept(Achievement achievement)
    {
        addAchievement(achievement);
        QuestEventModule.getInstance().refresh();
        announce(achievement);
    }

    /// <summary>Like <see cref="accept"/>, but raises the event before the objectives are evaluated.</summary>
    public void appectAchievement(Achievement achievement)
    {
        addAchievement(achievement);
        announce(achievement);
        QuestEventModule.getInstance().refresh();
    }

    public void finishAchievement(uint id)
    {
        if (findAchievement(id) is not { } achievement)
        {
            debuger.error("finish not exist chievement:{0}", id);
            return;
        }
        achievement.deinit();
        m_achievements.Remove(achievement);
        m_logs.Add(id);
    }

    /// <summary>Stores the progress of an objective that the server counts.</summary>
    public void updateQuestObject(uint id, byte objectIndex, byte finished, QuestObjectData data)
    {
        if (findAchievement(id)?.findQuestObject(objectIndex) is not { } objective)
        {
            debuger.error("update not exist achievement:{0} object:{1}", id, objectIndex);
            return;
        }
        objective.finished = finished;
        objective.resetData(data);
        EventModule.raise<UpdateAchievementEvent>(e => e.achID = id);
    }

    public void debugAddAchievement(uint id)
    {
        if (AchievementReader.getInstance().getItem(id) is { } info)
            accept(new Achievement { id = id, objects = Objectives.create(info.objects, time.now()) });
        else
            debuger.error("quest not exist ID = {0}", id);
    }

    /// <summary>Reports the achievement's first objective as finished.</summary>
    public void debugFinishAchievement(uint id)
    {
        if (findAchievement(id)?.findQuestObject(0) is not { } objective)
        {
            debuger.error("quest not exist ID = {0}", id);
            return;
        }
        (objective.finished, objective.ownerID) = (1, id);
        ProgressReportModule.getInstance().add(UpdateAchievementCommand.create().init(objective));
    }

    public override string ToString() =>
        $"achievement count:{m_achievements.Count}\n{string.Concat(m_achievements)}"
        + $"achievement log count:{m_logs.Count}\n{string.Concat(m_logs.Select(id => $"{id};"))}";

    private static void announce(Achievement achievement) => EventModule.raise<NewAchievementEvent>(e =>
        (e.achID, e.isShow, e.isFinished) = (achievement.id, achievement.getInfo()?.isShow ?? 0, achievement.isFinish()));
}
