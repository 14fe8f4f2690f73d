namespace brav.vrk.battle.logic;

/// <summary>The debug console: runs lines that act on a running battle.</summary>
[Pending]
public sealed class Debug_Command : Module<Debug_Command>
{
    /// <returns>False when there is no battle to run the line on.</returns>
    public bool parseCommand(Battle battle, BattlePlayer? player, string cmd) => true;
}
