public static partial class ProtoC
{
    public partial class CharacterDetailData
    {
        [Pending]
        public byte getActiveCardLevel() => 0;
    }
}
