namespace game.ui.uidata.bag;

public sealed partial class BagUIData
{
    public sealed partial class AmuletBagUIDetail
    {
        /// <summary>The operation that a double tap hands an amulet or a chip to.</summary>
        public enum DoubleClickType
        {
            PutSlot,
            ReAttr,
            ReSlot,
            AmuletUpLevel,
            ChipUpOrder,
        }
    }
}
