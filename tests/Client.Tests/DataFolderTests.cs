/*
 * Checks where the client keeps its progress, with real folders under a temporary root. xUnit
 * creates an instance per test, so the tests don't share that root.
 */
namespace Client.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_root, recursive: true);

    [Fact]
    public void Progress_moves_to_its_new_folder_once_and_never_over_another()
    {
        var (folder, debug, release) = (Path.Combine(_root, "game"), Path.Combine(_root, "debug"), Path.Combine(_root, "release"));
        Write(debug, "first");
        Write(release, "second");

        // The target doesn't exist yet, so the former folder moves there.
        Assert.Equal(folder, DataFolder.Open(folder, former: debug));
        // Now the target has progress, so the second former folder must stay as it is.
        DataFolder.Open(folder, former: release);

        Assert.Equal("first", Read(folder));
        Assert.Equal("second", Read(release));
        Assert.False(Directory.Exists(debug));
    }

    [Fact]
    public void An_unattended_run_leaves_the_progress_alone()
    {
        // The client's data home is the empty root, so a file or folder created there would show
        // up.
        ClientProcess.Run("--headless --frames 1", ("XDG_DATA_HOME", _root));
        Assert.Empty(Directory.EnumerateFileSystemEntries(_root));
    }

    private static void Write(string folder, string progress)
    {
        Directory.CreateDirectory(Path.Combine(folder, "server"));
        File.WriteAllText(Path.Combine(folder, "server", "state"), progress);
    }

    private static string Read(string folder) => File.ReadAllText(Path.Combine(folder, "server", "state"));
}
