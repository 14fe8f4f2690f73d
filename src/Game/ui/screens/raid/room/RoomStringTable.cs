namespace game.ui.uidata.raid;

/// <summary>The texts that the team, challenge and hunt rooms share.</summary>
public static class RoomStringTable
{
    public static readonly LangText SelectBattle = StringTable.getText("选择副本");
    public static readonly LangText NoOneIsReady = StringTable.getText("全员未准备");
    public static readonly LangText CreateRoomFail = StringTable.getText("创建房间失败");
    public static readonly LangText JoinRoomFail = StringTable.getText("加入房间失败");
    public static readonly LangText RoomIsFull = StringTable.getText("房间已满");
    public static readonly LangText RoomPasswordError = StringTable.getText("房间密码错误");
    public static readonly LangText RoomInfoError = StringTable.getText("房间信息错误");
    public static readonly LangText RoomEmpty = StringTable.getText("房间不存在");
    public static readonly LangText RoomHasExpired = StringTable.getText("房间已失效");
    public static readonly LangText HuntIsOff = StringTable.getText("该狩猎尚未开启");
    public static readonly LangText ReadyStateNoExitRoom = StringTable.getText("准备状态无法退出房间");
    public static readonly LangText CurrentStateNoExitRoom = StringTable.getText("当前状态无法退出房间，code：");
    public static readonly LangText YouWereHostRemovedOutRoom = StringTable.getText("你被房主移出了房间");
    public static readonly LangText WiFiErrorOutRoom = StringTable.getText("网络异常，退出房间");
    public static readonly LangText SomeoneFailedUnlockTheLayer = StringTable.getText("有人未解锁该层数");
}
