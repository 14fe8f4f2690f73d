public static partial class ProtoC
{
    public partial class Action
    {
        public partial class BODY
        {
            [Record]
            public partial class TurnCompass
            {
                public bool isLeft;
            }

            [Record]
            public partial class SoulBind
            {
                public byte source; // 0 at an altar, 1 at the end of a battle
                public Handle altarUnitHandle;
                public int bagIndex; // -1 for worn equipment
                public int pos;
            }

            [Record]
            public partial class SelectGemPlan
            {
                public Handle altarUnitHandle;
                public int index;
            }

            [Record]
            public partial class BoPi
            {
                public Handle zongzi;
            }

            [Record]
            public partial class ServerUpdateUnitBopiCount
            {
                public uint times;
            }

            [Record]
            public partial class GemRevert
            {
                public bool isRevert;
            }

            [Record]
            public partial class ServerGuildSkillLevelUp
            {
                public GuildSkillsData data;
            }

            [Record]
            public partial class SelectCurseOption
            {
                public Handle altar;
                public byte index;
            }
        }
    }
}
