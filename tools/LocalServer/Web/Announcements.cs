using System.Net;
using Engine.Widgets;

namespace LocalServer.Web;

/// <summary>The announcements on the login screen.</summary>
internal sealed class Announcements(TimeProvider time)
{
    /// <summary>The place of the beginner's guide among the articles of each language.</summary>
    private const int Guide = 1;

    private static readonly Dictionary<string, (string Title, string Content)[]> Articles = new()
    {
        ["CN"] =
        [
            ("欢迎来到烬灯远征", """
                亲爱的提灯人：

                王城地底的最后一盏灯快要熄灭了。营地的篝火已经点起，守灯人白樵与铁匠铎娘正等着你的到来。

                [F0A43C]◆ 深入地下城[-]
                跳进营地北边的大坑，一层一层向下探索。每一层的地图、怪物与宝藏都不相同。

                [F0A43C]◆ 带回你的战利品[-]
                只有灵魂绑定的装备才能带回营地。出发之前，别忘了整理背包。

                [F0A43C]◆ 结伴同行[-]
                与好友组队、加入公会，一起挑战守在深处的首领。

                愿灯火与你同在。
                """),
            ("新手指南", """
                [F0A43C]◆ 先见见白樵[-]
                守灯人白樵就在营地的火堆旁。没拿过剑的话，他会送你去试灯之室练练手。

                [F0A43C]◆ 跳进北边的大坑[-]
                深渊从那里开始。用 W A S D 移动，按住空格键攻击，按 E 交谈、拾取和走下石阶。

                [F0A43C]◆ 装备决定技能[-]
                技能来自你穿戴的装备。换一把武器，就换一种打法。

                [F0A43C]◆ 留意地面的警示[-]
                首领的重击落下之前，地面会亮起红色的范围。及时走开。

                [F0A43C]◆ 绑定战利品[-]
                只有绑定的装备才能带回营地。途中的每座灵魂祭坛可以绑定一件；评分够高的话，结算时还能再绑定一件。

                [F0A43C]◆ 升级与加点[-]
                每次升级都会获得属性点。按 B 打开背包，在“属性”页分配。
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

                王城地底的最後一盞燈快要熄滅了。營地的篝火已經點起，守燈人白樵與鐵匠鐸娘正等著你的到來。

                [F0A43C]◆ 深入地下城[-]
                跳進營地北邊的大坑，一層一層向下探索。每一層的地圖、怪物與寶藏都不相同。

                [F0A43C]◆ 帶回你的戰利品[-]
                只有靈魂綁定的裝備才能帶回營地。出發之前，別忘了整理背包。

                願燈火與你同在。
                """),
            ("新手指南", """
                [F0A43C]◆ 先見見白樵[-]
                守燈人白樵就在營地的火堆旁。沒拿過劍的話，他會送你去試燈之室練練手。

                [F0A43C]◆ 跳進北邊的大坑[-]
                深淵從那裡開始。用 W A S D 移動，按住空白鍵攻擊，按 E 交談、拾取和走下石階。

                [F0A43C]◆ 裝備決定技能[-]
                技能來自你穿戴的裝備。換一把武器，就換一種打法。

                [F0A43C]◆ 留意地面的警示[-]
                首領的重擊落下之前，地面會亮起紅色的範圍。及時走開。

                [F0A43C]◆ 綁定戰利品[-]
                只有綁定的裝備才能帶回營地。途中的每座靈魂祭壇可以綁定一件；評分夠高的話，結算時還能再綁定一件。

                [F0A43C]◆ 升級與加點[-]
                每次升級都會獲得屬性點。按 B 打開背包，在「屬性」頁分配。
                """),
            ("公平遊戲聲明", "請勿使用任何第三方程式，也不要向他人透露你的密碼。"),
        ],
        ["EN"] =
        [
            ("Welcome", """
                Dear lampbearer,

                Below the royal city, the last lamp is about to go out. The campfire is lit, and Bai Qiao and Duo the smith are waiting.

                [F0A43C]Go down[-]
                Jump into the pit in the north of the camp. No two floors have the same map, monsters or treasure.

                [F0A43C]Bring it home[-]
                Only soulbound equipment comes back to the camp with you.
                """),
            ("Beginner's Guide", """
                [F0A43C]Meet Bai Qiao[-]
                The keeper of lamps waits by the fire in the camp. If you have never held a sword, he sends you to the Chamber of First Light to practise.

                [F0A43C]Jump into the pit in the north[-]
                The deep begins there. Walk with W A S D, and hold Space to attack. E talks to people, picks things up and takes the stairs down.

                [F0A43C]Equipment brings skills[-]
                Your skills come from what you wear. Another weapon is another way to fight.

                [F0A43C]Watch the ground[-]
                Where a boss is about to strike hard, the ground turns red. Step aside in time.

                [F0A43C]Bind what you want to keep[-]
                Only bound equipment comes home with you. Each soul altar on the way binds one piece, and so does the end of a run with a good score.

                [F0A43C]Spend your points[-]
                Each level brings attribute points. Press B to open your bag, and spend them on the Stats page.
                """),
            ("Fair play", "Don't use third-party programs, and keep your password to yourself."),
        ],
        ["JP"] =
        [
            ("ようこそ", """
                親愛なる灯の担い手へ

                王都の地下で、最後の灯が消えようとしています。野営地の焚き火はともり、灯守の白樵と鍛冶屋のドゥオがあなたを待っています。

                [F0A43C]地下へ[-]
                野営地の北にある大穴へ飛び込みましょう。地図も魔物も宝も、階ごとに違います。

                [F0A43C]持ち帰る[-]
                野営地へ持ち帰れるのは、魂にバインドした装備だけです。
                """),
            ("初心者ガイド", """
                [F0A43C]まず白樵に会う[-]
                灯守の白樵は、野営地の焚き火のそばにいます。剣を握ったことがなければ、試灯の間へ送ってもらい、腕を慣らしましょう。

                [F0A43C]北の大穴へ飛び込む[-]
                深淵はそこから始まります。W A S D で移動し、スペースキーを押し続けて攻撃します。E で話し、物を拾い、階段を下ります。

                [F0A43C]装備がスキルを決める[-]
                スキルは身に着けた装備から得られます。武器を替えれば、戦い方も変わります。

                [F0A43C]地面に注意[-]
                ボスが重い一撃を放つ前、地面が赤く光ります。すぐに離れましょう。

                [F0A43C]残したい物はバインド[-]
                野営地へ持ち帰れるのは、バインドした装備だけです。道中の魂の祭壇ごとに1つ、スコアが高ければ冒険の終わりにもう1つバインドできます。

                [F0A43C]ポイントを割り振る[-]
                レベルが上がるたびに能力ポイントを得ます。B でバッグを開き、「能力」のページで割り振りましょう。
                """),
            ("公正なプレイ", "外部プログラムを使わず、パスワードは誰にも教えないでください。"),
        ],
        ["KR"] =
        [
            ("환영합니다", """
                친애하는 등불지기에게

                왕도의 지하에서 마지막 등불이 꺼지려 합니다. 야영지의 모닥불은 타오르고, 등불지기 백초와 대장장이 두오가 기다리고 있습니다.

                [F0A43C]지하로[-]
                야영지 북쪽의 구덩이로 뛰어드세요. 지도와 괴물과 보물은 층마다 다릅니다.

                [F0A43C]가지고 돌아오기[-]
                영혼에 귀속된 장비만 야영지로 가지고 돌아올 수 있습니다.
                """),
            ("초보자 안내", """
                [F0A43C]먼저 백초를 만나세요[-]
                등불지기 백초는 야영지의 모닥불 옆에 있습니다. 검을 잡아 본 적이 없다면 첫 등불의 방으로 보내 연습하게 해 줍니다.

                [F0A43C]북쪽 구덩이로 뛰어드세요[-]
                심연은 그곳에서 시작됩니다. W A S D로 이동하고 스페이스 바를 누르고 있으면 공격합니다. E로 대화하고, 물건을 줍고, 계단을 내려갑니다.

                [F0A43C]장비가 스킬을 정합니다[-]
                스킬은 착용한 장비에서 얻습니다. 무기를 바꾸면 싸우는 방법도 바뀝니다.

                [F0A43C]바닥을 살피세요[-]
                우두머리가 강한 일격을 날리기 전에 바닥이 붉게 빛납니다. 제때 비키세요.

                [F0A43C]간직할 장비는 귀속하세요[-]
                귀속된 장비만 야영지로 가져올 수 있습니다. 길에서 만나는 영혼의 제단마다 하나씩, 점수가 높으면 모험을 마칠 때 하나 더 귀속할 수 있습니다.

                [F0A43C]포인트를 분배하세요[-]
                레벨이 오를 때마다 속성 포인트를 얻습니다. B를 눌러 가방을 열고 속성 페이지에서 분배하세요.
                """),
            ("공정한 플레이", "외부 프로그램을 사용하지 말고, 비밀번호는 아무에게도 알려주지 마세요."),
        ],
    };

    public void Send(HttpListenerContext request) =>
        request.SendJson(Articles.ToDictionary(language => language.Key, language => Publish(language.Value)));

    /// <summary>The page that the guide notice on the activity screen links to. Its address ends with the player's language.</summary>
    public static void SendGuide(HttpListenerContext request)
    {
        var language = request.Request.Url?.Segments[^1] ?? "";
        var (title, content) = Articles.GetValueOrDefault(language, Articles["CN"])[Guide];
        request.SendText($"{title}\n\n{Markup.Strip(content)}");
    }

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
