using brav.vrk.rank;
using game.ui.samples;

namespace game.ui.uidata.rank;

/// <summary>A ranking of 100 players, with the sample player in 57th place.</summary>
public abstract class RankSample : ScreenSample
{
    private const int OWN_PLACE = 57;

    private static readonly string[] NAMES = ["不灭的守夜人阿尔德", "霜语", "Nightjar", "灰烬里的猫", "铁砧老三", "月下独行", "Wren", "拾荒的小满"];

    protected static List<T> rank<T>(Func<int, int, string, T> createEntry) =>
    [
        .. Enumerable.Range(1, RankingComponent.RANKING_MAX_COUNT).Select(place => place == OWN_PLACE
            ? createEntry(place, SamplePlayer.USER_ID, SamplePlayer.NICKNAME)
            : createEntry(place, place, NAMES[(place - 1) % NAMES.Length])),
    ];

    protected static List<FloorRankData> floors() => rank((place, userID, name) =>
        new FloorRankData { userID = userID, nickname = name, card = cardAt(place), floor = 20 - (place / 12) });

    protected static List<HistoryRankData> history() => rank((place, userID, name) => new HistoryRankData
    {
        userID = userID,
        nickname = name,
        card = cardAt(place),
        checkPoint = 6 - (place / 20),
        subID = (byte)(3 - (place % 20 / 7)),
        usedTime = 90 + (place * 7),
    });

    protected static byte cardAt(int place) => (byte)Math.Max(4 - place / 2, 1);

    protected static void previewWinner(BattleUnit model) => EventModule.raise<QueryRankUserCommand.FinishEvent>(e =>
    {
        e.nickname = NAMES[0];
        e.level = 38;
        e.preData = new PreData { hair = 1, hairColor = 2 };
        e.items = [.. model.equip.items];
        e.equipSkills = [];
        e.fashions = [];
    });
}

[SampleOf(UIPaths.FLOOR_RANK)]
public sealed class FloorRankSample : RankSample
{
    protected override void open()
    {
        var camp = SamplePlayer.inCamp();
        UIModule.getInstance().openOverlay(UIPaths.FLOOR_RANK, floors());
        previewWinner(camp.hero);
    }
}

[SampleOf(UIPaths.WEAPON_RANK)]
public sealed class WeaponRankSample : RankSample
{
    protected override void open()
    {
        var camp = SamplePlayer.inCamp();
        UIModule.getInstance().openOverlay(UIPaths.WEAPON_RANK, new RankUIData.Param(SamplePlayer.USER_ID, 0, history()));
        previewWinner(camp.hero);
    }
}
