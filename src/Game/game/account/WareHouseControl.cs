namespace brav.vrk.battle.logic.warehouse;

/// <summary>The warehouse.</summary>
[Pending]
public sealed class WareHouseControl;
