/*
 * Checks the limits of the problem log: how many files stay, how large one grows, what it masks,
 * and that a failure to write doesn't reach the caller.
 */
namespace Client.Tests;

public sealed class ProblemLogTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_run_leaves_one_bounded_file_without_secrets_and_the_oldest_goes()
    {
        // Seven old files and the log's own make eight; five may remain. The old names must sort
        // before the new one, since the log's file is found as the greatest name.
        for (var run = 0; run < 7; run++)
            File.WriteAllText(Path.Combine(_folder.FullName, $"2000-01-0{run + 1}.txt"), "");
        var log = new ProblemLog(_folder.FullName);

        log.Write($"token {new string('A', 32)} refused");
        // These lines come to nearly 400,000 characters even without their prefixes, well above
        // the upper bound below, so the log has to drop some. The checks on the text want both its
        // beginning and its end kept.
        for (var i = 0; i < 10_000; i++)
            log.Write($"The same wolf fell over its {i}th paw.");
        log.Write("The wolf can't go on.");

        var files = _folder.GetFiles();
        var own = files.MaxBy(file => file.Name)!;
        Assert.Equal(5, files.Length);
        // The log still has it open, which Windows only allows to readers that share it.
        using var reader = new StreamReader(own.Open(FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
        var text = reader.ReadToEnd();
        Assert.InRange(text.Length, 100_000, 250_000);
        Assert.Contains("token … refused", text);
        Assert.Matches(@"9999th paw\.\n\S+ The wolf can't go on\.\n$", text);
    }

    [Fact]
    public void Nothing_happens_if_no_file_can_be_written()
    {
        // A file stands where the folder should be, so the log can't create anything in it. The
        // test passes if nothing is thrown.
        var file = Path.Combine(_folder.FullName, "file");
        File.WriteAllText(file, "");

        new ProblemLog(file).Write("no such wolf");
    }
}
