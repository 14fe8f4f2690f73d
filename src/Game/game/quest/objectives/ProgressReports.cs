using brav.vrk.achievement.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.quest.e;

namespace brav.vrk.quest.command;

/// <summary>Reports one change of an objective. Pooled, because a fight can queue one for each kill.</summary>
public abstract class ProgressReport<TSelf> : SessionCommand where TSelf : ProgressReport<TSelf>, new()
{
    // Copied when the report is queued: the objective may have changed again by the time that it is sent.
    protected readonly QuestObjectData m_data = new();
    protected uint m_ownerID;
    protected byte m_index;
    protected byte m_finished;

    private QuestObject m_questObject;

    protected override bool expectsRefusal(int code) => true;

    public static TSelf create() => ClassObjectPool<TSelf>.getInstance().get();

    public TSelf init(QuestObject objective)
    {
        m_questObject = objective;
        (m_ownerID, m_index, m_finished) = (objective.ownerID, objective.index, objective.finished);
        CloneHelper.Copy(m_data, objective.data);
        return (TSelf)this;
    }

    public override void release() => ClassObjectPool<TSelf>.getInstance().release((TSelf)this);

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

public sealed class UpdateQuestCommand : ProgressReport<UpdateQuestCommand>
{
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
        if (character?.achievement.checkHasAchievement(m_ownerID) != true)
        {
            finish(true);
            return;
        }

        session.reportProgress(
            new P_CS_UpdateAchievement_Req { achievementID = m_ownerID, objectIndex = m_index, finished = m_finished, data = m_data });
        onAnswer<P_SC_UpdateAchievement_Ack>(ack => onReported(ack.code, "update achievement failed:{0}"));
    }

    protected override void announce() => EventModule.raise<UpdateAchievementEvent>(e => e.achID = m_ownerID);
}
