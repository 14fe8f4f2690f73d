/*
 * Holds the waiting room's texts: button labels for the owner and the members, and the tips for
 * refused taps.
 */
namespace game.ui.uidata.battle.fubenready;

public static class FubenReadyStringTable
{
    public static readonly LangText GO = StringTable.getText("出发");
    public static readonly LangText READY = StringTable.getText("准备");
    public static readonly LangText CANCEL = StringTable.getText("取消");
    public static readonly LangText PICK_LEVEL_TIP = StringTable.getText("只有房主才能选择关卡");
    public static readonly LangText PLAYER_READY_TIP = StringTable.getText("没有全员准备，不能开启战斗");
}
