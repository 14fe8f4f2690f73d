namespace brav.vrk.battle.logic.net.command;

[Pending]
public sealed class CreateBattleCommand : Command;

[Pending]
public sealed class CreateHomeBattleCommand : Command;

[Pending]
public sealed class EnterBattleCommand : Command;

[Pending]
public sealed class LeaveBattleCommand : Command;

[Pending]
public sealed class SaveBattleGainsCommand : Command;
