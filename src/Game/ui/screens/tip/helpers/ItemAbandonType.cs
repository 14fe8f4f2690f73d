namespace game.ui.uidata.bag;

/// <summary>What the player is about to do with an item.</summary>
public enum ItemAbandonType
{
    Drop,
    Sale,
    Replace,
    Intensify,
    Inherit,
    Improve,
    ReAffix,
    Pray,
    Curse,
}
