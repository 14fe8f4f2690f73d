public static partial class ProtoC
{
    /// <summary>What is worn in a fashion slot.</summary>
    [Record]
    public partial class EquipFashionData
    {
        public int fashionID; // -1 for nothing
        public int display; // 0 while hidden
        public byte slotType; // FASHION_SLOT_TYPE
    }

    /// <summary>A fashion the account owns.</summary>
    [Record]
    public partial class FashionData
    {
        public uint id;
        public int time; // when it expires, -1 for never
    }

    public enum FASHION_SLOT_TYPE : byte
    {
        FST_HAIR,
        FST_SKIN,
        FST_EYE,
        FST_HEAD,
        FST_CLOTH,
        FST_DORSUM,
        FST_MAINWEAPAON,
        FST_ASSISTWEAPON,
        FST_PET,
        FST_FALLDOWN,
        FST_COUNT,
    }
}
