public static partial class ProtoC
{
    /// <summary>What is worn in a fashion slot.</summary>
    [Record]
    public partial class EquipFashionData
    {
        public const int NONE = -1;

        public int fashionID;
        public int display; // 0 while hidden
        public byte slotType; // FASHION_SLOT_TYPE

        public EquipFashionData() { }

        public EquipFashionData(FASHION_SLOT_TYPE slot)
        {
            slotType = (byte)slot;
            reset();
        }

        public bool invisible => display == 0;

        public bool active => !invisible && fashionID != NONE;

        /// <summary>Returns one entry for each slot, in slot order: a copy of the given one, or else an empty one.</summary>
        public static List<EquipFashionData> createSet(List<EquipFashionData> worn)
        {
            List<EquipFashionData> set = [];
            for (FASHION_SLOT_TYPE slot = 0; slot < FASHION_SLOT_TYPE.FST_COUNT; slot++)
                set.Add(worn.Find(entry => entry.slotType == (byte)slot) is { } given ? ProtoTypeClone(given) : new(slot));
            return set;
        }

        public void reset()
        {
            resetFashionID();
            resetInvisible();
        }

        public void resetFashionID() => fashionID = NONE;

        public void resetInvisible() => display = 1;

        /// <summary>Keeps its own slot.</summary>
        public void copyFrom(EquipFashionData? source)
        {
            debuger.assert(source != null);
            fashionID = source.fashionID;
            display = source.display;
        }
    }

    /// <summary>A fashion the account owns.</summary>
    [Record]
    public partial class FashionData
    {
        public const int FOREVER = -1;

        public uint id;
        public int time; // when it expires

        public bool isValid() => time == FOREVER || time > brav.time.now();

        public void copyFrom(FashionData source) => (id, time) = (source.id, source.time);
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
