using brav.vrk.quest;

namespace LocalServer.Game;

/// <summary>The client tracks all objectives; the server stores the progress that it reports.</summary>
public static class ObjectiveReports
{
    public static bool AreReached(this List<QuestObject> objectives) => objectives.TrueForAll(objective => objective.finished == 1);

    /// <summary>
    /// Replaces stored objectives by those in the table, because an update may have changed them together with their text.
    /// Progress of the same type stays, and finishes an objective whose goal has been lowered to it.
    /// </summary>
    public static void FollowTable(this List<QuestObject> objectives, List<QuestObjectInfo> infos, int now)
    {
        var stored = objectives.ToList();
        objectives.Clear();
        objectives.AddRange(Objectives.create(infos, now));
        foreach (var (objective, old) in objectives.Zip(stored).Where(pair => pair.First.param.type == pair.Second.param.type))
        {
            (objective.time, objective.data) = (old.time, old.data);
            objective.finished = old.data.count >= objective.getGoal() ? (byte)1 : old.finished;
        }
    }

    /// <summary>Stores a report. An objective that is finished stays so, and a late report doesn't lower the count.</summary>
    /// <returns>True if the report has finished the last open objective.</returns>
    public static bool StoreReport(this List<QuestObject> objectives, byte index, byte finished, QuestObjectData data, int now)
    {
        Refusal.Unless(index < objectives.Count && data.type == objectives[index].param.type);
        var objective = objectives[index];
        if (objective.finished == 1)
            return false;
        if (data.count >= objective.data.count)
            objective.data = data;
        (objective.finished, objective.time) = (Math.Min(finished, (byte)1), now);
        return objectives.AreReached();
    }
}
