namespace brav.vrk.battle.perform.common;

/// <summary>Notes how far a hero has come in the tutorial.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit))]
public sealed partial class Perform_TutorialStepRecordControl : UnitControlBase;
