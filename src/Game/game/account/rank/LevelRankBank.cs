namespace brav.vrk.rank;

/// <summary>Caches the fastest passes of each checkpoint for a few seconds.</summary>
public static class LevelRankBank
{
    private static readonly Dictionary<int, Cache> g_caches = [];

    /// <summary>Raises <see cref="GetDataEvent"/>, at once from the cache or after the server's answer.</summary>
    public static void getLevelRank(int checkPoint)
    {
        if (g_caches.TryGetValue(checkPoint, out var cache) && time.now() - cache.time <= Cache.UPDATE_INTERVAL)
            announce(checkPoint, cache);
        else
            CommandModule.getInstance().addCommand(new GetLevelRankCommand(checkPoint, onLoaded));
    }

    public static void clear() => g_caches.Clear();

    private static void onLoaded(int checkPoint, List<LevelRankData> ranking) =>
        announce(checkPoint, g_caches[checkPoint] = new Cache(time.now(), ranking));

    private static void announce(int checkPoint, Cache cache) =>
        EventModule.raise<GetDataEvent>(e => (e.checkPoint, e.data) = (checkPoint, cache.data));

    public sealed class GetDataEvent : EventBase
    {
        public int checkPoint;
        public List<LevelRankData> data;
    }

    private sealed record Cache(int time, List<LevelRankData> data)
    {
        public const int UPDATE_INTERVAL = 20; // seconds
    }
}
