namespace brav.vrk.quest;

/// <summary>Operations on the objective lists of quests, achievements and growth funds.</summary>
public static class Objectives
{
    /// <summary>Creates objectives without progress from their table entries.</summary>
    public static PyxoArray<QuestObject> create(List<QuestObjectInfo> infos, int now) =>
    [
        .. infos.Select((info, index) => new QuestObject
        {
            index = (byte)index,
            time = now,
            param = ProtoTypeClone(info.param),
            data = new() { type = info.param.type, paramList = [] },
        }),
    ];

    /// <summary>Starts counting the unfinished objectives whose progress the client tracks.</summary>
    public static void enableAll(this List<QuestObject> objectives, QUEST_TYPE ownerType, uint ownerID)
    {
        foreach (QuestObject objective in objectives.Where(isCounted))
            objective.enable(ownerType, ownerID);
    }

    /// <summary>Stops counting. An objective that has just finished is disabled by the answer to its report.</summary>
    public static void disableAll(this List<QuestObject> objectives)
    {
        foreach (QuestObject objective in objectives.Where(isCounted))
            objective.disable();
    }

    public static bool areFinished(this List<QuestObject> objectives) => objectives.TrueForAll(static objective => objective.isFinish());

    /// <summary>Logs an error and returns null for an index outside the list.</summary>
    public static QuestObject? findByIndex(this List<QuestObject> objectives, byte index)
    {
        QuestObject? objective = objectives.ElementAtOrDefault(index);
        if (objective?.index != index)
            debuger.error("no objective with index {0}", index);
        return objective;
    }

    private static bool isCounted(QuestObject objective) => objective.finished != 1 && objective.trustClinet();
}
