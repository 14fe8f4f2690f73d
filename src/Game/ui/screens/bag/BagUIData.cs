namespace game.ui.uidata.bag;

/// <summary>The hero's bags and equipment, with everything that can be done to them.</summary>
[Pending]
public sealed partial class BagUIData : UIBaseData;
