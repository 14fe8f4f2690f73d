namespace brav.vrk.battle.logic.net.command;

/// <summary>Brings a battle that the player fights alone back to the frames of the server.</summary>
[Pending]
public sealed class BattleBeckonCommand : Command
{
    public BattleBeckonCommand(Battle battle) { }
}

/// <summary>Asks the server to let the only player of a battle go on alone.</summary>
[Pending]
public sealed class BattleIdleCommand : Command
{
    public BattleIdleCommand(Battle battle) { }
}

[Pending]
public sealed class CreateBattleCommand : Command;

[Pending]
public sealed class CreateHomeBattleCommand : Command;

[Pending]
public sealed class EnterBattleCommand : Command
{
    public EnterBattleCommand(string battleID, string reason) { }

    /// <summary>Runs when the battle can't be entered.</summary>
    public void setCreateCommand(Command? command) { }
}

[Pending]
public sealed class LeaveBattleCommand : Command;

[Pending]
public sealed class SaveBattleGainsCommand : Command
{
    public SaveBattleGainsCommand(BattleUnit hero) { }
}
