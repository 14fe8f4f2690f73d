namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads everything that the server holds of the selected character and its account.</summary>
[Pending]
public sealed class LoadCharacterInfoCommand : Command;
