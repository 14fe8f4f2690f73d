/*
 * Plays whole scripts in the real client and checks that it ends without an error. The runs of a
 * test share one temporary data folder, which is how progress passes between them.
 */
using Content;

namespace Client.Tests;

[Trait("Category", "Slow")]
public sealed class PlayThroughTests : IDisposable
{
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory();

    public void Dispose() => _data.Delete(recursive: true);

    [Fact]
    public void The_start_command_brings_its_own_server_and_leads_to_the_camp() => Play("to-the-camp.txt", "--headless");

    [ScreenFact]
    public void The_progress_of_the_first_evening_survives_a_restart()
    {
        Play("first-evening.txt", "--seed 2");
        // Needs the progress that the first script left in the data folder.
        Play("second-evening.txt", "--seed 2");
    }

    private void Play(string name, string options)
    {
        var script = Path.Combine(Repository.Root, "tests", "Client.Tests", name);
        var (exitCode, errors) = ClientProcess.Run($"{options} --data \"{_data.FullName}\" --script \"{script}\"");
        // An exception that was only logged fails the test too, even with exit code 0.
        Assert.True(exitCode == 0 && !errors.Contains("Exception:"), errors);
    }
}
