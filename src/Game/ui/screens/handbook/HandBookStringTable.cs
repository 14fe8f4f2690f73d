namespace game.ui.uidata.handbook;

public static class HandBookStringTable
{
    public static readonly LangText UnlockFail = StringTable.getText("解锁失败");
    public static readonly LangText HandBookLevel = StringTable.getText("图鉴等级Lv {0}");
    public static readonly LangText NextLevelGet = StringTable.getText("下一等级可获得：");
}
