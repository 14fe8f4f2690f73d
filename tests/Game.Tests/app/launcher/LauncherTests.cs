using System.Text;
using Engine;
using Engine.Widgets;
using LocalServer.Web;

[Trait("Category", "Slow")]
public sealed class LauncherTests : LauncherFixture
{
    private static readonly byte[] PATCH = pack(("android/ui/bag.assetbundle", "new bag"), ("../../outside", "no"), ("android/data/config/units.assetbundle", "boss"));

    [Fact]
    public void The_first_start_unpacks_the_data_files_and_the_next_one_leaves_them_alone()
    {
        startAndWait();
        Assert.Equal(("wolf", "1", "1.0.0"), (installed("data/config/units.assetbundle"), installed("version"), installed("bundleversion")));

        install("data/config/units.assetbundle", "patched");
        startAndWait();
        Assert.True(hasArrived);
        Assert.Equal("patched", installed("data/config/units.assetbundle"));
    }

    [Theory]
    [InlineData("1", "patched")] // the same resources: what is there stays
    [InlineData("2", "wolf")] // newer ones take the place of the old
    public void A_newer_program_unpacks_again(string resources, string expected)
    {
        startAndWait();
        install("data/config/units.assetbundle", "patched");
        write("bundleversion", "1.0.1");
        write("version", resources);
        startAndWait();
        Assert.Equal((expected, resources, "1.0.1"), (installed("data/config/units.assetbundle"), installed("version"), installed("bundleversion")));
    }

    [Fact]
    public void A_patch_is_installed_once_the_player_accepts_it()
    {
        offerVersion(3);
        offerArchive("3/1.zip", PATCH);
        startAndWait();
        Assert.Equal($"需要更新文件：{PATCH.Length}B", alertText);
        Assert.Null(installed("ui/bag.assetbundle"));

        pressButton();
        wait();
        Assert.True(hasArrived);
        Assert.Equal(("new bag", "boss", "3"), (installed("ui/bag.assetbundle"), installed("data/config/units.assetbundle"), installed("version")));
        Assert.Empty(folder.EnumerateFiles("outside", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_launcher_waits_for_another_one_and_leaves_alone_what_that_has_installed()
    {
        offerVersion(3);
        offerArchive("3/1.zip", PATCH);
        startAndWait();
        using (new FileStream(Path.Combine(Folders.Writable, "launcher.lock"), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            pressButton();
            stepUntil(() => World.Find("Canvas/Slider/Text")!.Need<Label>().Text == "准备释放补丁");
            for (var frame = 0; frame < 10; frame++)
                Platform.RunFrame(0.02f);
            install("version", "3");
        }
        wait();
        Assert.True(hasArrived);
        Assert.Null(installed("ui/bag.assetbundle"));
    }

    [Theory]
    [InlineData("scenes/launcher.assetbundle", "rubbish")]
    [InlineData("scenes/launcher.assetbundle.manifest", "Dependencies:\n- scenes/launcher.assetbundle")]
    public void A_damaged_installed_file_is_replaced_at_the_next_start(string name, string content)
    {
        startAndWait();
        install(name, content);
        startAndWait();
        errors.Clear();

        startAndWait();
        Assert.True(hasArrived);
        Assert.Null(installed(name));
    }

    public static TheoryData<string, WebHandler> brokenDownloads => new()
    {
        { "cut", request =>
        {
            request.Response.ContentLength64 = PATCH.Length;
            if (isHead(request))
                return;
            request.Response.OutputStream.Write(PATCH, 0, PATCH.Length / 2);
            request.Response.OutputStream.Flush();
            request.Response.Abort();
        } },
        { "silent", request =>
        {
            request.Response.ContentLength64 = PATCH.Length;
            if (isHead(request))
                return;
            request.Response.OutputStream.Write(PATCH, 0, PATCH.Length / 2);
            request.Response.OutputStream.Flush();
            Thread.Sleep(WebRequest.Patience * 3);
        } },
        { "shorter than announced", request => request.SendBytes(isHead(request) ? PATCH : PATCH[..^1]) },
        { "damaged", request => request.SendBytes(Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(PATCH).Replace("new bag", "new bug"))) },
        { "no archive", request => request.SendBytes(new byte[PATCH.Length]) },
        { "refused", request =>
        {
            if (isHead(request))
                request.SendBytes(PATCH);
            else
                request.Response.StatusCode = 500;
        } },
    };

    [Theory]
    [MemberData(nameof(brokenDownloads))]
    public void A_broken_download_changes_nothing_and_is_offered_again(string fault, WebHandler answer)
    {
        if (fault == "silent")
            WebRequest.Patience = TimeSpan.FromMilliseconds(300);
        install("ui/bag.assetbundle", "old bag");
        install("version", "1");
        offerVersion(3);
        m_server.Web.Handle("/patches/", answer);
        startAndWait();
        pressButton();
        wait();
        Assert.StartsWith("下载更新遇到问题\n需要再次更新文件：", alertText);
        Assert.Equal(("old bag", "1"), (installed("ui/bag.assetbundle"), installed("version")));

        m_server.Web.Handle("/patches/", request => request.SendBytes(PATCH));
        pressButton();
        wait();
        Assert.Equal(("new bag", "3"), (installed("ui/bag.assetbundle"), installed("version")));
        errors.Clear();
    }

    [Fact]
    public void Where_the_step_from_a_version_is_missing_everything_is_replaced_but_only_by_a_whole_archive()
    {
        startAndWait();
        install("ui/old.assetbundle", "old");
        offerVersion(9);
        offerArchive("9/0.zip", pack(("android/ui/bag.assetbundle", "new bag")));
        startAndWait();
        Assert.Equal("old", installed("ui/old.assetbundle"));

        pressButton();
        wait();
        Assert.Equal((null, "new bag", "wolf", "9"), (installed("ui/old.assetbundle"), installed("ui/bag.assetbundle"), installed("data/config/units.assetbundle"), installed("version")));

        // Nothing is left to do for the next start.
        start();
        stepUntil(() => hasArrived);
    }

    [Fact]
    public void Without_any_archive_the_player_can_only_leave()
    {
        offerVersion(9);
        m_server.Web.Handle("/patches/", static request => request.Response.StatusCode = 404);
        startAndWait();
        Assert.Equal(("下载更新遇到问题", "退出"), (alertText, alert.Need<Label>("Button/Label").Text));
        pressButton();
        Assert.True(Platform.IsQuitting);
    }

    [Fact]
    public void A_program_that_is_too_old_leads_to_the_store()
    {
        var pages = new List<string>();
        var show = Browser.Show;
        Browser.Show = page => pages.Add(page.Host);
        offerVersion(9, application: "1.0.1");
        startAndWait();
        Assert.Equal("版本已经过时了，需要下载新的安装包", alertText);
        pressButton();
        pressButton();
        Assert.Equal(["store", "store"], pages);
        Browser.Show = show;
    }

    [Fact]
    public void The_configuration_is_asked_for_until_it_makes_sense()
    {
        var asked = 0;
        m_server.Web.Handle("/patchconfig", request =>
        {
            if (++asked == 3)
                offerVersion(1);
            request.SendBytes("<html>Please sign in to this network</html>"u8.ToArray());
        });
        startAndWait();
        Assert.Equal((true, 3), (hasArrived, asked));
    }

    [Fact]
    public void A_start_recovers_from_what_the_last_one_left_half_done()
    {
        install("data/config/units.assetbundle.part", "wo");
        install("version", "1");
        install("../android.new/ui/bag.assetbundle", "half a patch");
        install("../../assetbundle.new/android/ui/bag.assetbundle", "half a patch");
        offerVersion(3);
        offerArchive("3/1.zip", PATCH);
        startAndWait();
        pressButton();
        wait();
        Assert.Equal(("new bag", "boss", "3"), (installed("ui/bag.assetbundle"), installed("data/config/units.assetbundle"), installed("version")));
    }

    [Fact]
    public void When_nothing_can_be_written_the_game_still_starts()
    {
        // A file where the folder belongs: nobody can write there, whoever runs the test.
        File.WriteAllText(Path.Combine(Folders.Writable, "assetbundle"), "");
        startAndWait();
        Assert.True(hasArrived);
        Assert.NotEmpty(errors);
        errors.Clear();
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData("missing")]
    public void A_packaged_archive_that_can_t_be_read_is_tried_again_at_the_next_start(string state)
    {
        var archive = Path.Combine(folder.FullName, "assetbundle/android/data.zip");
        var content = File.ReadAllBytes(archive);
        if (state == "damaged")
            File.WriteAllText(archive, "no archive");
        else
            File.Delete(archive);
        startAndWait();
        Assert.True(hasArrived);

        File.WriteAllBytes(archive, content);
        startAndWait();
        Assert.Equal("wolf", installed("data/config/units.assetbundle"));
        errors.Clear();
    }
}
