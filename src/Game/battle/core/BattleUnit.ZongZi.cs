public static partial class ProtoC
{
    public partial class BattleUnit
    {
        public partial class BODY
        {
            public partial class ZongZi
            {
                /// <summary>How often a hero has explored this corpse, if it has.</summary>
                public BoPiConfigInfo? getBoPiConfigByHandle(Handle hero) =>
                    heroes.findFirst(hero, static (info, hero) => info.handle == hero);

                /// <summary>
                /// Walks the list on each call instead of caching a total, so the result follows
                /// changes to the entries. Counts of 2 and 3 give 5, and an empty list gives 0.
                /// </summary>
                public uint getBoPiCount()
                {
                    uint count = 0;
                    foreach (BoPiConfigInfo info in heroes)
                        count += info.count;
                    return count;
                }
            }
        }
    }
}
