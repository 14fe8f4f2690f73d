public static partial class ProtoC
{
    public partial class BagControl
    {
        [Pending]
        public Item? findFirstItemByID(uint itemID) => null;

        /// <summary>Where an item is, and whether it can be used now.</summary>
        [Pending]
        public UseItemErrorCode findItem(out int bagIndex, out int pos, uint itemID)
        {
            bagIndex = pos = 0;
            return UseItemErrorCode.ErrorNoItem;
        }

        /// <summary>Throws items onto the ground.</summary>
        [Pending]
        public bool throwItem(int bagIndex, int pos, int count) => false;
    }

    public partial class Bag
    {
        [Pending]
        public List<Item> findItemByID(uint id) => [];
    }
}
