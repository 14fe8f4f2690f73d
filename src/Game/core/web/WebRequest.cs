using System.Text;

namespace brav.utils;

/// <summary>Downloads a text synchronously.</summary>
public sealed class WebRequest
{
    /// <summary>The text in the given encoding or in UTF-8; empty after any failure.</summary>
    public string getResponseString(string address, Encoding? encoding = null)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, address);
            using var response = WebClient.Instance.Send(request);
            response.EnsureSuccessStatusCode();
            using var reader = new StreamReader(response.Content.ReadAsStream(), encoding ?? Encoding.UTF8);
            return reader.ReadToEnd();
        }
        catch (Exception e) when (WebClient.isFailure(e))
        {
            return "";
        }
    }
}
