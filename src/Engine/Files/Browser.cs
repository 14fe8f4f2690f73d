namespace Engine;

/// <summary>The player's own web browser.</summary>
public static class Browser
{
    /// <summary>Opens a page on this platform; set by the window. Null shows nothing.</summary>
    public static Action<Uri> Show { get; set; } = static page => Log.Info($"There is no browser to show {page.Host}.");

    /// <summary>Opens a web page. Addresses with other schemes are ignored.</summary>
    public static void Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || (page.Scheme != Uri.UriSchemeHttp && page.Scheme != Uri.UriSchemeHttps))
        {
            Log.Warning("An address that is no web page was not opened.");
            return;
        }
        try
        {
            Show(page);
        }
        catch (Exception error)
        {
            Log.Error($"The browser did not open: {error.Message}");
        }
    }
}
