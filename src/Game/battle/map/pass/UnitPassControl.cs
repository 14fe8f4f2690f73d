public static partial class ProtoC
{
    /// <summary>How a hero passed the floor.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitPassControl : UnitControlBase
    {
        /// <summary>
        /// Holds the frame of either the floor's pass or the last checkpoint; only a match with
        /// floor.passedFrame means that the floor itself was passed.
        /// </summary>
        public int passFrame; // 0 until then
        /// <summary>
        /// Selects the case of body that applies, so set it together with the data.
        /// </summary>
        public byte type = NO_TYPE; // BATTLEFIELD_TYPE
        /// <summary>
        /// Duplicates are kept, and findKillBossIndex returns the first match or -1.
        /// </summary>
        public List<int> bossList = []; // in the order of their deaths
        [Body(nameof(type))] public BODY body = new();
        public byte notChangeMaterial;

        public override bool isEnabled() => getOwner().isHero();

        public partial class BODY
        {
            [Case(BATTLEFIELD_TYPE.BFT_ADVENTURE)] public Adventure adventure = new();
            [Case(BATTLEFIELD_TYPE.BFT_CHALLENGE)] public Challenge challenge = new();

            [Record]
            public partial class Adventure;

            [Record]
            public partial class Challenge
            {
                /// <summary>
                /// Whole seconds, taken when the checkpoint was reached.
                /// </summary>
                public uint useTime;
                public byte weaponType; // WEAPON_COMBINED_TYPE
                public int weaponRankType;
                public EndlessInstanceData endlessdata = new();
            }
        }
    }
}
