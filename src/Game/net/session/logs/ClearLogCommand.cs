using brav.conf;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Deletes the local logs and the archive of the last upload. What can't be deleted stays.</summary>
/// <param name="block">Deletes on the calling thread instead of in the background.</param>
/// <param name="includeToday">Also deletes the logs of today and yesterday.</param>
public sealed class ClearLogCommand(bool block, bool includeToday) : SessionCommand
{
    public override void start()
    {
        var root = Config.LogRootDir;
        var archive = new FileInfo($"{root}{account?.userID}.zip");
        string[] keptDays = includeToday
            ? []
            : [time.nowDateString(), time.toDateString(time.now() - time.SECS_PER_DAY, "yyyy-MM-dd")];

        var deletion = new Task(() => clear(archive, new DirectoryInfo(root + "log/"), keptDays));
        if (block)
            deletion.RunSynchronously();
        else
            deletion.Start();
        finish(true);
    }

    private static void clear(FileInfo archive, DirectoryInfo logs, string[] keptDays)
    {
        tryDelete(archive);
        if (!logs.Exists)
            return;
        foreach (var entry in logs.GetDirectories().SelectMany(kind => kind.GetFileSystemInfos()))
        {
            if (!keptDays.Any(entry.Name.Contains))
                tryDelete(entry);
        }
    }

    private static void tryDelete(FileSystemInfo entry)
    {
        try
        {
            if (entry is DirectoryInfo directory)
                directory.Delete(recursive: true);
            else
                entry.Delete();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            debuger.warning(error.Message);
        }
    }
}
