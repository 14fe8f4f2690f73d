public static partial class ProtoC
{
    /// <summary>
    /// The values index the worn items and the per-slot arrays, so EST_COUNT (10) must stay last.
    /// </summary>
    public enum EQUIP_SLOT_TYPE : byte
    {
        EST_HEAD,
        EST_CLOTHES,
        EST_BELT,
        EST_RINGONE,
        EST_MAIN_WEAPON,
        EST_NECKLACE,
        EST_GLOVES,
        EST_SHOES,
        EST_RINGTWO,
        EST_ASSISTANT_WEAPON,
        EST_COUNT,
    }
}
