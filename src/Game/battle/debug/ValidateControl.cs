namespace brav.vrk.battle.logic;

/// <summary>Gathers what the server checks a battle by.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public partial class ValidateControl : BattleControlBase
{
    public bool isKilledBoss;
}
