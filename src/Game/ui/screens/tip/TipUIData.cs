namespace game.ui.uidata;

/// <summary>Shows the details of whatever the player touches, above all screens.</summary>
[Pending]
public sealed class TipUIData : UIBaseData;
