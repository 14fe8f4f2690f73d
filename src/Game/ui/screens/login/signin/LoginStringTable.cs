using brav.vrk.battle.logic.net.e;

namespace game.ui.uidata;

/// <summary>The texts of the sign-in. A number at the end of a name is the code of the answer that the text explains.</summary>
public static class LoginStringTable
{
    public const string TIME_FORMAT = "yyyy-MM-dd  HH:mm:ss";

    /// <summary>The code for a client that is too old. The network tip has a dialog for it.</summary>
    private const int WRONG_VERSION = 3;

    public static readonly LangText ServerLoginError_0 = StringTable.getText("登录成功");
    public static readonly LangText ServerLoginError_1 = StringTable.getText("账号或者密码错误");
    public static readonly LangText ServerLoginError_4 = StringTable.getText("渠道登录验证失败");
    public static readonly LangText ServerLoginError_5 = StringTable.getText("服务器注册已满，请留意最新公告");
    public static readonly LangText ServerLoginError_13 = StringTable.getText("你被封号了，将于{0}解除");
    public static readonly LangText ServerLoginError_14 = StringTable.getText("你暂时无法登陆");
    public static readonly LangText ServerLoginError_15 = StringTable.getText("服务器异常,请稍后再试");
    public static readonly LangText ServerLoginErrorUnknown = StringTable.getText("未知错误");
    public static readonly LangText ServerLoginErrorPasswordIsEmpty = StringTable.getText("密码不能为空!");
    public static readonly LangText ServerLoginErrorUserNameIsEmpty = StringTable.getText("用户名不能为空!");
    public static readonly LangText ServerLoginErrorForbiddenUserName = StringTable.getText("用户名包含敏感词!");
    public static readonly LangText ServerRegisiterError_0 = StringTable.getText("注册账号成功");
    public static readonly LangText ServerRegisiterError_2 = StringTable.getText("账户已经存在");
    public static readonly LangText ServerRegisiterError_4 = StringTable.getText("此设备已经注册过账号了");
    public static readonly LangText ServerRegisiterError_5 = StringTable.getText("服务器注册已满，请留意最新公告");
    public static readonly LangText ServerRegisiterErrorUnknown = StringTable.getText("未知错误");
    public static readonly LangText IsLogining = StringTable.getText("正在登陆中...");
    public static readonly LangText ServerMaintaining = StringTable.getText("游戏正在维护中...");
    public static readonly LangText LoginErrorTimeout = StringTable.getText("登录超时，请尝试重新登陆");
    public static readonly LangText CommitPrivcy = StringTable.getText("请先详细阅读并同意用户协议和隐私协议");
    public static readonly LangText GetServerConfigError = StringTable.getText("获取服务器配置错误，等待重试");
    public static readonly LangText ConnectServerError = StringTable.getText("连接服务器出现问题，等待重试");
    public static readonly LangText SelectedAreaServer = StringTable.getText("[DEB09AFF]{0} {1}[-] {2}");
    public static readonly LangText Close = StringTable.getText("关 闭");
    public static readonly LangText InfoFormatError = StringTable.getText("公告格式异常");
    public static readonly LangText NotInfo = StringTable.getText("暂无公告");

    /// <summary>Tells the player why a sign-in or a world was refused.</summary>
    /// <param name="complain">When a ban ends.</param>
    public static void showLoginError(int code, int complain) => showError(code, code switch
    {
        1 => ServerLoginError_1,
        4 => ServerLoginError_4,
        5 => ServerLoginError_5,
        13 => ServerLoginError_13.format(time.toString(complain, TIME_FORMAT)),
        14 => ServerLoginError_14,
        15 => ServerLoginError_15,
        _ => ServerLoginErrorUnknown,
    });

    /// <summary>Tells the player why an account wasn't created.</summary>
    public static void showRegisterError(int code) => showError(code, code switch
    {
        2 => ServerRegisiterError_2,
        4 => ServerRegisiterError_4,
        5 => ServerRegisiterError_5,
        _ => ServerRegisiterErrorUnknown,
    });

    private static void showError(int code, string? text)
    {
        if (code == WRONG_VERSION)
            EventModule.raise<CheckVersionErrorEvent>();
        else
            Toast.middle(text);
    }
}
