namespace brav.vrk.battle.perform.common;

/// <summary>Voice chat in a team.</summary>
[Pending]
[RegisterControl(typeof(Battle))]
public sealed partial class Perform_TeamVoiceControl : BattleControlBase;
