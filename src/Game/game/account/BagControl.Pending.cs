public static partial class ProtoC
{
    public partial class BagControl
    {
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
