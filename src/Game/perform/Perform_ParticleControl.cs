namespace brav.vrk.battle.perform.common;

/// <summary>The effects that are attached to units.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class Perform_ParticleControl : BattleControlBase;
