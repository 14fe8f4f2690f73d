/*
 * Tests the copying functions of CloneHelper and the log and text functions of FileHelper. The
 * copy tests change the source after copying and then read the copy, which shows whether the two
 * share data. The log tests work below Config.LogRootDir.
 */
using brav.utils;

namespace Game.Tests.core;

public class CopyTests : GameFixture
{
    [Fact]
    public void A_record_copy_shares_nothing_with_its_source()
    {
        var source = new ProtoC.LangText { langID = 7, langSheet = 2 };
        var copy = new ProtoC.LangText();
        CloneHelper.Copy(copy, source);
        source.langID = 8;
        Assert.Equal((7u, 2), (copy.langID, copy.langSheet));
    }

    [Fact]
    public void Only_a_deep_copy_includes_referenced_objects()
    {
        var source = new Tree { name = "a", children = [new Tree { name = "b" }] };
        // The shallow clone leaves the list null instead of sharing it with the source.
        Assert.Null(((Tree)CloneHelper.Clone(source)).children);

        var deep = (Tree)CloneHelper.CopyEx(source)!;
        source.children[0].name = "c";
        Assert.Equal("b", deep.children![0].name);
    }

    [Fact]
    public void Log_files_are_appended_to_and_stay_under_their_root()
    {
        const string directory = "log/sample";
        FileHelper.createLogDir("{0}", directory);
        // Opens and closes the same file twice, writing 0 and then 1, so "01" proves that the
        // second opening appends.
        for (var i = 0; i < 2; i++)
            using (var log = FileHelper.createLogFile("{0}/{1}.log", directory, "a"))
                log!.Write(i);

        var path = Path.Combine(brav.conf.Config.LogRootDir, directory, "a.log");
        Assert.Equal("01", FileHelper.readFile2Text(path));
        FileHelper.writeText2File("x", path);
        Assert.Equal("x", FileHelper.readFile2Text(path));
        Assert.Equal("", FileHelper.readFile2Text(path + ".none"));
        // A missing directory isn't created, and a path that leads out of the root is refused;
        // both give null.
        Assert.Null(FileHelper.createLogFile("{0}/none/a.log", directory));
        Assert.Null(FileHelper.createLogFile("{0}", "../../escaped.log"));
    }

    [Fact]
    public void A_log_on_a_full_disk_does_not_throw()
    {
        FileHelper.createLogDir("log");
        // On Linux every write to this device fails for lack of space.
        File.CreateSymbolicLink(brav.conf.Config.LogRootDir + "log/full.log", "/dev/full");
        using var log = FileHelper.createLogFile("log/full.log")!;
        for (var i = 0; i < 2; i++)
        {
            log.Write("line");
            // Forces the buffered line out, so that the write really fails. The second round shows
            // that the log can still be called after a failure.
            log.Flush();
        }
    }

    private sealed class Tree
    {
        public string name = "";
        public List<Tree>? children;
    }
}
