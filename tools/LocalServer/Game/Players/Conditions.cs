using brav.vrk.account;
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

    /// <summary>
    /// Checks a condition that the client evaluates for the whole account, such as those of shops. What one character has
    /// reached counts for all.
    /// </summary>
    public static bool Meets(this User user, ConditionDetail condition) => condition.validate
        ? user.Characters.Any(character => character.Meets(condition))
        : user.Characters.All(character => character.Meets(condition));

    public static bool Meets(this User user, List<ConditionDetail> conditions) => conditions.TrueForAll(user.Meets);

    /// <summary>A group that doesn't exist, such as 0, sets no condition.</summary>
    public static bool MeetsGroup(this User user, uint groupID) => ConditionGroupInfoReader.getInstance().getItem(groupID) switch
    {
        null => true,
        { logicOp: (byte)CONDITION_LOGIC_OP.CLO_OR } group => group.conditions.Exists(user.Meets),
        var group => user.Meets(group.conditions),
    };
}
