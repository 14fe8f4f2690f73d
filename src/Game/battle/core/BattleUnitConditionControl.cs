namespace brav.vrk.battle.logic.player;

/// <summary>Conditions about a hero.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit))]
public sealed partial class BattleUnitConditionControl : UnitControlBase;
