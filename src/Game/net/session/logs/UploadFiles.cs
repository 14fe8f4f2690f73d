/*
 * Finds today's battle folders, packs the chosen ones with the day's network log and profile, and
 * queues the upload. zip picks the folders on the calling thread, packAndUpload does the slow file
 * work in the background, and the commands are queued from a posted callback. m_state follows this
 * path through UF_ZIP and UF_UPLOAD; a file error returns it to UF_NONE, while after a successful
 * run it stays at UF_UPLOAD until setState changes it.
 */
using System.IO.Compression;
using brav.conf;
using brav.vrk.battle.logic.net.command;
using Engine;

namespace brav.uploadfile;

/// <summary>Packs today's battle logs into an archive and sends it to the server for diagnosis.</summary>
public static class UploadFiles
{
    /// <summary>Stands for all of today's battles in place of a start time.</summary>
    public const string ALL = "all";

    /// <summary>
    /// Battles on this floor are left out of both the list and the archive, even with ALL.
    /// </summary>
    private const string CAMP_FLOOR = "0";
    private const int TIME_LENGTH = 5; // "HH.mm"

    /// <summary>
    /// Volatile because the background task writes it while other threads may read it through
    /// getState.
    /// </summary>
    private static volatile State m_state;

    public enum State
    {
        UF_NONE,
        UF_ZIP,
        UF_UPLOAD,
    }

    public static State getState() => m_state;

    public static void setState(State state) => m_state = state;

    /// <summary>The floors of today's battles by their start time. Of two in one minute, the first counts.</summary>
    public static Dictionary<string, string> getFloors() =>
        findBattles().DistinctBy(battle => battle.time).ToDictionary(battle => battle.time, battle => battle.floor);

    /// <summary>Packs in the background, then queues the upload and the deletion of the logs.</summary>
    /// <param name="battleTime">A key of <see cref="getFloors"/>, or <see cref="ALL"/>.</param>
    public static void zip(string battleTime)
    {
        // ClearLogCommand builds the same name to delete the archive, so the two must change
        // together.
        var name = $"{GameDataCenter.getInstance().currentAccount?.userID}.zip";
        // Null for ALL and for an unknown time; the latter matches no battle, so only the network
        // log and the profile are packed. If 10.15 has battles on floors 3 and 7, in this order,
        // only those on floor 3 are packed.
        var floor = getFloors().GetValueOrDefault(battleTime);
        var chosen = findBattles().Where(battle => battleTime == ALL || (battle.time == battleTime && battle.floor == floor));
        // The query is lazy; building the list here makes the folder scan happen now and not in
        // the background.
        List<string> folders = [.. chosen.Select(battle => battle.path)];
        var today = time.nowDateString();
        m_state = State.UF_ZIP;
        Background.Run(() => packAndUpload(name, folders, today));
    }

    private static IEnumerable<(string path, string time, string floor)> findBattles()
    {
        var day = $"{Config.LogRootDir}log/battle/{time.nowDateString()}";
        // A folder "10.15-3" gives the time "10.15" and the floor "3"; without a hyphen the whole
        // name is the floor. Names under five characters are dropped before the time is cut out,
        // which would throw for them. The sorting decides which battle of a minute is the first in
        // getFloors.
        return from path in Directory.Exists(day) ? Directory.GetDirectories(day).Order().ToArray() : []
               let name = Path.GetFileName(path)
               let floor = name[(name.LastIndexOf('-') + 1)..]
               where name.Length >= TIME_LENGTH && floor != CAMP_FLOOR
               select (path, name[..TIME_LENGTH], floor);
    }

    private static void packAndUpload(string name, List<string> battleFolders, string today)
    {
        try
        {
            var zipedFile = Config.LogRootDir + name;
            pack(zipedFile, battleFolders, today);
            var archive = SafeFile.ReadBytes(zipedFile);
            m_state = State.UF_UPLOAD;
            // The deletion includes today's logs, so it has to be queued behind the upload.
            World.Post(() =>
            {
                CommandModule.getInstance().addCommand(new UploadFilesCommand(name, archive));
                CommandModule.getInstance().addCommand(new ClearLogCommand(block: false, includeToday: true));
            });
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The logs can't be packed: {error.Message}");
            m_state = State.UF_NONE;
        }
    }

    private static void pack(string path, List<string> battleFolders, string today)
    {
        // The zip's directory is written on disposal, so the archive can be read only after this
        // method has returned.
        using var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        foreach (var folder in battleFolders)
            addFolder(archive, folder, Path.GetFileName(folder));
        addFolder(archive, $"{Config.LogRootDir}log/netlog/{today}", "netlog");
        var profile = $"{Config.LogRootDir}log/profile/{today}.profile";
        if (File.Exists(profile))
            addFile(archive, profile, $"profile/{today}.profile");
    }

    private static void addFolder(ZipArchive archive, string folder, string name)
    {
        if (!Directory.Exists(folder))
            return;
        // Entry names use forward slashes, as zip expects: "a\b.log" in the folder netlog becomes
        // "netlog/a/b.log".
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            addFile(archive, file, $"{name}/{Path.GetRelativePath(folder, file).Replace('\\', '/')}");
    }

    private static void addFile(ZipArchive archive, string path, string name)
    {
        // The game may still be writing to the log.
        using var source = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        // In create mode only one entry can be open at a time, so this one must be closed before
        // the next file.
        using var entry = archive.CreateEntry(name).Open();
        source.CopyTo(entry);
    }
}
