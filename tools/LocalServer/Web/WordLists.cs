using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Content;
using Engine;

namespace LocalServer.Web;

/// <summary>The encrypted word lists for the client's filter.</summary>
internal static class WordLists
{
    public static void SendForbidden(HttpListenerContext request) => Send(request, "私服\n");

    /// <summary>The characters that the filter skips between the letters of a word.</summary>
    public static void SendNonsense(HttpListenerContext request) => Send(request, " .-_*\n");

    private static void Send(HttpListenerContext request, string list)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(ReadKey());
        var cipher = aes.EncryptCbc(Encoding.UTF8.GetBytes(list), iv: new byte[16], PaddingMode.Zeros);
        request.SendBytes(Encoding.ASCII.GetBytes(Convert.ToBase64String(cipher)));
    }

    /// <summary>The key that the client is packaged with.</summary>
    private static string ReadKey()
    {
        var settings = SafeFile.ReadBytes(Path.Combine(BuiltContent.Find(), Layout.Packaged, "services.json"));
        return JsonNode.Parse(settings)!["wordListKey"]!.GetValue<string>();
    }
}
