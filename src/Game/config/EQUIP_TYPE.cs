public static partial class ProtoC
{
    public enum EQUIP_TYPE : byte
    {
        ET_ONE_HAND_SWORD,
        ET_TWO_HAND_SWORD,
        ET_DAGGER,
        ET_AXE,
        ET_WAND,
        ET_STAVES,
        ET_ONE_HAND_HAMMER,
        ET_TWO_HAND_HAMMER,
        ET_LONG_HANDLE_WEAPONS,
        ET_BOW,
        ET_CROSSBOW,
        ET_SHIELD,
        ET_ARMOR,
        ET_HELMET,
        ET_GLOVES,
        ET_BELT,
        ET_SHOES,
        ET_NECKLACE,
        ET_RING,
        ET_SCYTHE,
        ET_COUNT,
    }
}
