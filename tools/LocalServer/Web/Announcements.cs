using System.Net;
using Engine.Widgets;

namespace LocalServer.Web;

/// <summary>The announcements on the login screen.</summary>
internal sealed class Announcements(TimeProvider time)
{
    private static readonly Dictionary<string, (string Title, string Content)[]> Articles = new()
    {
        ["CN"] =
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
        ],
        ["TC"] =
        [
            ("歡迎來到燼燈遠征", """
                親愛的提燈人：

                王城地底的最後一盞燈快要熄滅了。營地的篝火已經點起，鐵匠與祭司正等著你的到來。

                [F0A43C]◆ 深入地下城[-]
                從營地的傳送門出發，一層一層向下探索。每一層的地圖、怪物與寶藏都不相同。

                [F0A43C]◆ 帶回你的戰利品[-]
                只有靈魂綁定的裝備才能帶回營地。出發之前，別忘了整理背包。

                願燈火與你同在。
                """),
            ("公平遊戲聲明", "請勿使用任何第三方程式，也不要向他人透露你的密碼。"),
        ],
        ["EN"] =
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
        ],
        ["JP"] =
        [
            ("ようこそ", """
                親愛なる灯の担い手へ

                王都の地下で、最後の灯が消えようとしています。野営地の焚き火はともり、鍛冶屋があなたを待っています。

                [F0A43C]地下へ[-]
                野営地の門から出発しましょう。地図も魔物も宝も、階ごとに違います。

                [F0A43C]持ち帰る[-]
                野営地へ持ち帰れるのは、魂に結ばれた装備だけです。
                """),
            ("公正なプレイ", "外部プログラムを使わず、パスワードは誰にも教えないでください。"),
        ],
        ["KR"] =
        [
            ("환영합니다", """
                친애하는 등불지기에게

                왕도의 지하에서 마지막 등불이 꺼지려 합니다. 야영지의 모닥불은 타오르고, 대장장이가 기다리고 있습니다.

                [F0A43C]지하로[-]
                야영지의 문에서 출발하세요. 지도와 괴물과 보물은 층마다 다릅니다.

                [F0A43C]가지고 돌아오기[-]
                영혼에 묶인 장비만 야영지로 가지고 돌아올 수 있습니다.
                """),
            ("공정한 플레이", "외부 프로그램을 사용하지 말고, 비밀번호는 아무에게도 알려주지 마세요."),
        ],
    };

    public void Send(HttpListenerContext request) =>
        request.SendJson(Articles.ToDictionary(language => language.Key, language => Publish(language.Value)));

    /// <summary>The page that the guide notice on the activity screen links to.</summary>
    public static void SendGuide(HttpListenerContext request) =>
        request.SendText($"{Markup.Strip(Articles["CN"][1].Content)}\n\n{Markup.Strip(Articles["EN"][0].Content)}");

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
