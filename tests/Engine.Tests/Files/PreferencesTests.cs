/*
 * Checks that Preferences keeps its values in preferences.json and copes with a file that is
 * damaged, locked or blocked. The store is static and follows Folders.Writable, so each test
 * points that at its own folder and Dispose puts the former one back. Restart stands between
 * writing and reading, so that values come from the disk and not from memory. The last test reads
 * local files through WebRequest.
 */
namespace Engine.Tests.Files;

public sealed class PreferencesTests : WorldTest
{
    private readonly string _before = Folders.Writable;

    public PreferencesTests() => Folders.Writable = Folder;

    public override void Dispose()
    {
        Folders.Writable = _before;
        base.Dispose();
    }

    /// <summary>Makes the store read its file again, as a new start would.</summary>
    private void Restart()
    {
        Folders.Writable = _before;
        // The store must be used once while the other folder is set, or it wouldn't notice the
        // change and would keep its values.
        _ = Preferences.Has("");
        Folders.Writable = Folder;
    }

    [Fact]
    public void Values_survive_a_restart()
    {
        Preferences.Set("volume", 0.25f);
        Preferences.Set("名字", "猎人");
        Preferences.Set("count", 3);
        Preferences.Set("gone", 1);
        Preferences.Remove("gone");
        Restart();

        Assert.Equal((0.25f, "猎人", 3, 7), (Preferences.GetFloat("volume"), Preferences.GetText("名字"), Preferences.GetInt("count"), Preferences.GetInt("gone", 7)));
        // A text asked for as a number gives the fallback, not an exception.
        Assert.Equal(5, Preferences.GetInt("名字", 5));
    }

    [Fact]
    public void Deferred_changes_are_written_once_by_the_flush()
    {
        Preferences.Defer();
        Preferences.Set("volume", 1);
        Preferences.Set("volume", 2);
        // Reading sees the deferred value at once, although no file exists yet.
        Assert.Equal(2, Preferences.GetInt("volume"));
        Assert.False(File.Exists(Path.Combine(Folder, "preferences.json")));

        Preferences.Flush();
        Restart();
        Assert.Equal(2, Preferences.GetInt("volume"));
    }

    [Fact]
    public void A_damaged_file_is_renamed_and_the_preferences_start_empty()
    {
        File.WriteAllText(Path.Combine(Folder, "preferences.json"), "{ \"a\": ");
        Restart();

        Assert.False(Preferences.Has("a"));
        Assert.Single(Errors);
        Errors.Clear();
        Assert.True(File.Exists(Path.Combine(Folder, "preferences.json.damaged")));
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_left_alone()
    {
        Preferences.Set("volume", 0.25f);
        // The exclusive lock makes reading fail although the content is intact.
        using (new FileStream(Path.Combine(Folder, "preferences.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Restart();
            Assert.False(Preferences.Has("volume"));
        }
        Assert.Single(Errors);
        Errors.Clear();

        // After a failed read the store doesn't write, as it would replace values it never saw; so
        // 0.25 is still there after the restart.
        Preferences.Set("volume", 0.5f);
        Restart();
        Assert.Equal(0.25f, Preferences.GetFloat("volume"));
    }

    [Fact]
    public void What_cannot_be_written_at_once_is_written_before_the_program_ends()
    {
        // A directory in the file's place makes both writes fail. Once it is gone, Finish writes
        // what is still pending.
        var obstacle = Directory.CreateDirectory(Path.Combine(Folder, "preferences.json"));
        Preferences.Set("volume", 0.25f);
        Preferences.Set("name", "猎人");
        obstacle.Delete();
        SettingsFile.Finish();
        Restart();
        Assert.Equal((0.25f, "猎人"), (Preferences.GetFloat("volume"), Preferences.GetText("name")));
    }

    [Fact]
    public void Requests_read_files_and_report_failures()
    {
        var file = Path.Combine(Folder, "a b.txt");
        File.WriteAllText(file, "text");
        using var found = WebRequest.Get("file:///" + file);
        using var missing = WebRequest.Get("file:///" + file + "2");
        // Requests run in the background, so the test waits for both, with a limit that keeps a
        // stuck one from hanging the run.
        SpinWait.SpinUntil(() => found.IsDone && missing.IsDone, TimeSpan.FromMinutes(2));

        Assert.Equal(("text", null, 1f), (found.Text, found.Error, found.Progress));
        Assert.NotNull(missing.Error);
        Assert.Empty(missing.Bytes);
    }
}
