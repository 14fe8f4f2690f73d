namespace brav.vrk.battle.perform.common;

/// <summary>The cameras of a battle.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class CameraGroupControl : BattleControlBase;
