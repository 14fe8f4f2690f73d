namespace brav.vrk.battle.logic.validate;

public enum VALIDATE_LOG_TYPE
{
    VLT_LOG,
    VLT_PROFILE,
    VLT_DEBUG,
    VLT_WARNING,
    VLT_POOL_LEAK,
    VLT_COUNT,
}

/// <summary>Replays recorded battles for the server and writes down what it finds.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class ValidateModule : Module<ValidateModule>
{
    /// <summary>The program does nothing else: no window, no sound.</summary>
    [Pending]
    public bool enable;

    /// <summary>Writes down the steps of the commands too.</summary>
    public bool valDebugFlag;

    /// <summary>Whether the objects that a pool misses are reported with the place where they were taken.</summary>
    [Pending]
    public bool outputPoolLeakStack;

    // The battle that was last downloaded, and the files that it was built from:
    public P_BC_BattleSaveFile_Ntf? lastSaveFileInfo;
    public StreamMessage? lastInitFile;
    public StreamMessage? lastActionFile;
    public Battle? lastLoadingBattle;

    [Pending]
    public void addLog(VALIDATE_LOG_TYPE type, string info) { }

    [Pending]
    public void addDebugLog(VALIDATE_LOG_TYPE type, string info) { }
}
