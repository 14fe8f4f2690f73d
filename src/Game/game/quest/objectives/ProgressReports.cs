using brav.vrk.achievement.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.quest.e;
using brav.vrk.quest.etc;

namespace brav.vrk.quest.command;

/// <summary>Reports one change of an objective.</summary>
public abstract class ProgressReport : SessionCommand
{
    // Copied at once: the objective may have changed again by the time that the report is sent.
    protected readonly QuestObjectData m_data = new();
    protected uint m_ownerID;
    protected byte m_index;
    protected byte m_finished;

    protected QuestObject m_questObject;
    private (int userID, int slot)? m_character;

    public bool isOfCurrentCharacter => m_character == currentCharacter;

    /// <summary>Whether the server may have replaced the owner by that of the next day, week or run, which has the same id.</summary>
    public virtual bool isExpired => false;

    private static (int userID, int slot)? currentCharacter => account is { } player ? (player.userID, player.ownCharacterIndex) : null;

    protected override bool expectsRefusal(int code) => true;

    public bool isAbout(ProgressReport other) =>
        (GetType(), m_character, m_ownerID, m_index) == (other.GetType(), other.m_character, other.m_ownerID, other.m_index);

    protected void copy(QuestObject objective)
    {
        m_questObject = objective;
        m_character = currentCharacter;
        (m_ownerID, m_index, m_finished) = (objective.ownerID, objective.index, objective.finished);
        CloneHelper.Copy(m_data, objective.data);
    }

    /// <summary>A refused report is logged, but neither repeated nor rolled back.</summary>
    protected void onReported(ushort code, string errorFormat)
    {
        if (code != 0)
            debuger.error(errorFormat, code);
        if (m_finished == 1)
            m_questObject.disable();
        announce();
        finish(true);
    }

    protected virtual void announce() { }
}

/// <summary>Pooled, because a fight can send one for each kill.</summary>
public abstract class ProgressReport<TSelf> : ProgressReport where TSelf : ProgressReport<TSelf>, new()
{
    public static TSelf create() => ClassObjectPool<TSelf>.getInstance().get();

    public TSelf init(QuestObject objective)
    {
        copy(objective);
        return (TSelf)this;
    }

    public override void release() => ClassObjectPool<TSelf>.getInstance().release((TSelf)this);
}

public sealed class UpdateQuestCommand : ProgressReport<UpdateQuestCommand>
{
    public override bool isExpired => (QuestType?)QuestReader.getInstance().getItem(m_ownerID)?.type switch
    {
        QuestType.QT_DAILY => time.now() >= m_questObject.deadline,
        QuestType.QT_WEEKLY => time.now() >= endOfWeekly,
        QuestType.QT_ACTIVITY => account?.activityControl.hasQuestEnded(m_ownerID) == true,
        _ => false,
    };

    /// <summary>The deadline is seven days after the quest's first day, but the local server begins anew on each Monday.</summary>
    private int endOfWeekly => session.hasExtensions ? time.beginOfWeek(m_questObject.deadline) : m_questObject.deadline;

    public override void start()
    {
        session.reportProgress(new P_CS_UpdateQuest_Req { questID = m_ownerID, objectIndex = m_index, finished = m_finished, data = m_data });
        onAnswer<P_SC_UpdateQuest_Ack>(ack => onReported(ack.code, "update quest failed:{0}"));
    }

    protected override void announce() => EventModule.raise<UpdateQuestEvent>(e => e.questID = m_ownerID);
}

public sealed class UpdateAchievementCommand : ProgressReport<UpdateAchievementCommand>
{
    public override void start()
    {
        session.reportProgress(
            new P_CS_UpdateAchievement_Req { achievementID = m_ownerID, objectIndex = m_index, finished = m_finished, data = m_data });
        onAnswer<P_SC_UpdateAchievement_Ack>(ack => onReported(ack.code, "update achievement failed:{0}"));
    }

    protected override void announce() => EventModule.raise<UpdateAchievementEvent>(e => e.achID = m_ownerID);
}
