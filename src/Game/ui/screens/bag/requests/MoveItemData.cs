namespace game.ui.uidata.bag;

/// <summary>One move of a batch. The types are BAG_TYPE values; outside the bags the bag index is -1.</summary>
public readonly record struct MoveItemData(
    byte fromBagType, int fromBagIndex, int fromPos, byte toBagType, int toBagIndex, int toPos);
