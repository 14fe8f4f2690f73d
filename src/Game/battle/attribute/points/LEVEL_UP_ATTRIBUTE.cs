public static partial class ProtoC
{
    public enum LEVEL_UP_ATTRIBUTE : byte
    {
        STRENGTH,
        LEGERITY,
        INTELLECT,
        PHYSIQUE,
        /// <summary>
        /// The number of main attributes, 4; IncreaseData.add ignores it.
        /// </summary>
        COUNT,
    }
}
