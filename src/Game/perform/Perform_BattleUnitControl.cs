namespace brav.vrk.battle.perform.common;

/// <summary>What else a unit shows of itself.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit))]
public sealed partial class Perform_BattleUnitControl : UnitControlBase;
