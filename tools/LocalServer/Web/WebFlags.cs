using System.Net;

namespace LocalServer.Web;

/// <summary>What can be switched for all players while they play.</summary>
internal static class WebFlags
{
    public static void Send(HttpListenerContext request) =>
        request.SendJson(new { forceMultiple = false, prePublish = false, maintaining = 0 });
}
