namespace game.ui.uidata.raid;

public static class RaidUtils
{
    /// <summary>Formats a duration as "05", "01:05" or "01:00:05".</summary>
    public static string getTimeBySeconds(int seconds) => seconds switch
    {
        >= time.SECS_PER_HOUR => time.getTimeStr((uint)seconds),
        >= time.SECS_PER_MINUTE => $"{seconds / time.SECS_PER_MINUTE:00}:{seconds % time.SECS_PER_MINUTE:00}",
        _ => $"{seconds:00}",
    };
}
