namespace brav.vrk.battle.perform.common;

/// <summary>The materials of a unit's figure.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed partial class Perform_MaterialControl : UnitControlBase;
