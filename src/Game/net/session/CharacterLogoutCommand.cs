namespace brav.vrk.battle.logic.net.command;

/// <summary>Gives up the selected character.</summary>
[Pending]
public sealed class CharacterLogoutCommand : Command;
