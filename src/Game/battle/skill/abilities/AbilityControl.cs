public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class AbilityControl : UnitControlBase
    {
        public List<Ability> ability = []; // the highest priority first
        public byte move; // how many skills forbid it
        public byte rotate;
        public byte dialog;
        public byte dyingCount;
        public byte item;
    }

    [Record]
    public partial class Ability
    {
        public uint id;
        public int count; // uses left, -1 for no limit
        public byte level;
        public byte type; // ABILITY_RESOURCE_TYPE
        [Body(nameof(type))] public BODY body = new();
        public int addtion;

        public partial class BODY
        {
            [Case(ABILITY_RESOURCE_TYPE.ART_BUFF)] public Buff buff;
            [Case(ABILITY_RESOURCE_TYPE.ART_EQUIP)] public Equip equip;

            [Record]
            public partial class Buff
            {
                public Handle handle;
                public Handle skillLimit; // the only skill that may use it
                public ushort skillIDLimit;
            }

            [Record]
            public partial class Equip
            {
                public List<byte> equipSlot = [];
            }
        }
    }

    public enum ABILITY_RESOURCE_TYPE : byte
    {
        ART_BUFF,
        ART_EQUIP,
        ART_TAOISMCOMPASS,
        ART_GM,
    }
}
