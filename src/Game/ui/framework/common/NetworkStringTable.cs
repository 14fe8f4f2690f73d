namespace game.ui.common;

public static class NetworkStringTable
{
    public static readonly LangText Commit = StringTable.getText("确定");
    public static readonly LangText LoginCheckVersionError = StringTable.getText("当前版本暂时无法登陆，请稍作等待后重启应用再次尝试登录");
    public static readonly LangText CheckTimeout = StringTable.getText("您的游戏时间已用完，防沉迷提示您休息下");
    public static readonly LangText VersionCheckError = StringTable.getText("版本已更新，请重启应用");
    public static readonly LangText OwnServerEnded = StringTable.getText("本地服务器已停止，请重启游戏\n{0}");
    public static readonly LangText CannotSave = StringTable.getText("无法保存游戏数据，请检查磁盘空间和文件夹的权限。");
    public static readonly LangText RepeatLogin = StringTable.getText("重复登陆");
    public static readonly LangText Connected = StringTable.getText("连接成功");
    public static readonly LangText Disconnected = StringTable.getText("网络已经断开");
    public static readonly LangText ReturnToSignIn = StringTable.getText("返回登录");
}
