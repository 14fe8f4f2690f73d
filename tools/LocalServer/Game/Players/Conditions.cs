using static ProtoC.DRAWING_CONDITION_TYPE;

namespace LocalServer.Game;

/// <summary>Checks the conditions of table rows against stored progress.</summary>
public static class Conditions
{
    /// <summary>Kinds that only the client can judge count as met.</summary>
    public static bool Meets(this Player player, ConditionDetail condition)
    {
        var value = condition.conditionValue;
        bool? holds = (DRAWING_CONDITION_TYPE)condition.conditionType switch
        {
            DCT_LEVEL => player.Detail.level >= value,
            DCT_KILLBOSS => player.Detail.killBossList.Contains(value),
            DCT_REACH_FLOOR => player.Progress.maxFloorData.Exists(best => best.floor >= value),
            _ => null,
        };
        return holds == null || holds == condition.validate;
    }

    public static bool Meets(this Player player, List<ConditionDetail> conditions) => conditions.TrueForAll(player.Meets);
}
