using brav.vrk.battle.logic.framesynchr;

namespace brav.vrk.battle.logic;

/// <summary>The log files of a battle.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true, LateRoutine = true)]
public partial class BattleLogControl : BattleControlBase
{
    public SecondStatistic secondInfo;

    public void addLog(BATTLE_LOG_TYPE type, string format, params ReadOnlySpan<FormatValue> args) { }

    /// <summary>Notes that the server has announced a frame.</summary>
    public void saveServerFrameChange(uint serverFrame, FrameSyncData.PUSH_TYPE pushType) { }

    /// <summary>The open writer of one kind of log, if there is one.</summary>
    public StreamWriter? getFileStream(BATTLE_LOG_TYPE type) => null;
}

public enum BATTLE_LOG_TYPE
{
    BLT_LOG,
    BLT_PROFILE_NET,
    BLT_FRAME_DEBUG,
    BLT_DAMAGE,
    BLT_GLOBAL_START,
    BLT_PROFILE,
    BLT_COUNT,
}
