namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads the owner of the team room and who is ready.</summary>
[Pending]
public sealed class GetBattleDataCommand : Command;
