namespace brav.vrk.battle.perform.skill;

/// <summary>Aims a skill while its button is held.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class SkillPrepareControl : BattleControlBase
{
    public void reset() { }
}
