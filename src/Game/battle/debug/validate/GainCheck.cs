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

    public static string resultPath => Path.Combine(Folders.Application, "..", "result");

    /// <param name="validate">Replays the battle of an id to its end; returns null if that fails.</param>
    public void run(Func<string, Battle?> validate)
    {
        initDir();
        var battleID = dir.Replace('\\', '/').TrimEnd('/').Split(BATTLE_FOLDERS)[^1];
        debuger.log("############# in new check ##########################################");
        debuger.log("battle id = {0}", battleID);
        if (m_gainFiles is not [var gains, ..] || findCheckFile(gains.frame) is not { } checkFile)
        {
            saveResult("unknown");
            return;
        }

        debuger.log("check self begin");
        if (!checkSelf(checkFile, validate(battleID)))
            saveResult("validater error");
    }

    /// <summary>Blocks a client whose hero's life changed far more often than in the validation.</summary>
    public void checkLockHp(GainFile gainFile, GainFile checkFile)
    {
        debuger.log("check lock hp");
        if (checkFile.unitData!.data.hpChangedTimes * 13 / 10 < gainFile.unitData!.data.hpChangedTimes)
            (m_action, m_reason) = ("block", "lock hp");
    }

    /// <summary>Excuses a difference that comes with different mana.</summary>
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

    private bool checkSelf(GainFile checkFile, Battle? battle)
    {
        debuger.log("validate end");
        if (battle == null)
        {
            debuger.error("battle is null");
            return false;
        }

        var info = battle.validate.getAllGainInfo().Find(gains => gains.playerID == userID && gains.frame == checkFile.frame);
        var computed = new GainFile { userID = userID, frame = checkFile.frame };
        computed.init(info?.gains ?? []);
        var isSame = info != null && computed.equals(checkFile);
        debuger.log(isSame ? "check same" : "check not same");
        return isSame;
    }

    /// <param name="action">Counts unless a rule has already decided.</param>
    private void saveResult(string action)
    {
        if (m_action == "")
            m_action = action;
        File.WriteAllLines(resultPath, [$"action:{m_action}", $"reason:{m_reason}"]);
        debuger.log(m_reason == "" ? "check result:{0}" : "check result:{0} reason:{1}", m_action, m_reason);
    }
}
