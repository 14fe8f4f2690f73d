using System.Globalization;
using System.Net;
using Content;
using Engine;

namespace LocalServer.Web;

/// <summary>Serves the patch archives of the content build.</summary>
internal static class PatchFiles
{
    private static readonly string Folder = Path.GetFullPath(Path.Combine(BuiltContent.Find(), Layout.Patches));

    public static int LatestVersion
    {
        get
        {
            var versions = Path.Combine(Folder, "android");
            return Directory.Exists(versions)
                ? Directory.EnumerateDirectories(versions).Max(folder => int.Parse(Path.GetFileName(folder), CultureInfo.InvariantCulture))
                : 0;
        }
    }

    public static void Send(HttpListenerContext request)
    {
        var file = Path.GetFullPath(Path.Combine(Folder, request.Request.Url!.AbsolutePath["/patches/".Length..]));
        if (file.StartsWith(Folder, StringComparison.Ordinal) && File.Exists(file))
            request.SendBytes(SafeFile.ReadBytes(file));
        else
            request.Response.StatusCode = (int)HttpStatusCode.NotFound;
    }
}
