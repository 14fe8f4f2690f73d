public static partial class ProtoC
{
    /// <summary>How much of an item a battle brought, or cost.</summary>
    [Record]
    public partial class ItemCountData
    {
        public int id;
        public int count;
    }

    [Record]
    public partial class ItemCoolDown
    {
        public uint itemID;
        public int lastUseTime; // battle time in milliseconds
    }
}
