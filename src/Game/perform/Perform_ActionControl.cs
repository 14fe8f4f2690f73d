namespace brav.vrk.battle.perform.action;

/// <summary>Shows what a unit does.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class Perform_ActionControl : UnitControlBase;
