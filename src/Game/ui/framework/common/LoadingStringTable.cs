namespace game.ui.common;

public static class LoadingStringTable
{
    public static readonly LangText PrepareLeaveBattleField = StringTable.getText("准备离开战场 : ");
    public static readonly LangText LeaveBattleField = StringTable.getText("正在离开战场 : ");
    public static readonly LangText CreateBattleField = StringTable.getText("正在创建战场 : ");
    public static readonly LangText EnterBattleField = StringTable.getText("正在进入战场 : ");
    public static readonly LangText LoadScene = StringTable.getText("正在加载场景 : ");
    public static readonly LangText BuildingScene = StringTable.getText("正在构建场景 : ");
    public static readonly LangText TraceBattleField = StringTable.getText("正在追溯战场 : ");
}
