using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using LocalServer.Web;

namespace Game.Tests.ui.framework;

public sealed class AsyncImageDownloadTests : ScreenTest
{
    private readonly WebServer web = new(port: 0);
    private readonly AsyncImageDownload image;
    private readonly Picture widget;

    public AsyncImageDownloadTests()
    {
        web.Handle("/", request => request.SendBytes(readFile(request.Request.Url!.Segments[^1])));
        var node = new Node();
        widget = node.Add<Picture>();
        image = node.Add(new AsyncImageDownload { defaultTexture = new Texture(1, 1) });
    }

    public override void Dispose()
    {
        web.Dispose();
        base.Dispose();
    }

    private string address(string name) => $"{web.Address}/{name}";

    private byte[] readFile(string name) => Directory.GetFiles(folder, name) is [var file] ? File.ReadAllBytes(file) : [];

    private string addPicture(string name, int width)
    {
        using var file = File.Create(Path.Combine(folder, name));
        Png.Write(new Texture(width, 2), file);
        return address(name);
    }

    private void load(string url)
    {
        image.remotePath = url;
        awaitPicture(widget);
    }

    private static void awaitPicture(Picture picture) => stepUntil(() => picture.Texture?.Width is not 1);

    [Fact]
    public void A_picture_is_downloaded_once_and_then_read_from_the_cache()
    {
        var url = addPicture("a.png", 8);
        load(url);
        Assert.Equal(8, widget.Texture!.Width);
        Assert.True(AsyncImageDownload.existImageCache(url));
        Assert.False(AsyncImageDownload.existImageCache(url.ToUpperInvariant()));

        image.Node.Active = false;
        Assert.Null(widget.Texture);
        image.Node.Active = true;
        File.Delete(Path.Combine(folder, "a.png"));
        widget.Texture = image.defaultTexture;
        load(url);
        Assert.Equal(8, widget.Texture!.Width);
    }

    [Fact]
    public void An_invalid_download_leaves_the_widget_empty_and_can_be_retried()
    {
        File.WriteAllText(Path.Combine(folder, "text"), "no picture");
        load(address("text"));
        Assert.Null(widget.Texture);
        load(address("missing"));
        Assert.Null(widget.Texture);
        Assert.False(AsyncImageDownload.existImageCache(address("text")));

        File.Delete(Path.Combine(folder, "text"));
        load(addPicture("text", 4));
        Assert.Equal(4, widget.Texture!.Width);
    }

    [Fact]
    public void A_page_can_get_its_picture_before_it_opens()
    {
        var page = new Node { Active = false };
        var picture = page.Add<Picture>();
        page.Add(new AsyncImageDownload { defaultTexture = image.defaultTexture }).remotePath = addPicture("a.png", 8);
        Assert.Same(image.defaultTexture, picture.Texture);
        page.Active = true;
        awaitPicture(picture);
        Assert.Equal(8, picture.Texture!.Width);
    }

    [Fact]
    public void A_file_address_is_not_loaded()
    {
        addPicture("a.png", 8);
        image.remotePath = $"file://{folder}/a.png";
        Assert.Null(widget.Texture);
    }

    [Fact]
    public void The_latest_address_wins()
    {
        image.remotePath = addPicture("a.png", 8);
        load(addPicture("b.png", 16));
        step(5);
        Assert.Equal(16, widget.Texture!.Width);

        // Also when it is the one that still shows.
        image.remotePath = addPicture("c.png", 32);
        load(address("b.png"));
        step(5);
        Assert.Equal(16, widget.Texture!.Width);
    }
}
