namespace game.ui.common;

/// <summary>Asks for answers to invitations and the like at the bottom of the screen.</summary>
[Pending]
public sealed class BottomTipInfoUIData : UIBaseData
{
    /// <summary>Forgets the tips that wait.</summary>
    public void clearTipData() { }
}
