namespace brav.vrk.battle.perform.common;

/// <summary>Puts a unit's figure together.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed partial class Perform_AvatarControl : UnitControlBase;
