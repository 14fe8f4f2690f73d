using brav.vrk.battle.logic.framesynchr;

namespace brav.vrk.battle.logic.net;

public partial class BattleSession
{
    /// <summary>Sends the battle as it is now to a user who joins it.</summary>
    [Pending]
    public void acknowledgeSaveData(long userID) { }

    /// <summary>Has the server save what the only player did in a frame.</summary>
    /// <param name="lastFrameNum">The frame that was sent before.</param>
    [Pending]
    public void saveSingleCommand(FrameSyncData data, uint lastFrameNum) { }

    /// <summary>Tells the server how far the player has come in the tutorial.</summary>
    [Pending]
    public void sendRecordTutorialStepCommand(uint frame, string step) { }
}
