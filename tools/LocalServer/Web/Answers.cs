using System.Net;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace LocalServer.Web;

/// <summary>Writes HTTP responses.</summary>
public static class Answers
{
    private static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, WriteIndented = true };

    public static void SendJson(this HttpListenerContext request, object value) =>
        request.SendBytes(JsonSerializer.SerializeToUtf8Bytes(value, Readable));

    public static void SendText(this HttpListenerContext request, string text)
    {
        request.Response.ContentType = "text/plain; charset=utf-8";
        request.SendBytes(Encoding.UTF8.GetBytes(text));
    }

    /// <summary>A HEAD request gets the size only.</summary>
    public static void SendBytes(this HttpListenerContext request, byte[] bytes)
    {
        request.Response.ContentLength64 = bytes.Length;
        if (request.Request.HttpMethod != "HEAD")
            request.Response.OutputStream.Write(bytes);
    }
}
