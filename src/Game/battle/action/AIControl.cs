public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class AIControl : UnitControlBase
    {
        public Handle target;
        public Handle friend;
        public List<Cell> pathList = [];
        public List<Handle> skills;
        public uint pathFrameLock; // until when no new path is searched
        public bool countDPS;
        public ushort frameCount; // how many frames back hits count
        public List<UnitDamage> hurtList;
        public List<Handle> routineSkills;

        public override bool isEnabled() => (UNIT_TYPE)getOwner().type
            is UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_OBJECT or UNIT_TYPE.HT_NPC
            or UNIT_TYPE.HT_TRAP or UNIT_TYPE.HT_PET or UNIT_TYPE.HT_ENERGY_FOUNTAIN;
    }

    [Record]
    public partial class UnitDamage
    {
        public Handle handle;
        public int damage;
        public uint frame;
    }
}
