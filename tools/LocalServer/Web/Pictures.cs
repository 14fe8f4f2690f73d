using System.Net;
using System.Text.RegularExpressions;
using Engine.Graphics;
using Engine.Graphics.Drawn;

namespace LocalServer.Web;

/// <summary>The pictures of activities, drawn from their addresses: <c>banner/ICON-RRGGBB.png</c> or <c>poster/ICON-RRGGBB.png</c>.</summary>
internal static partial class Pictures
{
    public const string Folder = "/pictures/";

    private const int Width = 1496;
    private const int BannerHeight = 220;
    private const int PosterHeight = 500;
    private const int SparkCount = 36;

    private static readonly Lazy<string> Icons = new(ReadIcons);

    public static void Send(HttpListenerContext request)
    {
        if (Draw(Address().Match(request.Request.Url!.AbsolutePath)) is not { } picture)
        {
            request.Response.StatusCode = (int)HttpStatusCode.NotFound;
            return;
        }
        using var file = new MemoryStream();
        Png.Write(picture, file);
        request.SendBytes(file.ToArray());
    }

    private static string ReadIcons()
    {
        using var file = new StreamReader(typeof(Pictures).Assembly.GetManifestResourceStream("Icons")!);
        return file.ReadToEnd();
    }

    private static Texture? Draw(Match address)
    {
        if (!address.Success)
            return null;

        // A banner leaves its left side to the screen's texts.
        var (height, centre) = address.Groups["shape"].Value == "banner" ? (BannerHeight, Width - 200) : (PosterHeight, Width / 2);
        return DrawnPicture.Draw(Width, height, Layers(height, centre, address.Groups["icon"].Value, address.Groups["color"].Value), Icons.Value);
    }

    private static IEnumerable<string> Layers(int height, int centre, string icon, string color)
    {
        yield return "box: cut=8 fill=#221A28..#100D15";
        yield return $"box: cut=8 style=across fill=#{color}00..#{color}20..#{color}{(centre > Width / 2 ? "70" : "00")}";
        yield return $"box: inset={Square(centre, height / 2, height)} radius={height} style=radial+inside fill=#{color}C0..#{color}30..#{color}00";
        for (var i = 0; i < SparkCount; i++)
        {
            // Steps of two primes scatter the sparks evenly.
            var (x, y, radius) = (centre - 620 + (i * 397 % 1240), i * 151 % height, 2 + (i % 4));
            yield return $"box: inset={Square(x, y, radius)} radius={radius} blur={radius} style=inside fill=#FFE0B070";
        }
        yield return $"icon: name={icon} inset={Square(centre, height / 2, height * 2 / 5)} fill=#FFF4DC..#{color}";
        yield return "line: cut=8 width=2 fill=#C9A365..#6B5030";

        string Square(int x, int y, int radius) => $"{x - radius},{y - radius},{Width - x - radius},{height - y - radius}";
    }

    [GeneratedRegex($@"^{Folder}(?<shape>banner|poster)/(?<icon>[a-z-]+)-(?<color>[0-9A-F]{{6}})\.png$")]
    private static partial Regex Address();
}
