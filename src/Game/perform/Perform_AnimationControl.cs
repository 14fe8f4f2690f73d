namespace brav.vrk.battle.perform.common;

/// <summary>Plays a unit's animations.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class Perform_AnimationControl : UnitControlBase;
