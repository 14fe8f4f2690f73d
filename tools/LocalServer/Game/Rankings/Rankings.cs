/*
 * Builds four leaderboards from the stored best results of player characters and sample
 * characters. Each public method filters the contenders, sorts them and projects the rest into
 * protocol entries, which Top cuts to length. Nothing is cached, so every call reads the current
 * results again.
 */
namespace LocalServer.Game;

/// <summary>A real or a sample character that may appear in rankings.</summary>
public sealed record Contender(int UserID, byte Index, string Nickname, byte Card, BestResults Results);

/// <summary>Computes the rankings, best first. Of two equal results the earlier one wins.</summary>
public sealed class Rankings(GameServer game)
{
    /// <summary>
    /// Exceeds the 96 sample contenders, so at least four places can go to real players even when
    /// they rank behind every sample.
    /// </summary>
    private const int Length = 100;

    /// <summary>
    /// Real players come before samples, and LINQ's sort is stable, so a real player wins a tie on
    /// all sort keys.
    /// </summary>
    private IEnumerable<Contender> Contenders => game.AllPlayers
        .Select(player => new Contender(player.ID, (byte)player.Index, player.Nickname, player.Detail.card, player.Section<BestResults>()))
        .Concat(SampleContenders.All());

    /// <summary>
    /// Difficulty outweighs floor: floor 1 on difficulty 2 ranks above floor 20 on difficulty 1.
    /// </summary>
    public List<FloorRankData> ByFloor() => Top(
        from who in Contenders
        let best = who.Results
        where best.floor > 0
        orderby best.difficulty descending, best.floor descending, best.floorReachedAt
        select new FloorRankData
        {
            id = $"{who.UserID}-{who.Index}",
            userID = who.UserID,
            charIndex = who.Index,
            nickname = who.Nickname,
            card = who.Card,
            world = GameServer.WorldID,
            type = best.difficulty,
            floor = best.floor,
            sendTime = best.floorReachedAt,
        });

    /// <summary>
    /// Seconds are negated so that MaxBy prefers the faster of two equally far passes: of 300 and
    /// 280 seconds, -280 is greater. Without passes it yields null, which drops the contender.
    /// </summary>
    public List<HistoryRankData> ByFurthestCheckPoint() => Top(
        from who in Contenders
        let best = who.Results.passes.MaxBy(pass => (pass.checkPoint, pass.subItem, -pass.seconds))
        where best != null
        orderby best.checkPoint descending, best.subItem descending, best.seconds, best.passedAt
        select new HistoryRankData
        {
            userID = who.UserID,
            characterIndex = who.Index,
            nickname = who.Nickname,
            card = who.Card,
            checkPoint = best.checkPoint,
            subID = best.subItem,
            usedTime = best.seconds,
            sendTime = best.passedAt,
        });

    public List<LevelRankData> ByTimeAt(int checkPoint) => Top(
        from who in Contenders
        let best = who.Results.passes.Where(pass => pass.checkPoint == checkPoint && pass.IsComplete).MinBy(pass => pass.seconds)
        where best != null
        orderby best.seconds, best.passedAt
        select ToEntry(who, best, checkPoint));

    /// <summary>In these entries, the checkpoint is the number of checkpoints passed with the weapon type.</summary>
    public List<LevelRankData> ByPassesWith(byte weaponType) => Top(
        from who in Contenders
        let passes = who.Results.passes.FindAll(pass => pass.IsComplete && pass.keptWeaponType && pass.weaponType == weaponType)
        where passes.Count > 0
        let count = passes.DistinctBy(pass => pass.checkPoint).Count()
        let furthest = passes.MaxBy(pass => pass.checkPoint)!
        orderby count descending, furthest.passedAt
        select ToEntry(who, furthest, count));

    /// <summary>
    /// The deferred query runs here, while the list is filled.
    /// </summary>
    private static List<T> Top<T>(IEnumerable<T> ranking) => [.. ranking.Take(Length)];

    /// <summary>
    /// The checkpoint is a parameter because ByPassesWith puts a count there: passes at 4, 4 and 6
    /// give 2, with time and date from the one at 6.
    /// </summary>
    private static LevelRankData ToEntry(Contender who, BestResults.Pass pass, int checkPoint) => new()
    {
        userID = who.UserID,
        characterIndex = who.Index,
        nickname = who.Nickname,
        card = who.Card,
        checkPoint = checkPoint,
        weaponType = pass.weaponType,
        usedTime = pass.seconds,
        sendTime = pass.passedAt,
    };
}
