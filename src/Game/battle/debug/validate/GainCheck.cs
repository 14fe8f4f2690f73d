using Engine;

namespace brav.vrk.battle.logic.validate;

/// <summary>
/// The batch check: replays a battle once more and compares a user's gains with the check file of an earlier
/// validation. A result file is written unless they are the same.
/// </summary>
/// <param name="dir">The folder with the battle's gain and check files; what follows "battlelog/" in it is the battle's id.</param>
public sealed class GainCheck(string dir, int userID)
{
    private const string BATTLE_FOLDERS = "battlelog/";

    private readonly List<GainFile> m_gainFiles = [];
    private readonly List<GainFile> m_checkFiles = [];
    private string m_action = "";
    private string m_reason = "";

    private enum CHECK_SELF_TYPE
    {
        CST_SAME,
        CST_NOTSAME,
    }

    public static string resultPath => Path.Combine(Folders.Application, "..", "result");

    /// <param name="validate">Replays the battle of an id to its end; returns null if that fails.</param>
    public void run(Func<string, Battle?> validate)
    {
        // A result left by an earlier check would be taken for this one's.
        File.Delete(resultPath);
        initDir();
        var battleID = dir.Replace('\\', '/').TrimEnd('/').Split(BATTLE_FOLDERS)[^1];
        debuger.log("############# in new check ##########################################");
        if (m_gainFiles is not [var gains, ..] || findCheckFile(gains.frame) is not { } checkFile)
        {
            saveResult("unknown");
            return;
        }

        debuger.log("check self begin");
        var battle = validate(battleID);
        debuger.log("validate end");
        if (checkSelf(checkFile, battle) != CHECK_SELF_TYPE.CST_SAME)
            saveResult("validater error");
    }

    /// <summary>Sets the result "block" if the hero's HP changed far more often on the client than in the validation.</summary>
    public void checkLockHp(GainFile gainFile, GainFile checkFile)
    {
        debuger.log("check lock hp");
        if (checkFile.unitData!.data.hpChangedTimes * 13 / 10 < gainFile.unitData!.data.hpChangedTimes)
            (m_action, m_reason) = ("block", "lock hp");
    }

    /// <summary>Sets the result "skip" if the two files disagree on the hero's MP.</summary>
    public void checkMp(GainFile gainFile, GainFile checkFile)
    {
        debuger.log("check mp");
        if (gainFile.unitData!.data.mp == checkFile.unitData!.data.mp)
        {
            debuger.log("mp is same");
            return;
        }
        (m_action, m_reason) = ("skip", "mp bug");
        debuger.log("set action:{0}", m_action);
    }

    private void initDir()
    {
        foreach (var path in Directory.GetFiles(dir).Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileName(path);
            if (name.Contains(".txt", StringComparison.Ordinal) || name is "action" or "frame" or "initParam")
                continue;
            if (name.StartsWith(GainFile.GAIN_PREFIX, StringComparison.Ordinal))
                addOwn(m_gainFiles, path);
            else if (name.StartsWith(GainFile.CHECK_PREFIX, StringComparison.Ordinal))
                addOwn(m_checkFiles, path);
            else
                debuger.error("unkown file:{0}", name);
        }
    }

    private void addOwn(List<GainFile> files, string path)
    {
        var file = new GainFile();
        file.init(path);
        if (file.userID == userID)
            files.Add(file);
    }

    private GainFile? findCheckFile(int frame) => m_checkFiles.Find(file => file.frame == frame);

    private CHECK_SELF_TYPE checkSelf(GainFile checkFile, Battle? battle)
    {
        if (battle == null)
        {
            debuger.error("battle is null");
            return CHECK_SELF_TYPE.CST_NOTSAME;
        }

        var info = battle.validate.getAllGainInfo().Find(gains => gains.playerID == userID && gains.frame == checkFile.frame);
        var computed = new GainFile { userID = userID, frame = checkFile.frame };
        computed.init(info?.gains ?? []);
        var isSame = info != null && computed.equals(checkFile);
        debuger.log(isSame ? "check same" : "check not same");
        return isSame ? CHECK_SELF_TYPE.CST_SAME : CHECK_SELF_TYPE.CST_NOTSAME;
    }

    /// <param name="action">Used unless a comparison rule has already set the result.</param>
    private void saveResult(string action)
    {
        if (m_action == "")
            m_action = action;
        File.WriteAllLines(resultPath, [$"action:{m_action}", $"reason:{m_reason}"]);
        debuger.log(m_reason == "" ? "check result:{0}" : "check result:{0} reason:{1}", m_action, m_reason);
    }
}
