using System.Security.Cryptography;
using brav.conf;
using brav.vrk.battle.fwordsensor;
using brav.vrk.common;
using Engine;

namespace brav.vrk.battle.logic.net.command;

/// <summary>
/// Downloads the lists of forbidden words and loads them into the filter, after the words of the table. A list that
/// can't be downloaded or decrypted is skipped; the command always succeeds.
/// </summary>
public sealed class UpdateFWordCommand : Command
{
    private AsyncWebRequest?[] m_wordLists = [];
    private AsyncWebRequest? m_nonsenseList;

    /// <summary>A readable copy of the downloaded words, for reference only.</summary>
    public static string FWORD_CACHE_PATH => Config.TMP_DIRECTORY + "/fbd.txt";

    public override bool needRoutine => true;

    public override void start()
    {
        var config = GMConfig.Instance;
        m_wordLists = [download(config.gfwordUrl), download(config.fwordUrl)];
        m_nonsenseList = download(config.nwordUrl);
    }

    public override void routine()
    {
        if (m_wordLists.Append(m_nonsenseList).All(list => list is null or { isCompleted: true }))
            finish(true);
    }

    public override void onFinish()
    {
        var words = string.Concat(m_wordLists.Select(decipher).Where(list => list != "").Select(list => list + "\n"));
        foreach (var row in ForbidWordInfoReader.getInstance().getAllItem().Values)
            FwordSensor.Instance.LoadSensitive(row.fword);
        FwordSensor.Instance.LoadNonsense(decipher(m_nonsenseList));
        FwordSensor.Instance.LoadSensitive(words);
        if (words != "")
            tryWriteCopy(words);
    }

    private static void tryWriteCopy(string words)
    {
        try
        {
            Directory.CreateDirectory(Config.TMP_DIRECTORY);
            File.WriteAllText(FWORD_CACHE_PATH, words);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The copy of the forbidden words can't be written: {error.Message}");
        }
    }

    private static AsyncWebRequest? download(string? address)
    {
        if (string.IsNullOrEmpty(address))
            return null;
        var request = new AsyncWebRequest();
        request.request(address, secondsAtMost: GMConfig.PATIENCE_SECONDS);
        return request;
    }

    private static string decipher(AsyncWebRequest? list)
    {
        if (list is not { isCompleted: true, hasError: false })
            return "";
        try
        {
            return AsyncWebRequest.AesDecrypt(list.getContent(), GMConfig.keyForFword);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            Log.Warning($"A word list can't be deciphered: {error.Message}");
            return "";
        }
    }
}
