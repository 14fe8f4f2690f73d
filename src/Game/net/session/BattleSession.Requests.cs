namespace brav.vrk.battle.logic.net;

public partial class BattleSession
{
    /// <summary>Tells the server how far the player has come in the tutorial.</summary>
    [Pending]
    public void sendRecordTutorialStepCommand(uint frame, string step) { }
}
