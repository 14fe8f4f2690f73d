using System.Net;
using brav.conf;

namespace LocalServer.Web;

/// <summary>The web configuration: flags that can change while clients are running.</summary>
internal sealed class WebFlags(Func<bool> isClosed)
{
    /// <summary>Despite its name, <c>maintaining</c> lists the devices that may sign in.</summary>
    public void Send(HttpListenerContext request) => request.SendJson(new
    {
        forceMultiple = false,
        prePublish = false,
        maintaining = isClosed() ? 0 : WebConfig.ANDROID_MASK | WebConfig.IOS_MASK,
    });
}
