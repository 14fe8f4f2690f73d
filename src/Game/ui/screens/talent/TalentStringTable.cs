namespace game.ui.uidata.talent;

public static class TalentStringTable
{
    public static readonly LangText ResetFail = StringTable.getText("重置失败");
    public static readonly LangText UpLevelFail = StringTable.getText("升级失败");
    public static readonly LangText SelectFail = StringTable.getText("选择失败");
    public static readonly LangText SpecialtyPoint = StringTable.getText("专属点：");
    public static readonly LangText GeneralPoint = StringTable.getText("通用点：");
    public static readonly LangText NotMeetCondition = StringTable.getText("未满足条件，升级失败");
    public static readonly LangText LessCount = StringTable.getText("点数不足，升级失败");
    public static readonly LangText Equiped = StringTable.getText("已装备");
    public static readonly LangText ToSelect = StringTable.getText("装备天赋");
    public static readonly LangText NeedSelectTalent = StringTable.getText("请选择一个天赋");
}

public static class PrayStringTable
{
    public static readonly LangText Pray = StringTable.getText("神祈");
    public static readonly LangText PrayFail = StringTable.getText("神祈失败");
    public static readonly LangText PrayMaxLevel = StringTable.getText("神祈已满级");
    public static readonly LangText PrayWarning1 = StringTable.getText("你确定[FF5252FF]消耗这件装备[-]获得1点");
    public static readonly LangText PrayWarning2 = StringTable.getText("通用");
    public static readonly LangText PrayWarning3 = StringTable.getText("天赋点吗？ ");
    public static readonly LangText PrayWarning4 = StringTable.getText("神祈等级 ");
    public static readonly LangText PrayWarningItem = StringTable.getText("你确定[FF5252FF]消耗天赋石[-]获得1点专属点吗？");
    public static readonly LangText ItemTypeError = StringTable.getText("道具不匹配");
    public static readonly LangText NotTalentStone = StringTable.getText("无天赋石");
    public static readonly LangText PutEquip = StringTable.getText("请放入装备");
    public static readonly LangText TooGrown = StringTable.getText("装备需低于{0}");
}
