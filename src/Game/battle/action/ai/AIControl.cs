public static partial class ProtoC
{
    /// <summary>Runs the AI scripts of a unit and keeps what they work with: its target, its path and its recent hits.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class AIControl : UnitControlBase
    {
        public Handle target;
        public Handle friend;
        public List<Cell> pathList = [];
        public List<Handle> skills = []; // scripts of priority 0, which the skill pool runs; invalid entries are free
        public uint pathFrameLock; // until when no new path is searched
        public bool countDPS;
        public ushort frameCount; // how many frames back hits count
        public List<UnitDamage> hurtList = [];
        public List<Handle> routineSkills = []; // scripts with a priority, in the order in which they were started

        public override bool isEnabled() => (UNIT_TYPE)getOwner().type
            is UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_OBJECT or UNIT_TYPE.HT_NPC
            or UNIT_TYPE.HT_TRAP or UNIT_TYPE.HT_PET or UNIT_TYPE.HT_ENERGY_FOUNTAIN;
    }

    [Record]
    public partial struct UnitDamage
    {
        public Handle handle;
        public int damage;
        public uint frame;
    }
}
