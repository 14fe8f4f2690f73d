using System.Globalization;
using brav.vrk.achievement.etc;
using static ProtoC.DRAWING_CONDITION_TYPE;

public static partial class ProtoC
{
    public partial class ConditionDetail
    {
        private string? unitName => UnitReader.getInstance().getItem((uint)conditionValue)?.name.getText();

        private string? achievementName => AchievementReader.getInstance().getItem((uint)conditionValue)?.name.getText();

        /// <summary>Returns the display text.</summary>
        public override string ToString() => (DRAWING_CONDITION_TYPE)conditionType switch
        {
            DCT_KILLBOSS => format(StringTable.getText("击败：{0}"), unitName),
            DCT_LEVEL => format(StringTable.getText("等级：{0}"), conditionValue),
            DCT_REACH_FLOOR => format(StringTable.getText("到达层数: {0}"), conditionValue),
            DCT_KILLALL => format(StringTable.getText("全灭怪物")),
            DCT_FINISH_ACHIEVEMENT => format(StringTable.getText("完成：{0}"), achievementName),
            DCT_KILL_UNIT => format(StringTable.getText("击败: {0}"), unitName),
            DCT_USE_IN_FIRSTFLOOR => "",
            DCT_TIME_LIMIT => format(StringTable.getText("开始时间 {0}:00 -- 结束时间 {1}:00"), conditionValue % 100, conditionValue / 100),
            var other => format(StringTable.getText("没有实现条件类型 {0} 的描述"), other),
        };

        private static string format(LangText text, params ReadOnlySpan<object?> values) =>
            string.Format(CultureInfo.InvariantCulture, text.getText() ?? "", values);
    }

    public partial class ConditionGroupInfo
    {
        /// <summary>Returns the display text.</summary>
        public override string ToString() => (CONDITION_LOGIC_OP)logicOp switch
        {
            _ when conditions.Count == 1 => conditions[0].ToString(),
            CONDITION_LOGIC_OP.CLO_AND => string.Join(',', conditions),
            CONDITION_LOGIC_OP.CLO_OR => string.Join(StringTable.getText("或").getText(), conditions),
            _ => "",
        };
    }
}
