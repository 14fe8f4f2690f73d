namespace brav.vrk.account.season;

/// <summary>Reads and writes the lists of claimed season rewards, one list for each card.</summary>
public static class SeasonAwardLogs
{
    public static bool contains(this List<SeasonLevelAwardLog> logs, int level, int card) =>
        logs.Find(log => log.id == card)?.logs?.Contains((byte)level) == true;

    public static void record(this List<SeasonLevelAwardLog> logs, byte level, byte card)
    {
        SeasonLevelAwardLog? log = logs.Find(log => log.id == card);
        if (log == null)
            logs.Add(log = new() { id = card });
        (log.logs ??= []).Add(level);
    }
}
