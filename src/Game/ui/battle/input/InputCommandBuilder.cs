namespace brav.vrk.battle.perform.input;

/// <summary>Turns the player's input into battle actions.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class InputCommandBuilder : BattleControlBase
{
    public void blockInput(bool blocked) { }
}
