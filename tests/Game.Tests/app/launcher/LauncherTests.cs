using System.Net;
using System.Text;
using brav.localization;
using brav.resource;
using Engine;
using Engine.Widgets;
using LocalServer.Web;

namespace Game.Tests.app.launcher;

[Trait("Category", "Slow")]
public sealed class LauncherTests : LauncherFixture
{
    private static readonly byte[] PATCH = pack(("android/ui/bag.assetbundle", "new bag"), ("../../outside", "no"), ("android/data/config/units.assetbundle", "boss"));

    [Fact]
    public void The_data_files_are_unpacked_once_and_again_when_the_program_brings_others()
    {
        startAndWait();
        Assert.Equal(("wolf", "1", "1.0.0"), (installed("data/config/units.assetbundle"), installed("version"), installed("bundleversion")));

        install("data/config/units.assetbundle", "patched");
        startAndWait();
        Assert.True(hasArrived);
        Assert.Equal("patched", installed("data/config/units.assetbundle"));

        writeFile(FAssetBundleConstants.PLATFORM_HEAD + "data.zip", pack(("config/units.assetbundle", "bear")));
        startAndWait();
        Assert.Equal("bear", installed("data/config/units.assetbundle"));
    }

    [Fact]
    public void An_interrupted_installation_keeps_no_files_of_another_program()
    {
        startAndWait();
        install("ui/bag.assetbundle", "patched");
        File.Delete(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + "bundleversion"); // It is written last.
        writeFile(FAssetBundleConstants.PLATFORM_HEAD + "data.zip", pack(("config/units.assetbundle", "bear")));
        startAndWait();
        Assert.Equal(("bear", null), (installed("data/config/units.assetbundle"), installed("ui/bag.assetbundle")));
    }

    [Theory]
    [InlineData("1", "patched")] // same resource version: installed files stay
    [InlineData("2", "wolf")] // newer resources replace them
    public void A_newer_program_unpacks_again(string resources, string expected)
    {
        startAndWait();
        install("data/config/units.assetbundle", "patched");
        writeFile("bundleversion", "1.0.1");
        writeFile("version", resources);
        startAndWait();
        Assert.Equal((expected, resources, "1.0.1"), (installed("data/config/units.assetbundle"), installed("version"), installed("bundleversion")));
    }

    [Fact]
    public void The_first_frame_is_in_the_players_language()
    {
        LocalizationConfigure.regionCode = (int)ProtoC.LANG_TYPE.KR;
        start();
        Assert.Equal("왕성 지하의 마지막 등불이 꺼져 가고 있다.", World.Find("Canvas/TextGroup/Text")!.Need<Label>().Text);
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
        Assert.Empty(Directory.GetFiles(folder, "outside", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_launcher_skips_a_patch_that_another_has_installed()
    {
        offerVersion(3);
        offerArchive("3/1.zip", PATCH);
        startAndWait();
        using (new FileStream(Path.Combine(Folders.Writable, "launcher.lock"), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            pressButton();
            stepUntil(() => World.Find("Canvas/Slider/Text")!.Need<Label>().Text == "准备释放补丁");
            for (var frame = 0; frame < 10; frame++)
                runFrame(0.02f);
            install("version", "3");
        }
        wait();
        Assert.True(hasArrived);
        Assert.Null(installed("ui/bag.assetbundle"));
    }

    [Fact]
    public void A_patch_waits_until_no_game_uses_the_installed_files()
    {
        startAndWait();
        using (new FileStream(Path.Combine(Folders.Writable, "launcher.lock"), FileMode.Open, FileAccess.Read, FileShare.Read))
        {
            startAndWait();
            Assert.True(hasArrived); // There is nothing to change.

            offerVersion(3);
            offerArchive("3/1.zip", PATCH);
            startAndWait();
            pressButton();
            wait();
            Assert.Equal(("游戏已经在运行，关闭后将继续更新。", "1"), (alertText, installed("version")));
        }
        stepUntil(() => hasArrived);
        Assert.Equal("3", installed("version"));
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
        { "cut", request => sendHalf(request, request.Response.Abort) },
        { "stalled", request => sendHalf(request, static () => Thread.Sleep(TimeSpan.FromSeconds(2))) },
        { "shorter than announced", request => request.SendBytes(isHead(request) ? PATCH : PATCH[..^1]) },
        { "damaged", request => request.SendBytes(Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(PATCH).Replace("new bag", "new bug"))) },
        { "no archive", request => request.SendBytes(new byte[PATCH.Length]) },
        { "empty", static request => request.SendBytes([]) },
        { "missing", static request => request.Response.StatusCode = 404 },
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
        startAndWait();
        install("ui/bag.assetbundle", "old bag");
        offerVersion(3);
        m_server.Web.Handle("/patches/", answer);
        startAndWait();

        // Only the stalled download gets the short time-out, which a busy machine could exceed with any other.
        var patience = Engine.WebRequest.Patience;
        if (fault == "stalled")
            Engine.WebRequest.Patience = TimeSpan.FromMilliseconds(300);
        pressButton();
        wait();
        Engine.WebRequest.Patience = patience;
        Assert.StartsWith("下载更新遇到问题", alertText);
        Assert.Equal(("old bag", "1"), (installed("ui/bag.assetbundle"), installed("version")));

        // The operator publishes another patch in its place.
        offerVersion(4);
        m_server.Web.Handle("/patches/", static request => request.Response.StatusCode = 404);
        offerArchive("4/1.zip", pack(("android/ui/bag.assetbundle", "a better bag")));
        pressButton();
        wait();
        Assert.Equal(("a better bag", "4"), (installed("ui/bag.assetbundle"), installed("version")));
        errors.Clear();
    }

    [Fact]
    public void Without_an_incremental_patch_the_full_archive_replaces_all_files()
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
    public void A_program_that_is_too_old_leads_to_the_store()
    {
        offerVersion(9, application: "1.0.1");
        startAndWait();
        Assert.Equal("版本已经过时了，需要下载新的安装包", alertText);
        pressButton();
        pressButton();
        Assert.Equal(["http://store/", "http://store/"], openedPages);
    }

    [Fact]
    public void The_configuration_is_requested_again_until_it_is_valid()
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

    /// <summary>Only Windows refuses to replace files that a virus scanner or a backup has open.</summary>
    [Fact]
    public void A_patch_waits_for_files_that_are_open()
    {
        startAndWait();
        install("ui/bag.assetbundle", "old bag");
        offerVersion(3);
        offerArchive("3/1.zip", PATCH);
        startAndWait();

        using var open = File.OpenRead(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + "ui/bag.assetbundle");
        using var closing = new Timer(_ => open.Dispose(), null, TimeSpan.FromSeconds(1), Timeout.InfiniteTimeSpan);
        pressButton();
        wait();
        Assert.Equal(("new bag", "3"), (installed("ui/bag.assetbundle"), installed("version")));
    }

    [Fact]
    public void A_version_that_another_program_holds_stops_nobody()
    {
        startAndWait();
        install("version", "3");
        Assert.Equal(3, InstalledFiles.version);
        using (new FileStream(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + "version", FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Assert.Equal(3, InstalledFiles.version); // No running game takes itself for an old one.
            startAndWait();
        }
        if (!hasArrived) // Only Windows can't replace the file meanwhile.
        {
            pressButton();
            wait();
        }
        Assert.True(hasArrived);
        errors.Clear();
    }

    [Fact]
    public void A_start_recovers_from_an_interrupted_installation()
    {
        install("data/config/units.assetbundle", "wo"); // The version is written last.
        install("../android.new/ui/bag.assetbundle", "half a patch");
        install("../../assetbundle.new/android/ui/bag.assetbundle", "half a patch");
        offerVersion(3);
        offerArchive("3/1.zip", PATCH);
        startAndWait();
        Assert.Equal("wolf", installed("data/config/units.assetbundle"));
        pressButton();
        wait();
        Assert.Equal(("new bag", "boss", "3"), (installed("ui/bag.assetbundle"), installed("data/config/units.assetbundle"), installed("version")));
    }

    [Fact]
    public void When_nothing_can_be_written_the_game_still_starts()
    {
        // A file in place of the folder makes writing fail, even for root.
        File.WriteAllText(Path.Combine(Folders.Writable, "assetbundle"), "");
        startAndWait();
        Assert.True(hasArrived);
        Assert.NotEmpty(errors);
        errors.Clear();
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData("missing")]
    public void An_unreadable_packaged_archive_is_tried_again_at_the_next_start(string state)
    {
        var archive = Path.Combine(folder, "assetbundle/android/data.zip");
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

    private static void sendHalf(HttpListenerContext request, Action afterwards)
    {
        request.Response.ContentLength64 = PATCH.Length;
        if (isHead(request))
            return;
        request.Response.OutputStream.Write(PATCH, 0, PATCH.Length / 2);
        request.Response.OutputStream.Flush();
        afterwards();
    }
}
