public static partial class ProtoC
{
    public partial class CharacterDataDetail
    {
        [Pending]
        public static CharacterDataDetail convertFrom(BattleUnit hero) => new();
    }
}
