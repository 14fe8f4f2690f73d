namespace brav.vrk.battle.logic;

/// <summary>Records what a battle gets from the server.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class NetLogControl : BattleControlBase;
