using brav.vrk.account.season.etc;
using brav.vrk.achievement.etc;
using static ProtoC.DRAWING_CONDITION_TYPE;

namespace brav.vrk.account;

public abstract partial class ConditionCheckControl
{
    /// <summary>Returns the condition as players read it, or an empty text for a kind that has none.</summary>
    public string buildConditionString(ConditionDetail condition)
    {
        int value = condition.conditionValue;
        return (DRAWING_CONDITION_TYPE)condition.conditionType switch
        {
            DCT_KILLBOSS => CommonStringTable.SingleBeat + unitName(value),
            DCT_LEVEL => CommonStringTable.LevelArrive.format(value),
            DCT_REACH_FLOOR => CommonStringTable.ArriveFloor.format(value),
            DCT_FINISH_ACHIEVEMENT => CommonStringTable.CompleteAchievement.format(achievementName(value)),
            DCT_TIME_LIMIT => CommonStringTable.LimitTime.format(value % 100, value / 100),
            DCT_SEASON_CARD => CommonStringTable.HasUpLevelSeasonCard.format(cardName(value)),
            _ => "",
        };
    }

    /// <summary>Returns one line for each condition.</summary>
    public string buildConditionString(List<ConditionDetail> conditions) => string.Join('\n', conditions
        .Where(condition => condition.conditionType != (int)DCT_NONE)
        .Select(buildConditionString)
        .SkipWhile(string.IsNullOrEmpty));

    /// <summary>The text for shops, which doesn't say that a boss has to be defeated alone.</summary>
    public string shopBuildConditionString(ConditionDetail condition) => condition.conditionType == (int)DCT_KILLBOSS
        ? CommonStringTable.Beat + unitName(condition.conditionValue)
        : buildConditionString(condition);

    private static string unitName(int id) => UnitReader.getInstance().getItem((uint)id)?.name.getText() ?? "";

    private static string achievementName(int id) => AchievementReader.getInstance().getItem((uint)id)?.name.getText() ?? "";

    private static string cardName(int card) => SeasonCardInfoReader.getInstance().getItem((byte)card)?.name.getText() ?? "";
}
