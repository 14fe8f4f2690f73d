namespace game.ui.uidata.battle;

/// <summary>Tells why an exit, a chest or an altar is still closed.</summary>
[Pending]
public sealed partial class WarningUIData : UIBaseData
{
    public void showWarning(BattleUnit unit) { }
}
