using brav.conf;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>Shows an image from the web on its node's widget, and caches it on disk.</summary>
public sealed partial class AsyncImageDownload : Component
{
    private const double TIME_OUT = 15;

    /// <summary>The placeholder while an image loads.</summary>
    [Stored] public Texture? defaultTexture;

    private Texture? m_texture;
    private string? m_url;
    private string? m_loading_url;
    private WebRequest? m_www;

    /// <summary>Also available before the first activation, because screens fill pages that aren't open yet.</summary>
    private Picture m_uiTexture => field ??= Node.Need<Picture>();

    /// <summary>The address of the picture. Setting the one that shows or loads changes nothing.</summary>
    public string remotePath
    {
        set
        {
            if (value == (m_loading_url ?? m_url))
                return;
            stopLoading();
            if (value == null || !isWebAddress(GMConfig.resolveAddress(value)))
            {
                clearUITexture();
                return;
            }
            m_loading_url = value;
            if (existImageCache(value))
            {
                Run(LoadLocalImage(value));
                return;
            }
            if (defaultTexture != null)
                m_uiTexture.Texture = defaultTexture;
            Run(DownloadImage(value));
        }
    }

    public static bool existImageCache(string url) => File.Exists(cacheFile(url));

    public static void writeImageCache(Texture texture, string url)
    {
        try
        {
            Directory.CreateDirectory(Config.TMP_IMAGE_CACHE);
            SafeFile.Replace(cacheFile(url), file => Png.Write(texture, file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The picture {url} can't be kept: {error.Message}");
        }
    }

    public void clearUITexture()
    {
        m_uiTexture.Texture = null;
        m_texture = null;
        m_url = null;
    }

    protected override void OnDisabled()
    {
        stopLoading();
        if (m_texture != null)
            clearUITexture();
    }

    /// <summary>The address comes from a server, which must not make the client read local files.</summary>
    private static bool isWebAddress(string? url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";

    private static string cacheFile(string url) => Path.Combine(Config.TMP_IMAGE_CACHE, HashUtils.md5hash(url));

    private IEnumerator<Wait> DownloadImage(string url)
    {
        m_www = WebRequest.Get(GMConfig.resolveAddress(url), TIME_OUT, PictureReader.MaxBytes);
        yield return Wait.For(m_www);
        if (finishLoadTexture(url))
            writeImageCache(m_texture!, url);
        else
            clearUITexture();
    }

    private IEnumerator<Wait> LoadLocalImage(string url)
    {
        m_www = WebRequest.Get("file://" + cacheFile(url));
        yield return Wait.For(m_www);
        if (finishLoadTexture(url))
            yield break;

        // A damaged copy is downloaded again.
        m_loading_url = url;
        Run(DownloadImage(url));
    }

    /// <summary>Shows the downloaded data; returns false if it is not an image.</summary>
    private bool finishLoadTexture(string url)
    {
        var picture = m_www!.Bytes;
        forgetRequest();
        try
        {
            m_uiTexture.Texture = m_texture = PictureReader.Read(picture, url);
            m_url = url;
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    private void stopLoading()
    {
        StopTasks();
        forgetRequest();
    }

    private void forgetRequest()
    {
        m_www?.Dispose();
        m_www = null;
        m_loading_url = null;
    }
}
