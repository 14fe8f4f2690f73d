using System.Net;
using System.Text.Json.Nodes;

namespace LocalServer.Web;

/// <summary>The sensitive-word service, which checks names and chat lines.</summary>
internal static class WordCheck
{
    private const int Allowed = 1;
    private const int Cleaned = 2;

    private static readonly string[] Forbidden = ["外挂", "代练", "傻瓜"];

    public static void Send(HttpListenerContext request)
    {
        var text = JsonNode.Parse(request.Request.InputStream)?["content"]?.GetValue<string>()
            ?? throw new FormatException("The request has no content.");
        var clean = Forbidden.Aggregate(text, (rest, word) => rest.Replace(word, new string('*', word.Length)));
        request.SendJson(new { status = 0, data = new { code = clean == text ? Allowed : Cleaned, text = clean } });
    }
}
