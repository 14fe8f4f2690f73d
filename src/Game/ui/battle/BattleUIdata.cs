namespace game.ui.uidata.battle;

/// <summary>The screen of a battle and of the camp.</summary>
[Pending]
public sealed partial class BattleUIdata : UIBaseData
{
    /// <summary>Shows or hides the damage statistics.</summary>
    public void switchStatistics(bool show) { }
}
