namespace game.ui.common;

public static class HUDStringTable
{
    public static readonly LangText exitTimeLimit = StringTable.getText("还需等待{0}秒");
}
