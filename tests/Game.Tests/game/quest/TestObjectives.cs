using brav.vrk.quest;
using static ProtoC;

public static class TestObjectives
{
    /// <summary>An owner for which no reports are queued.</summary>
    private const QUEST_TYPE NOBODY = (QUEST_TYPE)byte.MaxValue;

    /// <summary>Creates an objective that counts events but belongs to no quest.</summary>
    public static QuestObject enable(QuestObjectType type, uint goal, params QuestParam[] conditions)
    {
        var param = new QuestObjectParam { type = (ushort)type, count = goal, paramList = [.. conditions] };
        QuestObject objective = Objectives.create([new() { param = param }], now: 0)[0];
        objective.enable(NOBODY, ownerID: 0);
        return objective;
    }
}
