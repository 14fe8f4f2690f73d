using brav.utils;

public class CopyTests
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
    public void Plain_and_deep_copies_differ_in_what_hangs_on_the_object()
    {
        var source = new Tree { name = "a", children = [new Tree { name = "b" }] };
        Assert.Null(((Tree)CloneHelper.Clone(source)).children);

        var deep = (Tree)CloneHelper.CopyEx(source)!;
        source.children[0].name = "c";
        Assert.Equal("b", deep.children![0].name);
    }

    [Fact]
    public void Logs_grow_and_stay_under_their_root()
    {
        var directory = $"log/{Guid.NewGuid()}";
        FileHelper.createLogDir("{0}", directory);
        for (var i = 0; i < 2; i++)
            using (var log = FileHelper.createLogFile("{0}/{1}.log", directory, "a"))
                log!.Write(i);

        var path = Path.Combine(brav.conf.Config.LogRootDir, directory, "a.log");
        Assert.Equal("01", FileHelper.readFile2Text(path));
        FileHelper.writeText2File("x", path);
        Assert.Equal("x", FileHelper.readFile2Text(path));
        Assert.Equal("", FileHelper.readFile2Text(path + ".none"));
        Assert.Null(FileHelper.createLogFile("{0}/none/a.log", directory));
        Assert.Null(FileHelper.createLogFile("{0}", "../../escaped.log"));
        Directory.Delete(Path.GetDirectoryName(path)!, recursive: true);
    }

    private sealed class Tree
    {
        public string name = "";
        public List<Tree>? children;
    }
}
