using System.Globalization;
using System.Net;

namespace LocalServer.Web;

/// <summary>The patch configuration: the addresses of all services. Clients fetch it first.</summary>
internal sealed class Configuration(string webAddress, string gameAddress, byte channel)
{
    public void Send(HttpListenerContext request) => request.SendJson(new
    {
        Android = new
        {
            @default = new
            {
                webconf_url = webAddress + "/webconfig",
                notice_url = webAddress + "/announcements",
                banner_url = $"{webAddress}{Pictures.Folder}poster/lantern-flame-F0A43C.png",
                server_url = new
                {
                    local = new
                    {
                        name = Named("本机", "This machine"),
                        serverIndex = "1",
                        ipList = new[] { new { name = Named("余烬之地", "Land of Embers"), address = gameAddress } },
                    },
                },
                fword_url = webAddress + "/wordlists/forbidden",
                nword = webAddress + "/wordlists/nonsense",
                sensitive_url = webAddress + "/words",
                channel = channel.ToString(CultureInfo.InvariantCulture),
                show_gift = true,
                showGuildMask = 1,
                review = new { enable = false, url = new { } },
                patch = new
                {
                    min_app_version = "1.0.0",
                    patch_version = PatchFiles.LatestVersion.ToString(CultureInfo.InvariantCulture),
                    url = webAddress + "/patches",
                    app_url = new { },
                },
            },
        },
    });

    private static object Named(string chinese, string english) =>
        new { CN = chinese, TC = chinese, EN = english, JP = english, KR = english };
}
