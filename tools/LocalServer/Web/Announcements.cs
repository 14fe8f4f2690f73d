using System.Net;
using Engine.Widgets;

namespace LocalServer.Web;

/// <summary>The announcements on the login screen.</summary>
internal sealed class Announcements(TimeProvider time)
{
    private static readonly (string Title, string Content)[] Chinese =
    [
        ("欢迎来到烬灯远征", """
            亲爱的提灯人：

            王城地底的最后一盏灯快要熄灭了。营地的篝火已经点起，铁匠与祭司正等着你的到来。

            [F0A43C]◆ 深入地下城[-]
            从营地的传送门出发，一层一层向下探索。每一层的地图、怪物与宝藏都不相同。

            [F0A43C]◆ 带回你的战利品[-]
            只有灵魂绑定的装备才能带回营地。出发之前，别忘了整理背包。

            [F0A43C]◆ 结伴同行[-]
            与好友组队、加入公会，一起挑战守在深处的首领。

            愿灯火与你同在。
            """),
        ("新手指南", """
            [F0A43C]◆ 装备决定技能[-]
            每件武器都带有自己的技能。换一把武器，就换一种打法。

            [F0A43C]◆ 留意地面的警示[-]
            首领的重击落下之前，地面会亮起红色的范围。及时走开。

            [F0A43C]◆ 升级与加点[-]
            每次升级都会获得属性点，可以在角色界面分配。
            """),
        ("公平游戏声明", """
            请勿使用任何第三方程序，也不要向他人透露你的密码。

            违规的账号将被封禁。感谢你与我们一同守护这盏灯。
            """),
    ];

    private static readonly (string Title, string Content)[] English =
    [
        ("Welcome", """
            Dear lampbearer,

            Below the royal city, the last lamp is about to go out. The campfire is lit, and the smith is waiting.

            [F0A43C]Go down[-]
            Set out through the camp's portal. No two floors have the same map, monsters or treasure.

            [F0A43C]Bring it home[-]
            Only soulbound equipment comes back to the camp with you.
            """),
        ("Fair play", "Don't use third-party programs, and keep your password to yourself."),
    ];

    public void Send(HttpListenerContext request)
    {
        var (chinese, english) = (Publish(Chinese), Publish(English));
        request.SendJson(new { CN = chinese, TC = chinese, EN = english, JP = english, KR = english });
    }

    /// <summary>The page that the guide notice on the activity screen links to.</summary>
    public static void SendGuide(HttpListenerContext request) =>
        request.SendText($"{Markup.Strip(Chinese[1].Content)}\n\n{Markup.Strip(English[0].Content)}");

    /// <summary>The first entry is shown first, and is dated yesterday; each further one is a day older.</summary>
    private object[] Publish((string Title, string Content)[] news) =>
    [
        .. news.Select((entry, place) => new
        {
            title = entry.Title,
            content = entry.Content,
            time = new DateTimeOffset(time.GetUtcNow().Date.AddDays(-1 - place), TimeSpan.Zero).ToUnixTimeSeconds(),
            index = news.Length - place,
        }),
    ];
}
