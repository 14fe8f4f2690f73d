public static partial class ProtoC
{
    /// <summary>Whose side a unit is on, and who made it.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class CampControl : UnitControlBase
    {
        public byte type; // CAMP_TYPE
        public Handle creater;
        public Handle createSkill;
        [Body(nameof(type))] public BODY body = new();
        public byte notChangeMaterial;

        public partial class BODY
        {
            [Case(CAMP_TYPE.CT_MONSTER)] public Monster monster;
            [Case(CAMP_TYPE.CT_PLAYER)] public Player player;

            [Record]
            public partial class Monster;

            [Record]
            public partial class Player
            {
                public uint characterID;
            }
        }
    }

    public enum CAMP_TYPE : byte
    {
        CT_NEUTRAL,
        CT_MONSTER,
        CT_PLAYER,
    }
}
