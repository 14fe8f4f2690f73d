namespace brav.vrk.battle.perform.common;

/// <summary>Owns the object that stands for a unit in the scene.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class Perform_GameObjectControl : UnitControlBase;
