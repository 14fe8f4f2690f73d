public static partial class ProtoC
{
    /// <summary>What a skill can forbid a unit.</summary>
    public enum FORBID_ABILITY_TYPE : byte
    {
        FAT_MOVE,
        FAT_ROTATE,
        FAT_DIALOG,
        FAT_ITEM,
    }
}
