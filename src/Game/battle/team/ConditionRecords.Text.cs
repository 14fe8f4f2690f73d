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
            DCT_KILLBOSS => StringTable.getText("击败：{0}").format(unitName),
            DCT_LEVEL => StringTable.getText("等级：{0}").format(conditionValue),
            DCT_REACH_FLOOR => StringTable.getText("到达层数: {0}").format(conditionValue),
            DCT_KILLALL => StringTable.getText("全灭怪物").getText() ?? "",
            DCT_FINISH_ACHIEVEMENT => StringTable.getText("完成：{0}").format(achievementName),
            DCT_KILL_UNIT => StringTable.getText("击败: {0}").format(unitName),
            DCT_USE_IN_FIRSTFLOOR => "",
            DCT_TIME_LIMIT => StringTable.getText("开始时间 {0}:00 -- 结束时间 {1}:00").format(conditionValue % 100, conditionValue / 100),
            var other => StringTable.getText("没有实现条件类型 {0} 的描述").format(other.ToString()),
        };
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
