using brav.vrk.account;
using Engine;
using game;

namespace Game.Tests.app.report;

public sealed class ReportTests : AppFixture
{
    private string write(string run, string crash, string? commands)
    {
        var directory = Directory.CreateDirectory(Path.Combine(Folders.Writable, "report", run)).FullName;
        File.WriteAllText(Path.Combine(directory, "crash.bin"), crash);
        if (commands != null)
            File.WriteAllText(Path.Combine(directory, "commandInfo.bin"), commands);
        return directory;
    }

    [Fact]
    public void A_crash_leaves_a_report_that_the_next_run_finds()
    {
        GameDataCenter.getInstance().currentCharacter = new Character { charData = new() { characterID = 7, nickname = "Ann" } };
        new CommandInfoReporter().dumpInfo();
        var reporter = new ErrorReporter { ErrorMessage = "before" };
        reporter.dumpException(GameDataCenter.getInstance().getCharInfo(), brav.version.VERSION, "Broken\nat Here()");

        var committer = new ReportCommitter();
        Assert.True(committer.hasReport());
        committer.buildReportString();
        var lines = committer.getReportString().Split('\n');
        Assert.Equal(reporter.createMD5("Broken\nat Here()"), committer.ExceptionMD5);
        Assert.Equal(
            ["version : p_114380", "Character ID 7, NickName Ann", "remote addr :0", "ErrorMessage : before", "Broken", "at Here()"],
            [lines[1], .. lines[3..8]]);
        Assert.StartsWith("<====", lines[8]);
        Assert.Equal("", reporter.ErrorMessage);

        committer.clearReport();
        Assert.False(committer.hasReport());
    }

    [Fact]
    public void Incomplete_reports_are_deleted()
    {
        string[] useless =
        [
            write("1", "data version 2.0\nMD5\ntext\n", null),
            write("2", "data version 1.0\nMD5\ntext\n", "commands"),
        ];
        var committer = new ReportCommitter();
        committer.buildReportString();
        Assert.Equal("", committer.getReportString());
        Assert.DoesNotContain(useless, Directory.Exists);
    }

    [Fact]
    public void A_report_that_cannot_be_written_is_only_logged()
    {
        Directory.CreateDirectory(Folders.Writable);
        File.WriteAllText(Path.Combine(Folders.Writable, "report"), "in the way");
        new ErrorReporter().dumpException("", "", "Broken");
        Assert.Contains("文件路径无法访问", log);
    }

    [Fact]
    public void The_device_is_described_line_by_line()
    {
        var reporter = new SystemInfoReporter();
        reporter.dumpSystemInfo();
        var lines = File.ReadAllLines(reporter.getLogPath());
        Assert.Equal(26, lines.Length);
        Assert.Contains($"processorCount : {Environment.ProcessorCount}", lines);
    }
}
