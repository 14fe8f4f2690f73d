namespace brav.vrk.battle.perform.common;

/// <summary>Shows who is hidden, and to whom.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed partial class Perform_StealthControl : UnitControlBase;
