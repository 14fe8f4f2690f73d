namespace brav.vrk.battle.logic.framesynchr.command;

/// <summary>Carries out the actions of a frame, and sends those of the local player.</summary>
[Pending]
public static partial class Cmd_Frame
{
    /// <summary>Sends the hero to the result screen.</summary>
    public static void enterSummation(BattleUnit hero) { }

    public static void sendPing() { }

    /// <summary>The ways out of a battle.</summary>
    public static class unitLeaveBattle
    {
        /// <summary>Goes on to a floor.</summary>
        public static void goNext(bool leaveTeam, int floor, int optionIndex) { }
    }
}
