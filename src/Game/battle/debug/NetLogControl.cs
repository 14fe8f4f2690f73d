using brav.vrk.battle.logic.framesynchr;

namespace brav.vrk.battle.logic;

/// <summary>Records what a battle gets from the server.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class NetLogControl : BattleControlBase
{
    /// <summary>Records the actions of a frame, if there are any.</summary>
    public void writeActionLog(FrameSyncData data) { }
}
