public static partial class ProtoC
{
    public partial class Action
    {
        public partial class BODY
        {
            [Record]
            public partial class Move
            {
                public short degree; // where to, as an angle
            }

            [Record]
            public partial class UseSkill
            {
                public short skillId; // the skill slot
                public SkillCastContext context;
            }

            [Record]
            public partial class StopMove
            {
                public short degree;
            }

            [Record]
            public partial class AddAttribute
            {
                public ushort type; // LEVEL_UP_ATTRIBUTE
            }

            [Record]
            public partial class DebugCommand
            {
                public uint playerID;
                public UTF8String command; // may contain the name of an item or a player
            }

            [Record]
            public partial class SetDirection
            {
                public VInt3 direction;
            }

            [Record]
            public partial class BreakSpell
            {
                public ushort skillId; // the skill itself, not its slot
            }

            [Record]
            public partial class ResetAttr
            {
                public Handle unitHandle;
            }

            [Record]
            public partial class Expression
            {
                public FChatContent chatContent;
                public byte type; // BattleUnit.ExpressionType
                public int id;
                public string speakerColor;
            }

            [Record]
            public partial class CacheSkill
            {
                public short skillId; // the skill slot
                public SkillCastContext context;
            }

            [Record]
            public partial class Ping;
        }
    }
}
