using brav.vrk.battle.logic.net;

namespace Assets.Scripts.game;

public static class ReportUtils
{
    /// <summary>Tells the game server that the player has come to a step of the tutorial.</summary>
    public static void ReportInfo(string reportInfo)
    {
        if (BattleModule.getInstance().getBattle() is { } battle)
            BattleSessionModule.getInstance().getSession()?.sendRecordTutorialStepCommand((int)battle.frame.currentFrame, reportInfo);
    }
}
