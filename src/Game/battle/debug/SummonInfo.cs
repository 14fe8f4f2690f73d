public static partial class ProtoC
{
    /// <summary>A summoned unit that follows its hero to the next floor.</summary>
    [Record]
    public partial class SummonInfo
    {
        public uint id;
        public long hp;
        public Pool<Skill> buffList;
        public long maxHP;
    }
}
