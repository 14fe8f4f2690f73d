namespace brav.vrk.battle.perform.common;

/// <summary>Moves a unit smoothly between logic frames.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class Perform_LocationControl : UnitControlBase;
