public static partial class ProtoC
{
    /// <summary>The action that a skill gives a unit, with the parameters from the skill's definition.</summary>
    [Record]
    public partial class ActionCaster
    {
        public byte type; // UNIT_ACTION_TYPE
        [Body(nameof(type))] public BODY body = new() { none = new() };

        public partial class BODY
        {
            [Case(UNIT_ACTION_TYPE.UAT_NONE)] public None none;
            [Case(UNIT_ACTION_TYPE.UAT_IDLE)] public Idel idel;
            [Case(UNIT_ACTION_TYPE.UAT_MOVE)] public Move move;
            [Case(UNIT_ACTION_TYPE.UAT_DEAD)] public Dead dead;
            [Case(UNIT_ACTION_TYPE.UAT_SPELL)] public Spell spell;
            [Case(UNIT_ACTION_TYPE.UAT_REPEL)] public Repel repel;
            [Case(UNIT_ACTION_TYPE.UAT_CAST_SKILL)] public CastSkill castSkill;
            [Case(UNIT_ACTION_TYPE.UAT_STUN)] public Stun stun;
            [Case(UNIT_ACTION_TYPE.UAT_FEAR)] public Fear fear;
            [Case(UNIT_ACTION_TYPE.UAT_FROZEN)] public Frozen frozen;
            [Case(UNIT_ACTION_TYPE.UAT_FALL_DOWN)] public FallDown fallDown;
            [Case(UNIT_ACTION_TYPE.UAT_ZUANDI)] public ZuanDi zuandi;
            [Case(UNIT_ACTION_TYPE.UAT_SLEEP)] public Sleep sleep;
            [Case(UNIT_ACTION_TYPE.UAT_XUANKONG)] public XuanKong xuankong;
            [Case(UNIT_ACTION_TYPE.UAT_FUKONG)] public FuKong fukong;
            [Case(UNIT_ACTION_TYPE.UAT_ROTATE)] public Rotate rotate;
            [Case(UNIT_ACTION_TYPE.UAT_REVIVE)] public Revive revive;
            [Case(UNIT_ACTION_TYPE.UAT_CRACK_MECHANISM)] public CrackMechanism crackMechanism;
            [Case(UNIT_ACTION_TYPE.UAT_DUMB)] public Dumb dumb;
            [Case(UNIT_ACTION_TYPE.UAT_LATE_USE_COMBINE)] public LateUseCombine lateUseCombine;

            [Record]
            public partial class None;

            [Record]
            public partial class Idel;

            [Record]
            public partial class Move;

            [Record]
            public partial class Dead;

            [Record]
            public partial class Spell
            {
                public int time;
                public bool immuneBreak;
                public string breaktemplatePath;
            }

            [Record]
            public partial class Repel
            {
                public int time;
                public VInt speed;
                [NamedBy<SKILL_TARGET>] public byte targetID; // from which the unit is pushed away
                public bool synchroForward;
            }

            [Record]
            public partial class CastSkill
            {
                public int time;
                public bool immuneBreak;
            }

            [Record]
            public partial class Stun
            {
                public int time;
            }

            [Record]
            public partial class Fear
            {
                public int time;
                public int setForwardInterval;
            }

            [Record]
            public partial class Frozen
            {
                public int time;
            }

            [Record]
            public partial class FallDown
            {
                public SKILL_TARGET target;
                public int time;
                public bool isExpected;
            }

            [Record]
            public partial class ZuanDi;

            [Record]
            public partial class Sleep;

            [Record]
            public partial class XuanKong;

            [Record]
            public partial class FuKong;

            [Record]
            public partial class Rotate
            {
                public SKILL_TARGET rotateTarget;
                public int threshold; // in degrees
            }

            [Record]
            public partial class Revive
            {
                public SKILL_TARGET reviveTarget;
                public int time;
            }

            [Record]
            public partial class CrackMechanism
            {
                public SKILL_TARGET crackTarget;
                public MECHANISM_SIDE side;
            }

            [Record]
            public partial class Dumb
            {
                public int time;
            }

            [Record]
            public partial class LateUseCombine
            {
                public SkillUseContext context;
                public int interval; // in frames
                public string combinePath;
            }
        }
    }
}
